import type { IntlObject, MessageDescriptor } from '@wisp/intl'
import { lookUp } from '@/utils/lookUp'

/**
 * The text for a status, type or similar. A value that the app does not know is shown in the server's words: "in_review"
 * as "In review".
 */
export function formatServerValue(
  intl: IntlObject,
  texts: Readonly<Record<string, MessageDescriptor>>,
  value: string,
): string {
  const known = lookUp(texts, value)
  if (known) return intl.formatMessage(known)
  // The server may send anything.
  const words = String(value).replaceAll('_', ' ')
  return words.charAt(0).toUpperCase() + words.slice(1)
}
