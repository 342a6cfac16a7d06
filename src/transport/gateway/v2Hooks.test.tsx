import { ApolloLink } from '@apollo/client'
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { DataProvider, getOperationContext, graphql, skip } from '@wisp/data'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { type ReactNode, Suspense } from 'react'
import { of } from 'rxjs'
import { ObservabilityApiContext, type ObservabilityApi } from '@/observability/ObservabilityApiContext'
import type { CapabilityToken } from '../tokens/CapabilityToken'
import { getAccountVerifiedToken } from '../tokens/tokenFactories'
import { useV2LazyQuery } from './classic/useV2LazyQuery'
import { useV2Mutation } from './classic/useV2Mutation'
import { useV2Query } from './classic/useV2Query'
import type { V2MutationOptions } from './classic/v2Types'
import { mergeV2Options } from './revamped/mergeV2Options'
import { useV2ImperativeJsonFetch, useV2SuspenseJsonFetch } from './v2FetchHooks'

type Variables = { id?: string; v2Context: object }
const query = graphql<{ thing: string }, Variables>`
  query Thing($id: String, $v2Context: ZorvakContextInput!) {
    thing(id: $id, context: $v2Context)
  }
`
const mutation = graphql<{ thing: string }, Variables>`
  mutation SetThing($id: String, $v2Context: ZorvakContextInput!) {
    thing(id: $id, context: $v2Context)
  }
`

const token = getAccountVerifiedToken([], 'wksp_1', 'FORCE_TEST', 'key')
const context = { id: 'wksp_1', liveMode: 'FORCE_TEST', apiKey: 'key' }

/** Records the variables of every operation sent, and any reported warnings. */
function setUp() {
  const sent: unknown[] = []
  const keys: (string | undefined)[] = []
  const apolloLink = new ApolloLink((operation) => {
    sent.push(JSON.parse(JSON.stringify(operation.variables)))
    keys.push(getOperationContext(operation).headers?.['idempotency-key'])
    return of({ data: { thing: 'done' } })
  })
  const fetch = jest.fn(async () => new Response('{"answer":1}'))
  const config = {
    fetch,
    graphql: { schemas: { graphql: { apolloLink, possibleTypes: {}, anonymousTypes: [] } } },
    observability: { expectedApiErrors: [], mutedApiErrors: [] },
  }
  const warning = jest.fn()
  const ignored = { increment: jest.fn(), track: jest.fn() }
  const api = { reports: { warning }, metrics: ignored, analytics: ignored } as unknown as ObservabilityApi
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ObservabilityApiContext value={api}>
      <DataProvider config={config}>{children}</DataProvider>
    </ObservabilityApiContext>
  )
  return { sent, keys, fetch, warning, wrapper }
}

it('a query uses its token’s context, even if the screen passes another', async () => {
  const { sent, wrapper } = setUp()
  const options = { token, variables: { id: 'F', v2Context: {} } }
  const { result } = renderHook(() => useV2Query(query, options), { wrapper })
  await waitFor(() => expect(result.current.data).toEqual({ thing: 'done' }))
  expect(sent).toEqual([{ id: 'F', v2Context: context }])
})

it('lazy queries and mutations use the call’s token, or the user’s scope without one', async () => {
  const { sent, wrapper } = setUp()
  const { result } = renderHook(
    () => ({ run: useV2LazyQuery(query, {})[0], mutate: useV2Mutation(mutation, {})[0] }),
    { wrapper },
  )
  await act(async () => {
    expect(await result.current.run({ token, variables: { id: 'F' } })).toMatchObject({
      data: { thing: 'done' },
    })
    await result.current.run()
    expect(await result.current.mutate({ token })).toMatchObject({ data: { thing: 'done' } })
    await result.current.mutate()
  })
  const nobody = { v2Context: { id: '' } }
  expect(sent).toEqual([{ id: 'F', v2Context: context }, nobody, { v2Context: context }, nobody])
})

it('an idempotent mutation carries its key outside the variables', async () => {
  const { sent, keys, wrapper } = setUp()
  const useSetThing = (options: V2MutationOptions<typeof mutation>) => useV2Mutation(mutation, options)
  const { result } = renderHook(() => useIdempotentMutation(useSetThing), { wrapper })
  const [mutate] = result.current
  await act(() => mutate({ token, variables: { id: 'F' } }))
  await act(() => mutate({ token, variables: { id: 'F' } }))
  expect(sent[0]).toEqual({ id: 'F', v2Context: context })
  expect(keys[0]).toMatch(/^[0-9a-f-]{36}$/)
  expect(keys[1]).not.toBe(keys[0])
})

it('an empty token is reported once for each operation and component', async () => {
  const { warning, wrapper } = setUp()
  const empty = {} as CapabilityToken
  for (const component of ['A', 'A', 'B'])
    renderHook(() => useV2Query(query, { token: empty, component }), { wrapper })
  await act(async () => {})
  const report = (component: string) => [
    'data-v2 query received an empty object token',
    expect.objectContaining({ extras: expect.objectContaining({ component }) }),
  ]
  expect(warning.mock.calls).toEqual([report('A'), report('B')])
})

it('a plain request gets the context headers before the caller’s prepareFetch runs', async () => {
  const { fetch, wrapper } = setUp()
  const { result } = renderHook(() => useV2ImperativeJsonFetch(), { wrapper })
  const seen: unknown[] = []
  const answer = await act(() =>
    result.current('/v1/things', {
      token,
      prepareFetch: (next) => (input, init, extra) => {
        seen.push(init?.headers)
        return next(input, init, extra)
      },
    }),
  )
  expect(answer.data).toEqual({ answer: 1 })
  expect(fetch).toHaveBeenCalledTimes(1)
  expect(seen).toEqual([
    expect.objectContaining({
      'zorvak-context-id': 'wksp_1',
      'zorvak-context-livemode': 'FORCE_TEST',
      'zorvak-graphql-schema-version': expect.any(String),
    }),
  ])
})

it('a Suspense request is cached per token', async () => {
  const { fetch, wrapper } = setUp()
  const other = getAccountVerifiedToken([], 'wksp_2', 'FORCE_TEST')
  const { result } = renderHook(
    () => [token, token, other].map((scope) => useV2SuspenseJsonFetch('/v1/things', { token: scope }).data),
    { wrapper: ({ children }) => wrapper({ children: <Suspense>{children}</Suspense> }) },
  )
  await waitFor(() => expect(result.current).toEqual([{ answer: 1 }, { answer: 1 }, { answer: 1 }]))
  expect(fetch).toHaveBeenCalledTimes(2)
})

it("the caller's options override an operation's defaults, but not its document", () => {
  const defaults = { doc: query, expectedErrors: ['forbidden'] }
  expect(mergeV2Options(defaults, { token })).toEqual({ ...defaults, token })
  expect(mergeV2Options(defaults, { expectedErrors: ['not_found'] })).toEqual({
    doc: query,
    expectedErrors: ['not_found'],
  })
  expect(mergeV2Options(defaults, skip)).toBe(skip)
})
