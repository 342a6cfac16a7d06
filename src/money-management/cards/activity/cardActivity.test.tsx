/*
 * Tests the row of a card's flow and the paged list of a card's disputes against canned server
 * answers. The row tests build a flow with `flowOf`, render it through `read`, and compare the
 * shown texts and the requests made. The dispute tests keep one rendered list and swap the answers
 * between steps, so each step depends on the state the previous one left. Amounts are in minor
 * units, and the rows' times are shown in New York time.
 */
import { act, waitFor } from '@testing-library/react-native'
import { refuse, type TestAnswers, type TestRequest } from '@wisp/data/testing'
import type { FlowListRow, MappedFlow } from '../../flows/FlowListRow'
import { createTestLogic } from '../../testing'
import { CardDisputesHeadless } from './CardDisputesHeadless'
import { CardTransactionItemHeadless } from './CardTransactionItemHeadless'

const authorizationPath = 'GET /v1/cardora/authorizations/:authorization'
const transactionPath = 'GET /v1/cardora/transactions/:transaction'
const disputePath = 'GET /v1/cardora/disputes/:dispute'

const card = { id: 'ic_1', last4: '4242', nickname: null, cardholder: { id: 'ich_1', name: 'Ada Miller' } }
const enriched_merchant_data = { merchant: { logo: 'https://logos.test/mill.png' } }
/**
 * Its amount and time differ from the defaults in `flowOf`, so an expected text tells which record
 * it came from: 2500 and May 6 from here, 1200 and May 7 from the flow.
 */
const authorization = {
  id: 'iauth_1',
  card,
  merchant_data: { name: 'Mill & Co', url: null },
  enriched_merchant_data,
  amount: 2500,
  currency: 'usd',
  created: Date.UTC(2020, 4, 6, 15) / 1000,
}
/**
 * Has a nickname, unlike the authorization's card, so the row must say 'Flour' and not 'Ada
 * Miller'. Its null enrichment makes the logo null.
 */
const transaction = {
  id: 'ipi_1',
  card: { ...card, nickname: 'Flour' },
  merchant_data: { name: 'Fuel stop' },
  authorization: { id: 'iauth_2', enriched_merchant_data: null },
}
const answers: TestAnswers = {
  [authorizationPath]: authorization,
  [transactionPath]: transaction,
  [disputePath]: { id: 'idp_1', transaction },
}

/**
 * The far side of a flow as a typed reference: `to` holds it for a debit, `from` for a credit.
 */
const merchantSide = {
  authorization: { type: 'cardora-authorization', authorizationId: 'iauth_1', field: 'merchant' },
  transaction: { type: 'cardora-transaction', transactionId: 'ipi_1', field: 'merchant' },
  dispute: { type: 'cardora-dispute', disputeId: 'idp_1' },
} as const

/**
 * Builds a flow with default fields that `fields` can override. Omitting `fields` gives a flow
 * with no fields at all, while an empty object gives the defaults.
 */
function flowOf(type: string, fields?: Partial<FlowListRow>): MappedFlow {
  const row = {
    created: '2020-05-07T09:30:00Z',
    amount: { value: 1200, currency: 'usd' },
    transactionType: type === 'received_credit' ? 'credit' : 'debit',
    status: 'succeeded',
    ...fields,
  }
  const flow = {
    id: 'flow_1',
    type,
    cardora_authorization: type === 'cardora_authorization' ? 'iauth_1' : null,
  }
  // `fields && row` keeps undefined as undefined. The cast is needed because the object holds only
  // the properties that the tests use.
  return { id: 'flow_1', flow, fields: fields && row } as unknown as MappedFlow
}

/**
 * Renders one row until it settles and reduces it to plain values. `more` overrides the standard
 * answers by path.
 */
async function read(flow: MappedFlow, more: TestAnswers = {}) {
  const logic = createTestLogic({ ...answers, ...more })
  const { result } = await logic.run(CardTransactionItemHeadless, { flow, timeZone: 'America/New_York' })
  // Waiting for the card is enough: the merchant settles with it, and so do the amount and date of
  // a declined purchase. For other flows those two never load.
  await waitFor(() => expect(result.current?.card.isLoading).toBe(false))
  const { merchant, card: cardField, amount, createdDate, status } = result.current!
  // A failed field is represented by its message and a successful one by its value, so both fit in
  // one list.
  const textOf = ({ error, value }: { error: Error | null; value: unknown }) => error?.message ?? value
  const texts = [merchant, cardField, amount, createdDate].map(textOf)
  return { texts, status, requests: logic.requests.map(({ name }) => name) }
}

const ada = { name: 'Ada Miller', last4: '4242' }
const mill = { name: 'Mill & Co', logo: 'https://logos.test/mill.png' }
const fuelStop = [
  { name: 'Fuel stop', logo: null },
  { name: 'Flour', last4: '4242' },
]
/**
 * 09:30 UTC is 5:30 in New York in May, four hours behind. The formatter puts a narrow no-break
 * space before AM, hence the escape.
 */
const date = 'May 7, 2020, 5:30\u202fAM'

