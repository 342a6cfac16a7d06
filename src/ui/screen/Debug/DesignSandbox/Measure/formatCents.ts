/**
 * Formats cents as US dollars with a true minus sign: -7_250 becomes −$72.50.
 */
const dollars = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' })

export function formatCents(cents: number): string {
  return dollars.format(cents / 100).replace('-', '−')
}
