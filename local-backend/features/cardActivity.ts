/*
 * Answers reads about card purchases, refunds and disputes, and changes nothing. Each route starts
 * from the entries or disputes of the cards that cardsFor gives for the caller, and only then
 * filters or looks up an id. An id on someone else's card therefore fails just like an unknown
 * one.
 */
import type { Caller } from '../api/caller'
import { type Feature, get } from '../api/endpoints'
import { missing } from '../api/errors'
import { pageAfter } from '../api/lists'
import { authorizationIdOf, cardBookOf, type CardSpend } from '../ledger/cards'
import { entriesOf } from '../ledger/ledger'
import { authorizationRecord, cardsFor, disputeRecord, transactionRecord } from './cardRecords'

/** What the cards paid for. A card holder sees that of their own cards. */
export const cardActivity: Feature = {
  rest: [
    get('/v1/cardora/authorizations', (input, caller) => {
      // A refund comes from outside and belongs to its purchase's authorization, so it gets no row
      // of its own. Rows carry the authorization id for paging, as clients know that id and not
      // the entry's. Failed purchases stay in this list, while the transaction route below treats
      // them as missing.
      const found = spendingFor(caller)
        .filter(({ from, cardId }) => from.kind !== 'outside' && (!input?.card || cardId === input.card))
        .map((entry) => ({ id: authorizationIdOf(entry.id), entry }))
      const { page, has_more } = pageAfter(found, input ?? {})
      return {
        __typename: 'OpenapiGetV1CardoraAuthorizations',
        data: page.map(({ entry }) => authorizationRecord(caller, entry)),
        has_more,
      }
    }),
    get('/v1/cardora/authorizations/:authorization', (input, caller) =>
      authorizationRecord(
        caller,
        find(
          spendingFor(caller),
          'authorization',
          ({ id }) => authorizationIdOf(id) === input?.authorization,
        ),
      ),
    ),
    get('/v1/cardora/transactions/:transaction', (input, caller) =>
      transactionRecord(
        caller,
        find(
          spendingFor(caller),
          'transaction',
          ({ id, status }) => id === input?.transaction && status !== 'failed',
        ),
      ),
    ),
    get('/v1/cardora/disputes', (input, caller) => {
      // A filter that is missing or empty lets every dispute through.
      const found = disputesFor(caller).filter(
        ({ purchase, status }) =>
          (!input?.card || purchase.cardId === input.card) && (!input?.status || status === input.status),
      )
      const { page, has_more } = pageAfter(found, input ?? {})
      return {
        __typename: 'OpenapiGetV1CardoraDisputes',
        data: page.map((dispute) => disputeRecord(caller, dispute)),
        has_more,
      }
    }),
    get('/v1/cardora/disputes/:dispute', (input, caller) =>
      disputeRecord(
        caller,
        find(disputesFor(caller), 'dispute', ({ id }) => id === input?.dispute),
      ),
    ),
  ],
}

/**
 * Throws when nothing passes the test, so callers can hand the result straight to a record
 * function.
 */
function find<Item>(items: readonly Item[], what: string, test: (item: Item) => boolean): Item {
  const found = items.find(test)
  if (!found) throw missing(what)
  return found
}

function spendingFor(caller: Caller): CardSpend[] {
  const ids = new Set(cardsFor(caller).map(({ id }) => id))
  return entriesOf(caller.ledger, 'card_spend').filter(({ cardId }) => ids.has(cardId))
}

/**
 * A dispute has no card id of its own here, so the card of its purchase decides who sees it.
 */
function disputesFor(caller: Caller) {
  const ids = new Set(cardsFor(caller).map(({ id }) => id))
  return cardBookOf(caller.ledger).disputes.filter(({ purchase }) => ids.has(purchase.cardId))
}
