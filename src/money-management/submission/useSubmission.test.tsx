import { act, renderHook } from '@testing-library/react-native'
import { type PropsWithChildren, StrictMode } from 'react'
import { createDataConfig } from '@/transport/dataConfig/useDataConfig'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { KelmorFetch } from '@/transport/http/KelmorFetch'
import { DataProvider, graphql } from '@wisp/data'
import { tokenWith } from '../testing'
import { Submission } from './Submission'
import { useSubmission } from './useSubmission'

jest.mock('@/analytics/trackAnalyticsEvent', () => ({ trackAnalyticsEvent: jest.fn(async () => true) }))

type Data = { pay: { id: string } }
type Variables = { amount: number }

const payMutation = graphql<Data, Variables>`
  mutation Pay($amount: Int!, $challengeSecret: String, $v2Context: ZorvakContextInput!) {
    pay(amount: $amount, challenge_secret: $challengeSecret, context: $v2Context) {
      id
    }
  }
`
const token = tokenWith('Mutation_pay')

type Reply = () => Response | Promise<Response>

const http = (status: number, body: unknown) => () =>
  new Response(JSON.stringify(body), { status, headers: { 'content-type': 'application/json' } })
const inBody = (error?: object, path = ['pay']) =>
  http(200, { data: { pay: null }, errors: [{ message: 'No', path, extensions: { error } }] })
const paid = http(200, { data: { pay: { __typename: 'Payment', id: 'obp_1' } } })
const lost = () => Promise.reject(new TypeError('Network request failed'))

/** Uses the app's real links with a fake gateway that returns `replies` in order. */
function setUp(replies: Reply[], submission?: Submission<Data, Variables>) {
  const sent: { key?: string; variables: object }[] = []
  const fetch: KelmorFetch = async (_url, init) => {
    const { variables } = JSON.parse(init?.body as string) as { variables: object }
    sent.push({ key: (init?.headers as Record<string, string> | undefined)?.['idempotency-key'], variables })
    return (replies[sent.length - 1] ?? lost)()
  }
  const reauth = {
    startReauth: () => true,
    waitForReauth: async () => ({ success: false }),
    noteUserAction: () => {},
  }
  const config = createDataConfig(fetch, { current: reauth } as never)
  const wrapper = ({ children }: PropsWithChildren) => (
    <StrictMode>
      <DataProvider config={config}>{children}</DataProvider>
    </StrictMode>
  )
  const onChallenge = jest.fn(async (_metadata: unknown) => 'acfs_1')
  const mount = () => {
    const onOutcome = jest.fn<void, [{ status: string }]>()
    const hook = renderHook(
      () => {
        const [pay] = useV2Mutation(payMutation, {})
        const send = (variables: Variables) => pay({ token, variables })
        return useSubmission({ send, onChallenge, onOutcome, submission })
      },
      { wrapper },
    )
    const tap = (amount = 1) => act(() => hook.result.current.submit({ amount }))
    const outcomes = () => onOutcome.mock.calls.map(([{ status }]) => status)
    return { ...hook, tap, outcomes }
  }
  return { sent, mount, onChallenge }
}

test('two taps, a step-up, a lost response and a retry all go out under one key', async () => {
  const demand = { code: 'auth_challenge_required', status: 403, extra_fields: { action: 'pay' } }
  const { sent, mount, onChallenge } = setUp([inBody(demand), lost, paid])
  const { result, tap, outcomes } = mount()
  const { submit } = result.current
  await act(() => Promise.all([submit({ amount: 1 }), submit({ amount: 1 })]))
  expect(result.current).toMatchObject({ state: { status: 'unknown' }, isLocked: true, isSubmitting: false })
  await tap(2)

  expect(onChallenge.mock.calls).toEqual([[{ action: 'pay' }]])
  expect(outcomes()).toEqual(['unknown', 'succeeded'])
  const key = sent[0]?.key
  expect(key).toMatch(/^[0-9a-f-]{36}$/)
  const variables = { amount: 1, v2Context: expect.objectContaining({ id: 'wksp_1' }) }
  const proved = { key, variables: { ...variables, challengeSecret: 'acfs_1' } }
  expect(sent).toEqual([{ key, variables }, proved, proved])
})

test.each<[string, Reply, string, string]>([
  [
    'a refusal with a status',
    inBody({ code: 'payout_method_unavailable', status: 400 }),
    'refused',
    'refused',
  ],
  ['a refusal with a code only', inBody({ code: 'insufficient_funds' }), 'refused', 'refused'],
  ['a missing permission', inBody({ code: 'forbidden' }), 'refused', 'unknown'],
  ['a server failure with a status', inBody({ code: 'ledger_down', status: 503 }), 'unknown', 'unknown'],
  ['a server failure with a code only', inBody({ code: 'internal_error' }), 'unknown', 'unknown'],
  [
    'a server failure with a type',
    inBody({ code: 'ledger_down', error_type: 'api_error' }),
    'unknown',
    'unknown',
  ],
  ['an error that says nothing', inBody(), 'unknown', 'unknown'],
  [
    'an error inside the result',
    inBody({ code: 'not_found', status: 400 }, ['pay', 'id']),
    'unknown',
    'unknown',
  ],
  ['a used key', inBody({ error_type: 'idempotency_error', status: 400 }), 'unknown', 'unknown'],
  ['no result', http(200, { data: { pay: null } }), 'unknown', 'unknown'],
  ['an expired session', inBody({ code: 'reauthentication_required' }), 'abandoned', 'unknown'],
  [
    'an expired session inside the result',
    inBody({ code: 'reauthentication_required' }, ['pay', 'id']),
    'unknown',
    'unknown',
  ],
  ['HTTP 401', http(401, {}), 'abandoned', 'unknown'],
  ['HTTP 429', http(429, {}), 'refused', 'unknown'],
  ['HTTP 408', http(408, {}), 'unknown', 'unknown'],
  ['HTTP 504', http(504, {}), 'unknown', 'unknown'],
])('the gateway responds with %s', async (_name, reply, first, afterLostResponse) => {
  const { tap, outcomes } = setUp([reply, lost, reply]).mount()
  await tap()
  await tap()
  await tap()
  expect(outcomes()).toEqual([first, 'unknown', afterLostResponse])
})

test('a submission that the flow keeps survives remounts, and each outcome is reported once', async () => {
  let respond = () => {}
  const slow = () => new Promise<Response>((resolve) => (respond = () => resolve(paid())))
  const { sent, mount } = setUp([lost, slow], new Submission())
  const first = mount()
  await first.tap(1)
  first.unmount()

  const second = mount()
  await act(async () => void second.result.current.submit({ amount: 2 }))
  second.unmount()
  await act(async () => respond())
  await act(() => new Promise((resolve) => setTimeout(resolve)))

  const screens = [first, second, mount(), mount()]
  expect(screens.map(({ outcomes }) => outcomes())).toEqual([['unknown'], [], ['succeeded'], []])
  expect(sent).toEqual([sent[0], sent[0]])
})
