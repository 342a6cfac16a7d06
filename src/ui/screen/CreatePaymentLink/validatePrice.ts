/*
 * Checks a line's quantity against the range within which customers may adjust it, and returns the
 * first problem as formatted text, or null.
 */
import type { SelectedPrice } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import type { IntlObject, MessageDescriptor } from '@wisp/intl'
import { reviewMessages as messages } from './reviewMessages'

export const ADJUSTABLE_QUANTITY_MINIMUM = 0
export const ADJUSTABLE_QUANTITY_MAXIMUM = 999_999
export const DEFAULT_ADJUSTABLE_QUANTITY_MINIMUM = 1
export const DEFAULT_ADJUSTABLE_QUANTITY_MAXIMUM = 99

/** What is wrong with a line's quantity and range, if anything. */
export function validatePrice(
  intl: Pick<IntlObject, 'formatMessage' | 'formatNumber'>,
  { quantity, customQuantity }: Pick<SelectedPrice, 'quantity' | 'customQuantity'>,
): string | null {
  // Without a range the quantity itself is not checked.
  if (!customQuantity) return null
  const { min, max } = customQuantity
  const describe = (text: MessageDescriptor, from: number, to: number) =>
    intl.formatMessage(text, { min: intl.formatNumber(from), max: intl.formatNumber(to) })
  // One less, so that a maximum above it is still possible.
  const highestMinimum = ADJUSTABLE_QUANTITY_MAXIMUM - 1
  // The limits come before the comparison of both ends, so 999,999 to 999,999 is reported as a
  // wrong minimum.
  if (min < ADJUSTABLE_QUANTITY_MINIMUM || min > highestMinimum) {
    return describe(messages.invalidMininumQuantity, ADJUSTABLE_QUANTITY_MINIMUM, highestMinimum)
  }
  if (max < ADJUSTABLE_QUANTITY_MINIMUM || max > ADJUSTABLE_QUANTITY_MAXIMUM) {
    return describe(messages.invalidMaximumQuantity, ADJUSTABLE_QUANTITY_MINIMUM, ADJUSTABLE_QUANTITY_MAXIMUM)
  }
  // Equal ends are refused too, such as 2 to 2.
  if (min >= max) return intl.formatMessage(messages.invalidQuantityRange)
  // Both ends belong to the range: 1 fits 0 to 1, while 100 fails 1 to 99.
  return quantity < min || quantity > max ? describe(messages.invalidQuantity, min, max) : null
}
