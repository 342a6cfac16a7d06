import type { Caller } from './caller'
import { get, post } from './endpoints'
import type { Input } from './parameters'

// Never called: the type check fails if one of these typos stops being an error.
const _typos = () => [
  // @ts-expect-error a misspelt path
  get('/v1/payuots', () => null),
  // @ts-expect-error a path of another method
  post('/v1/events', () => null),
  get('/v1/subscriptions', (input) => {
    // @ts-expect-error a misspelt parameter
    throw new Error(input['statsu'])
  }),
  get('/ajax/current_user_retrieve', (input) => {
    // @ts-expect-error a parameter of an endpoint that has none
    throw new Error(input['limit'])
  }),
  // @ts-expect-error the result of another endpoint
  get('/v1/payouts', () => ({ __typename: 'OpenapiGetV1Events', data: [], has_more: false })),
]

const payments = '/ajax/payment_intents_with_legacy_charges'

function receivedBy(path: typeof payments | '/v1/tillbook_search' | '/v1/charges/:charge', sent: Input) {
  const handle = jest.fn((_input: object) => null)
  get(path, handle).handle(sent, {} as Caller)
  return handle.mock.calls[0]?.[0]
}

test.each([
  [
    payments,
    { limit: '20', created: { gte: '5' }, status: ['failed'], customer: '007', unknown: 'x' },
    { limit: 20, created: { gte: 5 }, status: ['failed'], customer: '007' },
  ],
  [payments, { limit: '', status: '', customer: '' }, { limit: null, status: null, customer: '' }],
  ['/v1/tillbook_search', { facets: 'false', filters: { a: '1' } }, { facets: false, filters: { a: '1' } }],
] as const)('a handler of %s gets %j in the types of the contract', (path, sent, received) => {
  expect(receivedBy(path, sent)).toStrictEqual(received)
})

test.each([
  [payments, { limit: '1.5' }, 'Invalid limit'],
  [payments, { created: { gte: 'today' } }, 'Invalid created[gte]'],
  [payments, { created: '5' }, 'Invalid created'],
  [payments, { status: 'failed' }, 'Invalid status'],
  ['/v1/tillbook_search', { facets: 'yes' }, 'Invalid facets'],
  ['/v1/charges/:charge', {}, 'Missing required parameter: charge'],
] as const)('%s rejects %j', (path, sent, message) => {
  expect(() => receivedBy(path, sent)).toThrow(message)
})
