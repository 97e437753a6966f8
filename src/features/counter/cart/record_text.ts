/** How a record shows itself in the log: `SalePromo{id: 0, name: EID, amount: 20}`. */
export function recordText<Name extends string>(
  label: string,
  record: { readonly [name in Name]?: unknown },
  names: readonly Name[],
): string {
  return `${label}{${names.map(name => `${name}: ${valueText(record[name])}`).join(', ')}}`
}

function valueText(value: unknown): string {
  return Array.isArray(value) ? `[${value.map(valueText).join(', ')}]` : String(value ?? null)
}
