import type { OpenapiTillbookSearchHit } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { customerRecord, guestIdOf, guestRecord } from '../features/customerRecords'
import { paymentIntentRecord } from '../features/paymentRecords'
import { receivedOf } from '../ledger/entries'
import { entriesOf } from '../ledger/ledger'
import { displayStatusOf } from '../ledger/payments'
import { connectedAccountsOf } from '../seed/connectedAccounts'

/** What a search can tell about one object. */
export type Searchable = {
  created: number
  texts: (string | null | undefined)[]
  status?: string
  currency?: string
  dueDate?: number | null
  record: () => OpenapiTillbookSearchHit
}

export type SearchKind = {
  /** Its key in a response's `facets`, and its name in a request's `type`. */
  facet: string
  /** Its name after `is:`. Defaults to `facet`. */
  term?: string
  /** Read on every request, so a search finds what was just created. */
  list: (caller: Caller) => Searchable[]
}

const amountText = (amount: number) => (amount / 100).toFixed(2)

export const searchKinds: SearchKind[] = [
  {
    facet: 'payments',
    list: (caller) =>
      entriesOf(caller.ledger, 'payment').map((payment) => {
        const { id, chargeId, created, currency, amount, description, payer, method } = payment
        const { last4, fingerprint } = method
        return {
          created,
          currency,
          status: displayStatusOf(payment),
          texts: [id, chargeId, description, payer.name, payer.email, last4, fingerprint, amountText(amount)],
          record: () => paymentIntentRecord(caller, payment),
        }
      }),
  },
  {
    facet: 'customers',
    list: ({ ledger }) =>
      ledger.customers.map((customer) => ({
        created: customer.created,
        texts: [customer.id, customer.name, customer.email, customer.phone],
        record: () => customerRecord(ledger, customer),
      })),
  },
  {
    facet: 'guest_customers',
    term: 'customers',
    list: ({ ledger, testMode }) =>
      entriesOf(ledger, 'payment')
        .filter(({ customerId }) => !customerId)
        .map((payment) => ({
          created: payment.created,
          texts: [guestIdOf(payment), payment.payer.name, payment.payer.email],
          record: () => guestRecord(ledger, payment, testMode),
        })),
  },
  {
    facet: 'refunds',
    term: 'refunded',
    list: ({ ledger }) =>
      entriesOf(ledger, 'refund').map((refund) => {
        const { id, created, status, currency, parent } = refund
        const description = parent?.type === 'payment' ? `Refund of ${parent.description}` : null
        return {
          created,
          currency,
          status,
          texts: [id, description, amountText(receivedOf(refund).amount)],
          record: () => ({ ...otherHit, id, object: 'refund', description, created }),
        }
      }),
  },
  {
    facet: 'connected_accounts',
    term: 'platform_connections',
    list: ({ business, ledger }) =>
      (business.isPlatform ? connectedAccountsOf(ledger) : []).map((account) => ({
        created: account.created,
        texts: [account.id, account.nickname, account.email],
        record: () => ({
          __typename: 'OpenapiPlatformConnectionZorvakType',
          object: 'account',
          cache_context_key: null,
          ...account,
        }),
      })),
  },
]

const otherHit = {
  __typename: 'OpenapiOtherSearchHit',
  name: null,
  display_name: null,
  nickname: null,
  number: null,
  number_or_placeholder: null,
} as const
