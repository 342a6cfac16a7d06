/*
 * Describes a miniature payouts API as plain tables and derives a schema config from them, so that
 * tests can swap it in for the generated one. The same tables feed the link, the possible types
 * and the root field lists, which keeps these consistent.
 */
import { getPossibleTypes } from './v1/link/apiTables'
import { createV1ApolloLink } from './v1/link/createV1ApolloLink'

const types = {
  PayoutList: { data: 'Payout[]' },
  Payout: {
    card: 'Card',
    destination: 'Owner',
    charge: 'Charge',
    total: 'Money!',
    parts: 'Money[]',
    tags: '[]',
    amount: 'number',
    fee: 'number?',
  },
  Money: { value: 'number', currency: 'text' },
  Owner: ['DeletedCustomer', 'Customer', 'Other'],
}
const answers = {
  query: { v1Payouts: 'PayoutList', v1PayoutsPayout: 'Payout' },
  mutation: { v1Payouts: 'Payout', v1PayoutsPayout: 'Payout', ajaxNotes: 'OpenapiEmptyKelmor' },
}
/**
 * `DeletedCustomer` and `Customer` share the object name 'customer', and only the `deleted` entry
 * tells them apart.
 */
const kinds = {
  DeletedCustomer: { object: 'customer', deleted: true },
  Customer: { object: 'customer' },
  Other: { object: '*' },
}

/** A small REST API for this library's tests, so that they do not depend on any feature's contract. */
export const testTables = { types, answers, kinds, overrides: { query: {}, mutation: {} } }

/**
 * Root fields come from the keys of `answers`, so a field added there is listed too: mutations are
 * now v1Payouts, v1PayoutsPayout and ajaxNotes.
 */
export const testSchema = {
  apolloLink: createV1ApolloLink(types, answers, kinds, testTables.overrides),
  possibleTypes: getPossibleTypes(types),
  anonymousTypes: ['PayoutList', 'Card', 'Money', 'OpenapiEmptyKelmor'],
  topLevelFields: { queries: Object.keys(answers.query), mutations: Object.keys(answers.mutation) },
}
