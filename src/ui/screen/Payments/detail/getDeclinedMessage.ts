import type { IntlObject } from '@wisp/intl'
import type { PaymentCharge } from '../queries/PaymentCharge'
import { cardDeclinedMessages } from './paymentMessages'

/** With these a bank says no without saying why: only the customer can ask it. */
const unexplained = new Set(['do_not_honor', 'transaction_not_allowed', 'generic_decline'])

/** Why the customer's bank declined the card and what helps, in words for the business. */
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
  // Codes that begin with a G are our own and mean nothing to anybody else.
  if (code && !code.startsWith('G') && code !== 'generic_decline') {
    return intl.formatMessage(cardDeclinedMessages.withCode, { code })
  }
  return sellerMessage || intl.formatMessage(cardDeclinedMessages.fallback)
}
