/*
 * Builds the label and value pairs for a payment method's details in display order, adding each
 * card row only when its data is present.
 */
import { formatExpiryDate, formatLast4 } from '@/intl/displayFormatters'
import type { DetailRowSpec } from '@/ui/detail/CardDetailRow'
import type { IntlObject } from '@wisp/intl'
import { paymentMethodMessages as messages } from './paymentMethodMessages'
import type { PaymentMethodQuery } from './usePaymentMethodQuery.generated'

type Card = NonNullable<PaymentMethodQuery['v1PaymentMethodsPaymentMethod']>['card']

/** A card's detail rows. Other payment methods have only the id row. */
export function getCardRows(
  intl: IntlObject,
  id: string,
  card: Card | undefined,
  isExpired: boolean,
): DetailRowSpec[] {
  const text = (label: keyof typeof messages) => intl.formatMessage(messages[label])
  const rows: DetailRowSpec[] = [{ label: text('id'), value: id }]
  if (!card) return rows
  const { last4, expMonth, expYear, country, fingerprint } = card
  if (last4) rows.push({ label: text('number'), value: formatLast4(last4) })
  // Both parts are needed: with month 12 and no year the row is left out, and an expired card then
  // shows no badge either.
  if (expMonth && expYear) {
    // Spreading `false` adds nothing, so the row has a `badge` key only when the card is expired.
    rows.push({
      label: text('expiration'),
      value: formatExpiryDate(expMonth, expYear),
      ...(isExpired && { badge: { type: 'negative', label: text('expired') } }),
    })
  }
  if (country) rows.push({ label: text('origin'), value: country })
  if (fingerprint) rows.push({ label: text('fingerprint'), value: fingerprint })
  return rows
}
