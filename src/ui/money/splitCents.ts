import { getCurrencyDigits } from '@wisp/intl'

/** A written amount in up to three parts, so that its cents can stand back. A shortened amount ("1.3M") stays whole. */
export function splitCents(text: string, currency: string): { whole: string; cents: string; rest: string } {
  const digits = getCurrencyDigits(currency)
  const match = digits > 0 && new RegExp(`^(.*\\d)([.,]\\d{${digits}})([^\\d\\p{L}]*)$`, 'u').exec(text)
  const [, whole = text, cents = '', rest = ''] = match || []
  return { whole, cents, rest }
}
