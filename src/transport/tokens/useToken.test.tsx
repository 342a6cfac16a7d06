import { act, renderHook } from '@testing-library/react-native'
import { DataProvider } from '@wisp/data'
import { type ReactNode, useEffect } from 'react'
import { getV2SchemaConfig } from '../gateway/getV2SchemaConfig'
import type { CapabilityToken } from './CapabilityToken'
import { chooseToken } from './chooseToken'
import { getAccountUnverifiedToken } from './tokenFactories'
import { getUserTokenWithoutCompartmentId } from './tokenIds'
import { useNestedToken } from './useNestedToken'
import { type TokenArguments, useToken } from './useToken'
import { V2_USER_BASIC_PERMISSIONS } from './V2_USER_BASIC_PERMISSIONS'

const everyones = [...V2_USER_BASIC_PERMISSIONS, 'Tollgate_v2IsTokenEligible']
const offline = new TypeError('Network request failed')

type Answer = string[] | string | Error | { status: number }

/** A fake gateway that returns these responses in order, then repeats the last. */
function serve(...answers: Answer[]) {
  const scopes: unknown[] = []
  const fetch = async (_input: unknown, init?: { body?: unknown }) => {
    scopes.push((JSON.parse(String(init?.body)) as { variables: { v2Context: unknown } }).variables.v2Context)
    const answer = answers.length > 1 ? answers.shift() : answers[0]
    await new Promise((resolve) => setTimeout(resolve, 150))
    if (answer instanceof Error) throw answer
    const isList = Array.isArray(answer) || typeof answer === 'string'
    const permissions = { __typename: 'V2UserPermissions', permissions: answer }
    const body = isList ? { data: { inlineRetrieveUserPermissions: permissions } } : { error: {} }
    return new Response(JSON.stringify(body), {
      status: isList ? 200 : (answer as { status: number }).status,
      headers: { 'content-type': 'application/json' },
    })
  }
  const config = {
    fetch,
    graphql: { schemas: getV2SchemaConfig([], '/graphql') },
    observability: { expectedApiErrors: [], mutedApiErrors: [] },
  }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <DataProvider config={config}>{children}</DataProvider>
  )
  /** Every token that the hook returned, in order. */
  const tokens: (CapabilityToken | undefined)[] = []
  const useWatchedToken = (props: TokenArguments) => {
    const result = useToken(props)
    useEffect(() => {
      if (tokens.at(-1) !== result.token) tokens.push(result.token)
    })
    return result
  }
  return {
    scopes,
    tokens,
    wrapper,
    render: (initialProps: TokenArguments) => renderHook(useWatchedToken, { initialProps, wrapper }),
  }
}

/** Advances the timers, in small steps near the end: a retry that a render schedules starts only after that step. */
async function pass(milliseconds: number) {
  let left = milliseconds
  while (left > 0) {
    const step = left > 5000 ? left - 5000 : Math.min(left, 100)
    await act(() => jest.advanceTimersByTimeAsync(step))
    left -= step
  }
}
const scope = { id: 'wksp_1', liveMode: 'FORCE_LIVE' } as const

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it('combines the backend’s, the caller’s and the basic permissions', async () => {
  const server = serve(['Query_a'])
  const { result } = server.render({ ...scope, extraPermissions: ['Query_v1'] })
  expect(result.current).toEqual({ loading: true })
  await pass(300)
  expect(result.current).toMatchObject({
    loading: false,
    token: { TYPE: 'ACCOUNT', ID: 'wksp_1', permissions: ['Query_a', 'Query_v1', ...everyones] },
  })
  expect(server.scopes).toEqual([scope])
})

it('asks again after a list of the wrong type', async () => {
  const { result } = serve('Query_a', ['Query_a']).render(scope)
  await pass(1500)
  expect(result.current.token?.permissions).toContain('Query_a')
})

it('gives no token when the list stays of the wrong type: its owner may have every permission', async () => {
  const { result } = serve('Query_a').render(scope)
  await pass(5000)
  expect(result.current).toEqual({ loading: false })
})

it('polls every five minutes, and keeps the same token object for the same response', async () => {
  const server = serve(['Query_a'], ['Query_a'], ['Query_b'])
  const { result } = server.render(scope)
  await pass(300)
  const first = result.current.token
  await pass(300_000)
  expect(server.scopes).toHaveLength(2)
  expect(result.current.token).toBe(first)
  await pass(300_000)
  expect(result.current.token?.permissions).toEqual(['Query_b', ...everyones])
})

it('sends nothing while skipped', async () => {
  const server = serve(['Query_a'])
  const { result } = server.render({ ...scope, skip: true })
  await pass(300)
  expect(result.current).toEqual({ loading: false })
  expect(server.scopes).toEqual([])
})

