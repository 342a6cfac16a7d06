import { type Asker, type Feature, get } from '../api/answers'
import { numberOf, textOf } from '../api/parameters'
import type { Payment } from '../ledger/ledger'
import { type ConnectedAccount, connectedAccountsOf } from '../seed/connectedAccounts'
import { paymentIntentRecord } from './paymentRecords'

/** Finds payments by whatever stands on them, or the businesses connected to a platform, newest first. */
export const search: Feature = {
  rest: [
    get('/v1/tillbook_search', 'v1TillbookSearch', (input, asker) => {
      const offset = numberOf(input, 'offset') ?? 0
      const pageOf = <Hit>(hits: Hit[]) => hits.slice(offset, offset + (numberOf(input, 'count') ?? 20))
      const __typename = 'OpenapiGetV1TillbookSearch'
      const query = textOf(input, 'query') ?? ''
      if (query.split(' ').includes('is:platform_connections')) {
        const hits = asker.business.isPlatform ? connectedAccountsOf(asker.ledger) : []
        const facets = { all: hits.length, connected_accounts: hits.length }
        return { __typename, count: hits.length, data: pageOf(hits).map(connectionRecord), facets }
      }
      const hits = findPayments(asker, query)
      const data = pageOf(hits).map((payment) => paymentIntentRecord(asker, payment))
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

function findPayments({ ledger }: Asker, query: string): Payment[] {
  const words = query.toLowerCase().split(/\s+/).filter(Boolean)
  const textsOf = ({ id, chargeId, description, payer, method }: Payment) =>
    [id, chargeId, description, payer.name, payer.email, method.last4, method.fingerprint]
      .join(' ')
      .toLowerCase()
  return ledger.payments.filter((payment) => {
    const texts = textsOf(payment)
    return words.every((word) => texts.includes(word))
  })
}
