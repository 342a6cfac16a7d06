import type { PaymentCharge } from '@/ui/records/payment/queries/paymentTypes'
import type { IntlObject } from '@wisp/intl'
import { cardDeclinedMessages } from './paymentMessages'

/** Decline codes for which the bank gives no reason; only the customer can ask it why. */
const unexplained = new Set(['do_not_honor', 'transaction_not_allowed', 'generic_decline'])

/** Explains to the merchant why the customer's bank declined the card, and what to do. */
export function getDeclinedMessage(
  intl: IntlObject,
  { outcome, paymentMethodDetails }: PaymentCharge,
): string | null {
  if (outcome?.type !== 'issuer_declined') return null
  const { reason: code, sellerMessage } = outcome
  const issuer = paymentMethodDetails?.card?.issuer
  if (issuer && code && unexplained.has(code)) {
    return intl.formatMessage(cardDeclinedMessages.noInfo, { code, issuer })
  }
  // Codes that start with G are internal and mean nothing to the merchant.
  if (code && !code.startsWith('G') && code !== 'generic_decline') {
    return intl.formatMessage(cardDeclinedMessages.withCode, { code })
  }
  return sellerMessage || intl.formatMessage(cardDeclinedMessages.fallback)
}