// Each case is a title, a flow, the expected requests, and the texts for merchant, card, amount
// and date in that order. The request list also proves that no more than the one needed lookup is
// made.
test.each<[string, MappedFlow, string[], unknown[]]>([
  [
    'a declined purchase is all in its authorization',
    flowOf('cardora_authorization', { status: 'failed', amount: null }),
    [authorizationPath],
    [mill, ada, '-$25.00', 'May 6, 2020, 11:00\u202fAM'],
  ],
  [
    'a purchase',
    flowOf('received_debit', { to: merchantSide.authorization }),
    [authorizationPath],
    [mill, ada, '-$12.00', date],
  ],
  [
    'a refund',
    flowOf('received_credit', { from: merchantSide.transaction }),
    [transactionPath],
    [...fuelStop, '$12.00', date],
  ],
  [
    'a dispute credit, whose sign is wrong',
    flowOf('received_credit', { from: merchantSide.dispute, amount: { value: -1200, currency: 'usd' } }),
    [disputePath],
    [...fuelStop, '$12.00', date],
  ],
  [
    'a plain name',
    flowOf('received_debit', { to: 'Corner shop' }),
    [],
    [{ name: 'Corner shop', logo: null }, 'No card data', '-$12.00', date],
  ],
  [
    'a credit from nowhere',
    flowOf('received_credit', { created: 'soon' }),
    [],
    ['Invalid flow type: received_credit', 'Invalid flow type: received_credit', '$12.00', 'No created date'],
  ],
  [
    'a flow that no mapper knows',
    flowOf('received_debit'),
    [],
    ['No fields', 'No fields', 'No fields', 'No created date'],
  ],
])('%s', async (_, flow, requests, texts) => {
  // The status has to pass through unchanged, and be undefined for a flow without fields.
  expect(await read(flow)).toEqual({ texts, requests, status: flow.fields?.status })
})

// Amount and date come from the flow, so they survive the 404. The merchant has to be an error
// message, whose wording is left open.
test('a failed lookup leaves what the flow itself says', async () => {
  const missing = refuse(404, { code: 'resource_missing' })
  const purchase = flowOf('received_debit', { to: merchantSide.authorization })
  const { texts } = await read(purchase, { [authorizationPath]: missing })
  expect(texts.slice(2)).toEqual(['-$12.00', date])
  expect(texts[0]).toEqual(expect.any(String))
})

// Only the card is replaced, so the merchant's name from the same answer must still appear.
test('a card that the server sends as its bare id costs only the card', async () => {
  const refund = flowOf('received_credit', { from: merchantSide.transaction })
  const { texts } = await read(refund, { [transactionPath]: { ...transaction, card: 'ic_1' } })
  expect(texts).toEqual([fuelStop[0], 'No card data', '$12.00', date])
})

// The empty object matters: it gives the flow a 1200 amount, yet the row still reads the
// authorization. A missing name is a dash here, where a purchase or refund would get an error.
test('a declined purchase without a merchant’s name shows a dash', async () => {
  const nameless = { ...authorization, merchant_data: null, enriched_merchant_data: null }
  const { texts } = await read(flowOf('cardora_authorization', {}), { [authorizationPath]: nameless })
  expect(texts[0]).toEqual({ name: '—', logo: null })
})

const disputesPath = 'GET /v1/cardora/disputes'
const disputeOf = (id: string) => ({
  id,
  created: 100,
  amount: 2500,
  currency: 'usd',
  status: 'won',
  evidence: { reason: 'fraudulent' },
})
/**
 * Any cursor gets the last page. The first page ends with 'b', so that is the cursor the list must
 * send.
 */
const twoPages = ({ input }: TestRequest) =>
  input.starting_after
    ? { data: [disputeOf('c')], has_more: false }
    : { data: [disputeOf('a'), disputeOf('b')], has_more: true }

test('disputes come in pages, and a failed page keeps those that are there', async () => {
  const logic = createTestLogic({ [disputesPath]: twoPages })
  const { result } = await logic.run(CardDisputesHeadless, { cardId: 'ic_1', limit: 2, status: 'won' })
  await waitFor(() => expect(result.current?.isLoading).toBe(false))
  expect(result.current?.disputes?.[0]).toMatchObject({ id: 'a', evidenceReason: 'fraudulent' })

  // The next page now fails. The list must keep its two disputes, leave `error` null and still
  // offer `fetchMore`, or the user could not try again.
  logic.serve({ [disputesPath]: refuse(500, { code: 'down' }) })
  await act(async () => result.current?.fetchMore?.())
  expect(result.current).toMatchObject({ error: null, hasMore: true, disputes: [{ id: 'a' }, { id: 'b' }] })

  // The retry succeeds and appends 'c' to the pages already held.
  logic.serve({ [disputesPath]: twoPages })
  await act(async () => result.current?.fetchMore?.())
  await waitFor(() => expect(result.current?.disputes?.map(({ id }) => id)).toEqual(['a', 'b', 'c']))
  expect(result.current).toMatchObject({ hasMore: false, fetchMore: null })
  const first = { card: 'ic_1', limit: '2', status: 'won' }
  // Three requests in all: the first page, the failed page and its retry. The last two share the
  // cursor 'b', so a failure does not move the position. The limit 2 arrives as the text '2'.
  expect(logic.requests.map(({ input }) => input)).toMatchObject([
    first,
    { ...first, starting_after: 'b' },
    { ...first, starting_after: 'b' },
  ])
})

// Without any loaded page an error leaves `disputes` null, and `refetch` is the way back. An empty
// answer then gives an empty list, not null.
test('a failed list can be loaded again; a skipped one is empty', async () => {
  const logic = createTestLogic({ [disputesPath]: refuse(500, { code: 'down' }) })
  const { result, rerender } = await logic.run(CardDisputesHeadless, { cardId: 'ic_1' })
  await waitFor(() => expect(result.current?.error).toBeTruthy())
  expect(result.current).toMatchObject({ disputes: null, fetchMore: null })
  logic.serve({ [disputesPath]: { data: [], has_more: false } })
  await act(async () => result.current?.refetch())
  await waitFor(() => expect(result.current).toMatchObject({ disputes: [], error: null }))
  await rerender({ cardId: 'ic_2', skip: true })
  expect(result.current).toMatchObject({ isLoading: false, disputes: [] })
  // The failed load and the reload make two, so the skipped render for 'ic_2' sent nothing.
  expect(logic.requests).toHaveLength(2)
})
