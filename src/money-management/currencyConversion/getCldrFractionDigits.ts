/** The fraction digits that people write in a currency; 0 for a code that is none. */
export function getCldrFractionDigits(currency: string): number {
  try {
    const format = new Intl.NumberFormat('en', { style: 'currency', currency: currency.toUpperCase() })
    return format.format(1.111111).split('.')[1]?.length ?? 0
  } catch {
    return 0
  }
}
