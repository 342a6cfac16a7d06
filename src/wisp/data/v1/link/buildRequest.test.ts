/*
 * Checks how `buildRequest` divides an input between the path, the query string and the body. The
 * GET cases compare whole URLs, and the mutation case also covers headers, form values and the
 * selection.
 */
import { buildRequest } from './buildRequest'

const nothing = { expand: [], includeOnly: [] }

test.each([
  [
    '/v1/subscriptions/:subscription_exposed_id',
    { subscription_exposed_id: 'sub_1' },
    '/v1/subscriptions/sub_1',
  ],
  ['/v1/payouts', { limit: 3, status: undefined, currency: null }, '/v1/payouts?limit=3'],
  [
    '/v1/payouts',
    { created: { gte: 1 }, status: ['paid', 'a&b'] },
    '/v1/payouts?created[gte]=1&status[]=paid&status[]=a%26b',
  ],
  ['/v1/invoices', { items: [{ price: 'p' }] }, '/v1/invoices?items[0][price]=p'],
  ['/v1/cards/:card', { card: 'x/../../refunds?amount=1' }, '/v1/cards/x%2F..%2F..%2Frefunds%3Famount%3D1'],
])('GET %s with %j', (runtimePath, input, url) => {
  // Undefined and null parameters drop out of a query string. A list of plain values repeats `[]`,
  // while a list of objects needs its index to keep the fields of one item together.
  expect(buildRequest({ method: 'GET', runtimePath, input }, nothing).url).toBe(url)
})

test.each([undefined, null, '', '.', '..', {}])('a path parameter cannot be %j', (card) => {
  const call = { method: 'GET', runtimePath: '/v1/cards/:card', input: { card } }
  expect(() => buildRequest(call, nothing)).toThrow('The call needs a value for "card"')
})

test('a mutation sends its input as the body, and its idempotency key in a header', () => {
  const input = {
    card: 'ic_1',
    limits: { pbe_value: [1] },
    name: { pbe_empty: 'present_but_empty' },
    note: null,
  }
  const call = { method: 'POST', runtimePath: '/v1/cards/:card', input, idempotencyKey: 'key' }
  const { body, ...request } = buildRequest(call, { expand: ['card'], includeOnly: ['id'] })
  // `card` has filled the path, so the body below lacks it. `note` stays there as null, unlike in
  // a query string.
  expect(request).toEqual({ url: '/v1/cards/ic_1', method: 'POST', headers: { 'idempotency-key': 'key' } })
  expect(JSON.parse(body ?? '')).toEqual({
    limits: [1],
    name: '',
    note: null,
    expand: ['card'],
    include_only: ['id'],
  })
})
