/** The host's instalment sale, with a customer who signs at once. Answers with the order, as the module expects it. */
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
