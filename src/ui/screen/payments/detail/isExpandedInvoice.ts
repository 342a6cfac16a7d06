type ExpandedInvoice = { id: string; total: number; currency: string; created: number }

/** Where the server didn't expand an invoice, only its id came. */
export function isExpandedInvoice<Invoice>(value: Invoice): value is Invoice & ExpandedInvoice {
  if (typeof value !== 'object' || value === null) return false
  const { id, total, currency, created } = value as Partial<Record<keyof ExpandedInvoice, unknown>>
  return (
    typeof id === 'string' &&
    typeof total === 'number' &&
    typeof currency === 'string' &&
    typeof created === 'number'
  )
}
