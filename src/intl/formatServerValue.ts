import type { IntlObject, MessageDescriptor } from '@wisp/intl'
import { lookUp } from '@/utils/lookUp'

/** The text for a status, type or similar. A value that the app does not know is shown as the server names it. */
export function formatServerValue(
  intl: IntlObject,
  texts: Readonly<Record<string, MessageDescriptor>>,
  value: string,
): string {
  const known = lookUp(texts, value)
  return known ? intl.formatMessage(known) : value
}
