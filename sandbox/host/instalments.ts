/** Simulates the host's sale in instalments, signed at once. Returns null if the order is refused. */
export async function sellInInstalments(sale: string, token: string): Promise<string | null> {
  const { order } = JSON.parse(sale) as { order: string }
  const reply = await fetch('/api/dev/v1/instalment-sales', {
    method: 'POST',
    headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
    body: order,
  })
  if (!reply.ok) return null
  const { order_id } = (await reply.json()) as { order_id: number }
  return `Success-payment-link:ok:${order_id}`
}
