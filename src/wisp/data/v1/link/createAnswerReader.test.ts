/*
 * Checks both directions of a REST call's document: how `createAnswerReader` shapes a response to
 * the selection, and which paths `selectedPaths` requests. Most tests share one document and call
 * `read`, which wraps a single payout in a page and returns it converted. Tests of unknown kinds
 * and of text fields replace entries of the contract tables instead. The expected values separate
 * what is tolerated inside a record from what must fail the whole answer.
 */
import { gql } from '../../documents'
import { testTables } from '../../testSchema'
import { createAnswerReader } from './createAnswerReader'
import { readRestCalls } from './readRestCalls'
import { selectedPaths } from './selectedPaths'

/**
 * The `expand` path is relative to where the fragment is spread: under `data` it becomes
 * `data.destination` in the request.
 */
const ownerFragment = gql`
  fragment OwnerFragment on Payout @params(expand: ["destination"]) {
    destination {
      ... on Customer {
        id
        fullName: full_name
      }
      ... on DeletedCustomer {
        id
      }
    }
  }
`

const document = gql`
  query PayoutsQuery($input: Input, $withCard: Boolean!, $withMoney: Boolean!) {
    v1Payouts(input: $input)
      @params(expand: ["total_count"])
      @rest(method: "GET", runtimePath: "/v1/payouts") {
      data {
        id
        arrivalDate: arrival_date
        metadata
        amount @include(if: $withMoney)
        fee @include(if: $withMoney)
        charge {
          id
        }
        tags @include(if: $withMoney)
        total @include(if: $withMoney) {
          value
          currency
        }
        parts @include(if: $withMoney) {
          value
        }
        card @include(if: $withCard) {
          expMonth: exp_month
        }
        ...OwnerFragment
      }
      hasMore: has_more
    }
  }
  ${ownerFragment}
`
const [call] = readRestCalls(document)
if (!call) throw new Error('The document has no REST call')

/**
 * By default the card is included and the fields under `$withMoney` are not, so they are absent
 * from the result, not null.
 */
function read(payout: object, withCard = true, withMoney = false) {
  const answer = createAnswerReader(
    document,
    call!,
    'PayoutList',
    testTables,
  )({ data: [payout] }, { withCard, withMoney })
  return (answer as { data: object[] }).data[0]
}

test('fields take their aliases and types; what the server left out is null', () => {
  expect(read({ id: 'po_1', arrival_date: 5, card: { exp_month: 2 }, destination: null })).toEqual({
    __typename: 'Payout',
    id: 'po_1',
    arrivalDate: 5,
    metadata: null,
    charge: null,
    card: { __typename: 'Card', expMonth: 2 },
    destination: null,
  })
})

test('an id where an object is selected becomes that object', () => {
  // This works because the selection of `charge` contains `id`; without it, the reader would treat
  // the string as a record without fields.
  expect(read({ charge: 'ch_1' })).toMatchObject({ charge: { __typename: 'Charge', id: 'ch_1' } })
})

test('free-form objects keep their keys, and a field that is not included is absent', () => {
  const payout = read({ metadata: { order_id: { a_b: 1 } }, card: { exp_month: 2 } }, false)
  expect(payout).toHaveProperty('metadata', { order_id: { a_b: 1 } })
  expect(payout).not.toHaveProperty('card')
})

test.each([
  [
    { id: 'cus_1', object: 'customer', full_name: 'Ada' },
    { __typename: 'Customer', fullName: 'Ada' },
  ],
  [
    { id: 'cus_1', object: 'customer', deleted: true },
    { __typename: 'DeletedCustomer', id: 'cus_1' },
  ],
  [{ id: 'x', object: 'robot' }, { __typename: 'Other' }],
  ['cus_1', { __typename: 'Customer', id: 'cus_1' }],
])('the union member for %j is chosen by its kind', (destination, expected) => {
  // A bare id tells no kind, so the first member that is not a deleted one is taken. The robot
  // matches no `object` and falls to the member that accepts any kind.
  expect(read({ destination })).toMatchObject({ destination: expected })
})

