/*
 * Sends the same payments through the REST routes and through the GraphQL gateway, and expects
 * both to treat idempotency keys and step-ups alike. Each transport reduces its response to one
 * `Reply` shape, so the tests are written once and run for both. `setUp` gives each test a new
 * app, session and `paid` list, which records every payment that really ran.
 */
import { Hono } from 'hono'
import { makeChallengeSecret } from '../auth/challenges'
import { addScenario, createSession } from '../auth/sessions'
import type { Feature } from './endpoints'
import { addGateway } from './gateway'
import { addRestRoutes } from './rest'
import { requireStepUp } from './stepUp'

// The gateway validates and executes against this small schema instead of the contract. Jest
// hoists the mock above the imports, so the factory loads graphql itself.
jest.mock('./schemas', () => ({
  gatewaySchema: jest.requireActual<typeof import('graphql')>('graphql').buildSchema(`
    type Query { unused: Int }
    type Payment { id: Int }
    type Mutation { pay(amount: Int, challenge_secret: String, context: String): Payment }
  `),
}))

type Payment = { amount: number; challenge_secret?: string }
type Reply = { id?: number; error?: Record<string, unknown> }
type Post = (path: string, body: object) => Promise<Response>

const transports = {
  REST: async (post: Post, payment: Payment): Promise<Reply> => {
    const response = await post('/v1/pay', payment)
    const { id, error } = (await response.json()) as Reply
    // Moves the HTTP status into the error, where the gateway's extensions already have it, so
    // that one expectation fits both.
    return error ? { error: { ...error, status: response.status } } : { id }
  },
  gateway: async (post: Post, payment: Payment): Promise<Reply> => {
    const query = `mutation ($amount: Int, $challenge_secret: String, $context: String) {
      pay(amount: $amount, challenge_secret: $challenge_secret, context: $context) { id }
    }`
    // The context differs on every send. A repeat still matches, because the gateway leaves the
    // context out of the input it compares.
    const response = await post('/graphql', {
      query,
      variables: { ...payment, context: crypto.randomUUID() },
    })
    const body = (await response.json()) as { data: { pay: Reply }; errors?: { extensions: Reply }[] }
    return body.errors?.[0]?.extensions ?? body.data.pay
  },
}

describe.each(Object.entries(transports))('over %s', (_name, transport) => {
  /** An endpoint that demands a step-up from 1,000 on. */
  function setUp() {
    const paid: number[] = []
    const pay = ({ amount, challenge_secret }: Payment) => {
      if (amount >= 1000) requireStepUp('pay', challenge_secret)
      // `push` returns the new length, so a payment that ran twice would answer with id 2.
      return { id: paid.push(amount) }
    }
    const feature = { rest: [{ method: 'POST', path: '/v1/pay', handle: pay }], mutation: { pay } }
    const app = new Hono()
    const addresses = { app: '', pages: '', stranger: '' }
    addRestRoutes(app, [feature as unknown as Feature], addresses)
    addGateway(app, [feature as unknown as Feature], addresses)
    const authorization = `Bearer ${createSession(addScenario().owner).key}`
    const send = (key: string, payment: Payment, more = {}) => {
      const headers = { authorization, 'idempotency-key': key, ...more }
      const post: Post = async (path, body) =>
        app.request(path, { method: 'POST', headers, body: JSON.stringify(body) })
      return transport(post, payment)
    }
    return { paid, send }
  }

  test('a key pays once, for one request and in one mode', async () => {
    const { paid, send } = setUp()
    // Both requests are under way at once: the second must find the entry that the first stored
    // before anything was awaited.
    const twice = await Promise.all([send('a', { amount: 1 }), send('a', { amount: 1 })])
    expect(twice).toEqual([{ id: 1 }, { id: 1 }])
    expect((await send('a', { amount: 2 })).error).toMatchObject({ error_type: 'idempotency_error' })
    await send('b', { amount: 3 })
    // Test mode has a ledger of its own, and keys are kept per ledger, so "a" is free there.
    await send('a', { amount: 4 }, { 'zorvak-livemode': 'false' })
    expect(paid).toEqual([1, 3, 4])
  })

  test('a step-up is demanded until a valid secret comes, and not again for a repeat', async () => {
    const { paid, send } = setUp()
    const demand = { code: 'auth_challenge_required', status: 403, extra_fields: { action: 'pay' } }
    const amount = 1000
    expect((await send('a', { amount })).error).toMatchObject(demand)
    expect((await send('a', { amount, challenge_secret: 'guess' })).error).toMatchObject(demand)

    const secret = makeChallengeSecret()
    // The first send pays. The others get its stored result, whatever secret they carry, since the
    // secret is not compared.
    for (const challenge_secret of [secret, secret, undefined, makeChallengeSecret()])
      expect(await send('a', { amount, challenge_secret })).toEqual({ id: 1 })
    // A new key runs the handler again, and the secret was used up by the first payment.
    expect((await send('b', { amount, challenge_secret: secret })).error).toMatchObject(demand)
    expect(paid).toEqual([amount])
  })
})
