import { ApiError } from '../api/errors'
import type { PaymentMethod } from '../ledger/customers'
import { newId } from '../ledger/ledger'

type TestCard = Pick<PaymentMethod, 'brand' | 'last4'> & { country?: string; declineCode?: string }

/** By number, or by the id of a sample card of the browser's payment sheet. The card decides the outcome. */
const testCards = new Map<string, TestCard>([
  ['pm_sample_accepted', { brand: 'visa', last4: '1881' }],
  ['pm_sample_declined', { brand: 'visa', last4: '0404', declineCode: 'generic_decline' }],
  ['4242424242424242', { brand: 'visa', last4: '4242' }],
  ['378282246310005', { brand: 'amex', last4: '0005' }],
  ['4000000000000002', { brand: 'visa', last4: '0002', declineCode: 'generic_decline' }],
  ['4000000000000069', { brand: 'visa', last4: '0069', declineCode: 'expired_card' }],
  ['4000000000009987', { brand: 'visa', last4: '9987', declineCode: 'lost_card' }],
  ['6280000360000978', { brand: 'eftpos_au', last4: '0978', country: 'AU' }],
  ['4506445006931933', { brand: 'interac', last4: '1933', country: 'CA' }],
])

/** The payment method that this test card stands for, and why its payments are declined, if they are. */
export function readTestCard(
  card: string | null | undefined,
): { method: PaymentMethod; declineCode: string | null } | undefined {
  const found = testCards.get(card ?? '')
  if (!found) return undefined
  const { brand, last4, country = 'US', declineCode = null } = found
  const method: PaymentMethod = {
    id: newId('pm'),
    brand,
    last4,
    expMonth: 12,
    expYear: new Date().getUTCFullYear() + 3,
    funding: 'credit',
    country,
    fingerprint: `fp_${brand}_${last4}`,
    wallet: null,
  }
  return { method, declineCode }
}

export const cardDeclined = (declineCode: string) =>
  new ApiError(402, {
    code: 'card_declined',
    decline_code: declineCode,
    error_type: 'card_error',
    message: declineCode === 'expired_card' ? 'Your card has expired.' : 'Your card was declined.',
  })
