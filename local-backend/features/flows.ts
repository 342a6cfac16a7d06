/*
 * Answers queries about the money that moves through the financial accounts and about the parties
 * on its other side. Flows are derived from the caller's ledger for the current time on each
 * request, and nothing here is written back. A search cuts the flow list at the page token,
 * filters both halves through `matches` and hands one page to `flowRecords`. The two lookups by id
 * search the known counterparties, and the account lookup also searches the ledger's recipients;
 * an unknown id ends in the 404 of `notFound`.
 */
import type { Query } from '@contracts/v2.generated'
import type { Caller } from '../api/caller'
import type { Feature } from '../api/endpoints'
import { ApiError, invalidParameter } from '../api/errors'
import { currentTime, toIsoTime } from '../calendar'
import { allCounterparties, counterpartyOf } from '../ledger/counterparties'
import { countsInBalances, hasArrived } from '../ledger/entries'
import { type Flow, type FlowStatus, flowsOf } from '../ledger/flows'
import { findRecipient } from '../ledger/recipients'
import { flowRecords, relatedNetworkRecord } from './flowRecords'

/**
 * Taken from the generated contract, so `matches` is type-checked against the filters that the
 * query accepts.
 */
type Search = Parameters<Query<Caller>['v2SearchFlows']>[0]

/** The activity of the financial accounts, and the lookups that its rows make. */
export const flows: Feature = {
  query: {
    v2SearchFlows: (search, caller) => {
      const limit = search.limit ?? 20
      // Kept unfiltered, because the page token is looked up in it before any filter applies. A
      // token therefore stays valid even if its flow does not match the search.
      const all = flowsOf(caller.ledger, currentTime())
      // A page token is the id of the page's first flow, so new flows do not shift later pages.
      const first = search.page ? all.findIndex(({ id }) => id === search.page) : 0
      // `findIndex` gives -1 for an unknown id, and `slice(-1)` would then quietly start the page
      // at the last flow.
      if (first < 0) throw invalidParameter('The page token is not valid.')
      // Matches before the token serve to find the previous page, and those from the token on fill
      // this page and the next. With a limit of 20 and 45 matches, the first page links to
      // `found[20]`. On that second page `before` holds 20 matches, so `slice(-20)[0]` is the very
      // first one. With nothing before the token, the previous page is null.
      const before = all.slice(0, first).filter((flow) => matches(flow, search))
      const found = all.slice(first).filter((flow) => matches(flow, search))
      return {
        __typename: 'V2FlowSearchResponse',
        data: flowRecords(found.slice(0, limit), caller),
        previous_page: before.slice(-limit)[0]?.id ?? null,
        next_page: found[limit]?.id ?? null,
      }
    },
    // Turns each flow into one transaction, for a single flow if its id is given, and for the
    // first 20 at most. `posted_at` stays null until the entry has arrived. A credit that counts
    // in balances but has not arrived yet gets one scheduled availability instead.
    v2ListTransactions: ({ flow }, { ledger }) => ({
      __typename: 'V2TransactionsListTransactionsResponse',
      data: flowsOf(ledger, currentTime())
        .filter(({ id }) => !flow || id === flow)
        .slice(0, 20)
        .map(({ id, type, direction, entry }) => ({
          __typename: 'V2TransactionsTransaction',
          flow: null,
          id: `trxn_${id}`,
          category: type,
          status_transitions: {
            __typename: 'V2TransactionsStatusTransitions',
            posted_at: hasArrived(entry, currentTime()) ? toIsoTime(entry.availableOn) : null,
          },
          schedule_funds_availability:
            direction === 'credit' && countsInBalances(entry) && !hasArrived(entry, currentTime())
              ? [
                  {
                    __typename: 'V2TransactionsScheduledFundsAvailability',
                    amount: null,
                    effective_at: toIsoTime(entry.availableOn),
                  },
                ]
              : null,
        })),
    }),
    v2SecondaryRoutingOfRetrieveAccount: ({ id }, { ledger }) => {
      const recipient = findRecipient(ledger, id)
      // A known counterparty wins over a recipient of the ledger with the same id. A recipient
      // without a name is shown by its id.
      const party =
        allCounterparties.find((one) => one.id === id) ??
        (recipient && { id, name: recipient.name ?? id, email: recipient.email ?? undefined })
      if (!party) throw notFound('account')
      return {
        __typename: 'V2CoreAccount',
        id,
        applied_configurations: ['recipient'],
        display_name: party.name,
        contact_email: party.email ?? null,
        identity: null,
        related_network_object: relatedNetworkRecord(party),
      }
    },
    v2RetrieveNetworkBusinessProfile: ({ id }) => {
      const party = allCounterparties.find(({ profile }) => profile?.id === id)
      if (!party?.profile) throw notFound('business profile')
      // `display_name` comes after the spread, so the party's name replaces any that the profile
      // holds.
      return { __typename: 'V2NetworkBusinessProfile', ...party.profile, display_name: party.name }
    },
  },
}

const notFound = (what: string) => new ApiError(404, { code: 'not_found', message: `No such ${what}` })

/** Some kinds of flow have their own word for a status. */
const synonyms: Record<string, FlowStatus> = { queued: 'processing', posted: 'succeeded', returned: 'failed' }

// Entries have whole seconds only.
const toSeconds = (isoTime: string) => Math.floor(Date.parse(isoTime) / 1000)

/**
 * A filter that is left out lets every flow through, and a flow must pass all that are given. An
 * empty list of statuses or types lets nothing through. Subtype filters leave alone the flows
 * without a subtype, and card spend filters leave alone other entries. Amounts compare by size, so
 * 500 finds both 500 and -500, and both time bounds are inclusive. A search for `posted` finds
 * flows that are `succeeded`.
 */
function matches(flow: Flow, search: Search): boolean {
  const { statuses, types, created, amount, type_fields, card_spend_types } = search
  const { entry, subtype } = flow
  const cardSpendType = flow.direction === 'debit' ? 'AUTHORIZATION' : 'REFUND'
  return (
    !search.exclude_financial_account_ids?.includes(flow.accountId) &&
    (!search.flow || flow.id === search.flow) &&
    (!search.card || (entry.type === 'card_spend' && entry.cardId === search.card)) &&
    (!search.network_id || counterpartyOf(flow.otherSide)?.profile?.id === search.network_id) &&
    (!statuses || statuses.some((status) => (synonyms[status] ?? status) === flow.status)) &&
    (!types || types.includes(flow.type)) &&
    (!type_fields || !subtype || type_fields.values.includes(subtype.toUpperCase())) &&
    (!card_spend_types || entry.type !== 'card_spend' || card_spend_types.values.includes(cardSpendType)) &&
    (!created?.created_gte || entry.created >= toSeconds(created.created_gte)) &&
    (!created?.created_lte || entry.created <= toSeconds(created.created_lte)) &&
    (!amount?.amount || Math.abs(flow.amount) === Number(amount.amount)) &&
    (!amount?.currency || flow.currency === amount.currency)
  )
}
