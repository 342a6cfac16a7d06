import type { Caller } from '../api/caller'
import { type Feature, get } from '../api/endpoints'
import type { Payment } from '../ledger/entries'
import { entriesOf } from '../ledger/ledger'
import { type ConnectedAccount, connectedAccountsOf } from '../seed/connectedAccounts'
import { paymentIntentRecord } from './paymentRecords'

/** Searches the text fields of payments, or lists a platform's connected accounts. Newest first. */
export const search: Feature = {
  rest: [
    get('/v1/tillbook_search', (input, caller) => {
      const offset = input.offset ?? 0
      const pageOf = <Hit>(hits: Hit[]) => hits.slice(offset, offset + (input.count ?? 20))
      const __typename = 'OpenapiGetV1TillbookSearch'
      const query = input.query ?? ''
      if (query.split(' ').includes('is:platform_connections')) {
        const hits = caller.business.isPlatform ? connectedAccountsOf(caller.ledger) : []
        const facets = { all: hits.length, connected_accounts: hits.length }
        return { __typename, count: hits.length, data: pageOf(hits).map(connectionRecord), facets }
      }
      const hits = findPayments(caller, query)
      const data = pageOf(hits).map((payment) => paymentIntentRecord(caller, payment))
      return { __typename, count: hits.length, data, facets: { all: hits.length, payments: hits.length } }
    }),
  ],
}

const connectionRecord = (account: ConnectedAccount) => ({
  __typename: 'OpenapiPlatformConnectionZorvakType' as const,
  object: 'account',
  cache_context_key: null,
  ...account,
})

function findPayments({ ledger }: Caller, query: string): Payment[] {
  const words = query.toLowerCase().split(/\s+/).filter(Boolean)
  const textsOf = ({ id, chargeId, description, payer, method }: Payment) =>
    [id, chargeId, description, payer.name, payer.email, method.last4, method.fingerprint]
      .join(' ')
      .toLowerCase()
  return entriesOf(ledger, 'payment').filter((payment) => {
    const texts = textsOf(payment)
    return words.every((word) => texts.includes(word))
  })
}
