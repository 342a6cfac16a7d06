/*
 * Tests the Suspense fetch hooks through a rendered tree with a data provider, an account, an
 * error boundary and a Suspense fallback. The helper returns the recorded requests and a way to
 * switch accounts, so the tests can count what was sent and check what each hook returned or
 * threw.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { Suspense, type ReactNode } from 'react'
import { ErrorBoundary } from '@/observability/ErrorBoundary'
import { createTestData, refuse, type TestAnswers } from '../../testing'
import { V1Provider } from '../../v1/V1Provider'
import { useV1SuspenseJsonFetch } from '../../v1/v1FetchHooks'
import { useUNSTABLE_SuspenseTextFetch } from './suspenseFetchHooks'

const onError = jest.fn()
const NoView = () => null

function open<Result>(hook: () => Result, answers: TestAnswers) {
  const data = createTestData(answers)
  // The wrapper reads this variable on every render, so assigning it and re-rendering is enough to
  // change the account.
  let accountId = 'acct_1'
  const wrapper = ({ children }: { children: ReactNode }) => (
    <data.Provider>
      <V1Provider accountId={accountId}>
        <ErrorBoundary uuid="" component="" errorView={NoView} onError={onError}>
          <Suspense fallback={null}>{children}</Suspense>
        </ErrorBoundary>
      </V1Provider>
    </data.Provider>
  )
  const view = renderHook(hook, { wrapper })
  const switchTo = (id: string) => {
    accountId = id
    view.rerender({})
  }
  return { ...data, ...view, switchTo }
}

test('identical fetches share one request, but not across accounts', async () => {
  const { result, requests, switchTo, clear } = open(
    () => [
      useV1SuspenseJsonFetch('/v1/a'),
      useV1SuspenseJsonFetch('/v1/a', { headers: {} }),
      useUNSTABLE_SuspenseTextFetch('/v1/a'),
    ],
    { 'GET /v1/a': ({ headers }: { headers: object }) => headers },
  )
  await waitFor(() => expect(result.current).toBeTruthy())
  expect(result.current[0]).toMatchObject({ status: 200, data: { 'zorvak-account': 'acct_1' } })
  // Identity, not just equality: empty headers give the same cache key as no options, so both
  // hooks read one stored answer.
  expect(result.current[1]?.data).toBe(result.current[0]?.data)
  expect(result.current[2]?.data).toBe('{"x-request-source":""}')
  // Three hooks send two requests, because the text fetch has another response type and carries no
  // account header.
  expect(requests).toHaveLength(2)
  await act(async () => clear())
  expect(requests).toHaveLength(2)
  switchTo('acct_2')
  await waitFor(() => expect(result.current[0]?.data).toMatchObject({ 'zorvak-account': 'acct_2' }))
  switchTo('acct_1')
  await waitFor(() => expect(result.current[0]?.data).toMatchObject({ 'zorvak-account': 'acct_1' }))
  // The two added requests are the JSON fetch for acct_2 and a new one for acct_1, whose answer
  // from before the clear is not reused. The text fetch does not depend on the account and adds
  // none.
  expect(requests).toHaveLength(4)
})

test('a failure is thrown', async () => {
  // React logs errors that reach a boundary, so the console is silenced for this expected one.
  jest.spyOn(console, 'error').mockImplementation()
  open(() => useV1SuspenseJsonFetch('/v1/a'), { 'GET /v1/a': refuse(404, {}) })
  await waitFor(() => expect(onError).toHaveBeenCalledWith(new Error('HTTP 404'), expect.anything()))
})