describe.each([
  ['no answer arrives', offline, 'token_network_error'],
  ['the server is down', { status: 503 }, 'token_network_error'],
  ['the user may not read the compartment', { status: 403 }, 'token_network_error_403'],
])('when %s', (_case, failure, marker) => {
  it('retries twice, then returns a marked minimal token without an error', async () => {
    const server = serve(failure)
    const { result } = server.render(scope)
    await pass(1300)
    expect(result.current).toEqual({ loading: true })
    await pass(1000)
    expect(server.scopes).toHaveLength(3)
    expect(result.current).toMatchObject({
      loading: false,
      token: { ID: 'wksp_1', permissions: [...everyones, marker] },
    })
    expect(result.current.error).toBeUndefined()
  })

  it('replaces a good token only after the third failure, and the marked one at the next success', async () => {
    const server = serve(['Query_a'], failure, failure, failure, failure, ['Query_a'])
    server.render(scope)
    for (const time of [300, 300_000, 2000, 300_000, 300_000]) await pass(time)
    expect(server.tokens.map((token) => token?.permissions)).toEqual([
      ['Query_a', ...everyones],
      [...everyones, marker],
      ['Query_a', ...everyones],
    ])
  })
})

it('keeps a good token while a phone that has just woken up reconnects', async () => {
  const { render, scopes } = serve(['Query_a'], offline)
  const { result } = render(scope)
  await pass(300)
  const { token } = result.current
  for (const time of [300_000, 4000]) await pass(time)
  expect(scopes).toHaveLength(2)
  expect(result.current.token).toBe(token)
})

it('does not retry when the user has to reauthenticate', async () => {
  const server = serve({ status: 401 })
  const { result } = server.render(scope)
  await pass(5000)
  expect(server.scopes).toHaveLength(1)
  expect(result.current).toMatchObject({ loading: false, error: { networkError: { statusCode: 401 } } })
})

it('accepts an empty list only after three requests', async () => {
  const server = serve([])
  const { result } = server.render(scope)
  await pass(1300)
  expect(result.current).toEqual({ loading: true })
  await pass(1000)
  expect(server.scopes).toHaveLength(3)
  expect(result.current.token?.permissions).toEqual(everyones)
})

describe('when the scope changes', () => {
  const other = { id: 'wksp_2', liveMode: 'FORCE_TEST' } as const

  it('keeps the previous token until the new one has loaded', async () => {
    const { result, rerender } = serve(['Query_a'], ['Query_b']).render(scope)
    await pass(300)
    const first = result.current
    rerender(other)
    expect(result.current).toEqual(first)
    await pass(300)
    expect(result.current.token).toMatchObject({ ...asToken(other), permissions: ['Query_b', ...everyones] })
  })

  it('never uses the old scope’s permissions for the new one', async () => {
    const server = serve(['Query_a'], { status: 403 })
    const { rerender } = server.render(scope)
    await pass(300)
    rerender(other)
    await pass(5000)
    const seen = server.tokens.filter((token) => token?.ID === other.id)
    expect(seen.map((token) => token?.permissions)).toEqual([[...everyones, 'token_network_error_403']])
  })

  const asToken = ({ id, liveMode }: typeof other) => ({ ID: id, LIVE_MODE: liveMode })
})

it('stops polling while the app is hidden and refetches when it is visible again', async () => {
  const page = Object.assign(new EventTarget(), { hidden: false })
  Object.assign(globalThis, { document: page })
  const turn = (hidden: boolean) => {
    page.hidden = hidden
    page.dispatchEvent(new Event('visibilitychange'))
  }
  const server = serve(['Query_a'])
  const { unmount } = server.render(scope)
  await pass(300)
  turn(true)
  await pass(900_000)
  expect(server.scopes).toHaveLength(1)
  turn(false)
  await pass(300)
  expect(server.scopes).toHaveLength(2)
  await pass(300_000)
  expect(server.scopes).toHaveLength(3)
  unmount()
  Reflect.deleteProperty(globalThis, 'document')
})

it('never reports loading again once settled, even without a token', () => {
  const { result } = chooseToken(
    { isSettled: true, lastToken: undefined },
    {
      skip: false,
      isLoading: true,
      isRetrying: false,
      isRetryingAnswer: false,
      currentToken: undefined,
      error: undefined,
    },
  )
  expect(result).toEqual({ loading: false })
})

it('resolves a nested token once the child id is known, and fails only for a parent without an id', async () => {
  const { wrapper, scopes } = serve(['Query_a'])
  const token = getAccountUnverifiedToken('wksp_1', 'FORCE_LIVE')
  const { result, rerender } = renderHook(useNestedToken, { initialProps: { token }, wrapper })
  await pass(300)
  expect([result.current, scopes]).toEqual([{ loading: false }, []])
  rerender({ token, id: 'acct_2' })
  await pass(300)
  expect(result.current.token).toMatchObject({ ID: 'wksp_1/acct_2' })
  expect(() => rerender({ token: getUserTokenWithoutCompartmentId(), id: 'acct_2' })).toThrow('lacks an id')
})
