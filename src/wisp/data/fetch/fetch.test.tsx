/*
 * Tests the fetch hooks in mounted, lazy and imperative use against canned answers keyed by method
 * and path. Each test creates its own test data, whose provider wraps the hook and whose request
 * list shows what was sent. The tests cover when a request starts, how failures and retries show
 * up in the state, and what unmounting does to a pending promise.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { createTestData, refuse } from '../testing'
import { useV1ImperativeJsonFetch, useV1JsonFetch, useV1LazyJsonFetch } from '../v1/v1FetchHooks'
import type { FetchOptions } from './fetchTypes'
import { useImperativeTextFetch, useJsonFetch } from './fetchHooks'

const answers = { 'GET /v1/a': { a: 1 }, 'GET /v1/b': { b: 1 } }

test('a mounted fetch requests once for equal options, and again for another URL', async () => {
  const data = createTestData(answers)
  const { result, rerender } = renderHook(
    ({ url }: { url: string }) => useV1JsonFetch(url, { headers: { 'x-own': '1' }, component: 'Home' }),
    { wrapper: data.Provider, initialProps: { url: '/v1/a?limit=1' } },
  )
  expect(result.current).toMatchObject({ called: true, loading: true })
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, status: 200, data: { a: 1 } }))
  // The options and their headers are new objects on each render, so equal content must be enough
  // to prevent a second request.
  rerender({ url: '/v1/a?limit=1' })
  rerender({ url: '/v1/b' })
  // The data of the first URL must be gone as soon as the URL changes, not when the second answer
  // arrives.
  expect(result.current).toEqual({ called: true, loading: true })
  await waitFor(() => expect(result.current.data).toEqual({ b: 1 }))
  expect(data.requests).toHaveLength(2)
  expect(data.requests[0]?.headers).toEqual({
    'x-own': '1',
    'x-request-source': 'component="Home"',
    'zorvak-account': 'acct_test',
    'zorvak-livemode': 'true',
  })
})

test('a lazy fetch waits for its call, and shows a failure', async () => {
  const data = createTestData({ 'GET /v1/a': refuse(404, { message: 'Gone' }) })
  const { result } = renderHook(() => useV1LazyJsonFetch('/v1/a'), { wrapper: data.Provider })
  expect(result.current[1]).toEqual({ called: false, loading: false })
  expect(data.requests).toHaveLength(0)
  act(() => result.current[0]())
  await waitFor(() =>
    expect(result.current[1]).toMatchObject({ loading: false, status: 404, error: { message: 'HTTP 404' } }),
  )
})

test('a retry function can retry, but must keep its identity', async () => {
  let attempts = 0
  // Attempts 1 and 2 are refused with status 500; attempt 3 gets the data.
  const data = createTestData({ 'GET /v1/a': () => (++attempts < 3 ? refuse(500, {})() : { a: 1 }) })
  const retry: FetchOptions['retry'] = () => true
  const { result, rerender } = renderHook((props: FetchOptions) => useJsonFetch('/v1/a', props), {
    wrapper: data.Provider,
    initialProps: { retry },
  })
  await waitFor(() => expect(result.current.data).toEqual({ a: 1 }))
  // React logs errors thrown while rendering, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation()
  expect(() => rerender({ retry: () => false })).toThrow(
    'You are changing the reference of the `retry` function',
  )
})

test('an imperative fetch is aborted on unmount, and then never settles', async () => {
  let answer: (text: string) => void = () => {}
  const slow = () => new Promise((resolve) => void (answer = resolve))
  const data = createTestData({ ...answers, 'GET /v1/slow': slow })
  const { result, unmount } = renderHook(
    () => ({ text: useImperativeTextFetch(), json: useV1ImperativeJsonFetch() }),
    { wrapper: data.Provider },
  )
  await expect(result.current.json('/v1/a')).resolves.toMatchObject({ data: { a: 1 } })
  const settled = jest.fn()
  const options = { __doNotUseUnlessApprovedSkipAbortOnUnmount: true }
  const { text } = result.current
  void text('/v1/slow').then(settled)
  unmount()
  // The answer arrives after the abort. Awaiting `act` lets pending promise callbacks run, so a
  // promise that settled after all would be noticed.
  await act(async () => answer('late'))
  expect(settled).not.toHaveBeenCalled()

  const kept = renderHook(useImperativeTextFetch, { wrapper: data.Provider })
  const run = kept.result.current('/v1/slow', options)
  kept.unmount()
  await act(async () => answer('late'))
  // The canned string is sent as JSON, so reading it as text keeps the quotes.
  await expect(run).resolves.toMatchObject({ data: '"late"' })
})