describe('a record of a kind that this version does not know', () => {
  const robot = { id: 'rob_1', object: 'robot' }
  const customer = { id: 'cus_1', object: 'customer' }
  // Gives `Other` a kind of its own, so that no member catches the unknown robot any more.
  const kinds = { ...testTables.kinds, Other: { object: 'other' } }
  const types = { ...testTables.types, PayoutList: { data: 'Payout[]', owners: 'Owner[]' } }
  const readWith = (operation: 'query' | 'mutation', type: string, answer: unknown) => {
    // The operation keyword is part of the document because the reader takes from it whether an
    // unknown kind may read as null.
    const asked = gql`
      ${operation} OwnersOperation {
        v1Payouts @rest(method: "GET", runtimePath: "/v1/payouts") {
          id
          data { id destination { ... on Customer { id } } }
          owners { ... on Customer { id } }
        }
      }
    `
    const [own] = readRestCalls(asked)
    return createAnswerReader(asked, own!, type, { ...testTables, types, kinds })(answer, {})
  }
  const page = { data: [{ id: 'po_1', destination: robot }], owners: [robot, customer] }

  test('costs a query only itself', () => {
    // Both robots read as null: the one in a field stays as null, and the one in the `owners` list
    // is left out, so one of two owners remains.
    expect(readWith('query', 'PayoutList', page)).toMatchObject({
      data: [{ id: 'po_1', destination: null }],
      owners: [{ id: 'cus_1' }],
    })
  })

  test.each([
    ['query', 'Owner', robot],
    ['mutation', 'PayoutList', page],
  ] as const)('fails a %s that returns %s', (operation, type, answer) => {
    // In the first case the robot is the answer itself, so even a query fails. In the second it
    // lies deeper, but a mutation does not tolerate it at any depth.
    expect(() => readWith(operation, type, answer)).toThrow('No member of Owner')
  })
})

test('the request lists exactly what the document and its fragments select', () => {
  expect(selectedPaths(document, call!)).toEqual({
    expand: ['total_count', 'data.destination'],
    includeOnly: [
      'data.id',
      'data.arrival_date',
      'data.metadata',
      'data.amount',
      'data.fee',
      'data.charge.id',
      'data.tags',
      'data.total.value',
      'data.total.currency',
      'data.parts.value',
      'data.card.exp_month',
      'data.destination.id',
      'data.destination.full_name',
      'has_more',
    ],
  })
})

test.each([
  [0, { amount: 0, fee: 0 }],
  [null, { amount: NaN, fee: null }],
  [undefined, { amount: NaN, fee: null }],
  ['12', { amount: NaN, fee: NaN }],
])('%j in a required and in an optional number field reads as %p', (value, expected) => {
  // A zero must survive as 0. The text "12" is not converted: it breaks the contract even in the
  // optional field, so it reads as NaN, not null.
  expect(read({ id: 'po_1', amount: value, fee: value }, false, true)).toMatchObject(expected)
})

test.each([
  ['', '', ''],
  [7, '7', '7'],
  [null, '', null],
  [{ code: 'usd' }, '', null],
])('%j in a required text field reads as %j, and in an optional one as %j', (value, required, optional) => {
  const types = { ...testTables.types, Payout: { id: 'text', arrival_date: 'text?' } }
  // The replaced `Payout` entry makes `id` a required text and `arrival_date` an optional one, so
  // one record shows both readings of a value.
  const reader = createAnswerReader(document, call!, 'PayoutList', { ...testTables, types })
  const answer = reader({ data: [{ id: value, arrival_date: value }] }, {})
  expect(answer).toMatchObject({ data: [{ id: required, arrivalDate: optional }] })
})

test.each([null, 'text', 7])(
  '%j in place of promised lists reads as none, and in place of a record as unknown',
  (value) => {
    // `total` does not select `id`, so a text or number there is not taken for an unexpanded
    // record: its fields are looked up, found missing, and read as NaN and an empty text.
    const unknown = { __typename: 'Money', value: NaN, currency: '' }
    expect(read({ id: 'po_1', tags: value, parts: value, total: value }, false, true)).toMatchObject({
      tags: [],
      parts: [],
      total: unknown,
    })
  },
)

test('a list leaves out its nulls', () => {
  const reader = createAnswerReader(document, call, 'PayoutList', testTables)
  expect(reader({ data: [null, { id: 'po_1' }] }, {})).toMatchObject({ data: [{ id: 'po_1' }] })
})

test.each([null, 'text'])('a page with %j in place of its list fails', (data) => {
  const reader = createAnswerReader(document, call, 'PayoutList', testTables)
  // `data` belongs to the answer itself, so the tolerance shown for `parts` ends here: an empty
  // page would look like a true answer.
  expect(() => reader({ data }, {})).toThrow('no list of Payout')
})
