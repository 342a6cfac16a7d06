/*
 * Checks the path from a raw error to the text a user reads, and how often that text is shown. The
 * table tests run `useGetErrorMessage` alone, first on hand-made errors and then on ones that a
 * client raises for a stubbed `fetch`. The later tests render `useToastOnError` and count calls to
 * the mocked toast and report functions, so the last two clear those counts first.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { StrictMode } from 'react'
import { gql } from '@wisp/data'
import { createApolloClient } from '@wisp/data/client/createApolloClient'
import { ApolloError, toApolloError } from '@wisp/data/errors'
import { testSchema } from '@wisp/data/testSchema'
import { createTestData, refuse } from '@wisp/data/testing'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import showToast from '@/design-system/toast/showToast'
import { getKelmorFetch } from '../http/getKelmorFetch'
import { REAUTH_ABORT_MARKER } from '../http/transportFailures'
import { reportQueryError } from './reportQueryError'
import { useGetErrorMessage } from './useGetErrorMessage'
import { useToastOnError } from './useToastOnError'

jest.mock('@/navigation/routeToWithoutBackstack', () => ({ routeToWithoutBackstack: jest.fn() }))
jest.mock('@/design-system/toast/showToast', () => ({ __esModule: true, default: jest.fn() }))
jest.mock('./reportQueryError', () => ({ reportQueryError: jest.fn() }))
// `useToastOnError` chains `.catch` to the result of `notificationAsync` before it shows the
// toast, so this mock has to return a promise.
jest.mock('expo-haptics', () => ({
  notificationAsync: jest.fn(async () => undefined),
  NotificationFeedbackType: { Error: 'error' },
}))

const networkText = 'A network error occurred. Please check your internet connection and try again.'
const genericText = 'Something went wrong. Please try again.'
const apiError = (code: string, message?: string) => ({
  message: 'x',
  extensions: { error: { code, message } },
})

// The rows depend on the order of the checks in `getErrorText`. A `TypeError` gives the network
// text for `Network request failed` but the generic one for `undefined is not an object`, because
// transport failures are recognized before error names are tested. `Sign in` stays hidden because
// the reauthentication code is tested before the message.
test.each([
  [
    new ApolloError({ graphQLErrors: [apiError('card_declined', 'Your card was declined.')] }),
    'Your card was declined.',
  ],
  [new ApolloError({ graphQLErrors: [{ code: 'network_error', message: 'x' } as never] }), networkText],
  [new ApolloError({ networkError: new TypeError('Network request failed') }), networkText],
  [new ApolloError({ networkError: new Error('[KelmorFetch] Server returned HTML') }), networkText],
  [new ApolloError({ networkError: new Error('Store reset while query was in flight') }), undefined],
  [[apiError('reauthentication_required', 'Sign in')], undefined],
  [[{ extensions: { error: { message_code: 'reauthentication_required', message: 'Sign in' } } }], undefined],
  [[apiError('incompatible_app_version', 'Too old')], undefined],
  [Object.assign(new Error('status 401'), { [REAUTH_ABORT_MARKER]: true }), undefined],
  [new Error('Store reset while query was in flight'), undefined],
  [[{ message: 'HTTP 502', extensions: { error: { status: 502, message: {} } } }], genericText],
  [new TypeError('Network request failed'), networkText],
  [new TypeError('undefined is not an object'), genericText],
  [new Error('Broken'), 'Broken'],
  [5, '5'],
  [{ a: 1 }, '{"a":1}'],
])('the message for %s', (error, text) => {
  const { result } = renderHook(() => useGetErrorMessage())
  expect(result.current(error)).toBe(text)
})

// Status 200 fails the `status >= 400` test, so the unusable page counts as a network error; 429
// and 502 pass it and give the generic text.
test.each([
  [200, networkText],
  [429, genericText],
  [502, genericText],
])('the message for a page of HTML with status %i', async (status, text) => {
  const page = new Response('<html>', { status, headers: { 'content-type': 'text/html' } })
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(page)
  const context = { fetch: getKelmorFetch({ sessionApiKey: 'key' }) }
  const client = createApolloClient({ schemas: { gql: testSchema } })
  const error: unknown = await client.query({ query, context }).catch((thrown: unknown) => thrown)
  const { result } = renderHook(() => useGetErrorMessage())
  expect(result.current(toApolloError(error))).toBe(text)
})

test('an error is reported once and shown once, after its query has stopped loading', () => {
  const first = new Error('Broken')
  const { rerender } = renderHook(
    ({ loading, error }: { loading: boolean; error?: Error }) => useToastOnError(loading, error),
    { initialProps: { loading: true, error: first as Error | undefined } },
  )
  expect(reportQueryError).toHaveBeenCalledTimes(1)
  expect(showToast).not.toHaveBeenCalled()
  // The record keeps `isShown` through the second loading phase, so the same error object adds no
  // toast when loading ends again.
  rerender({ loading: false, error: first })
  rerender({ loading: true, error: first })
  rerender({ loading: false, error: first })
  expect(showToast).toHaveBeenCalledTimes(1)
  expect(showToast).toHaveBeenCalledWith('error', 'Broken')

  // Failures are told apart by object identity, not by text: this second `Broken` is a new cause
  // and gets its own report and toast.
  rerender({ loading: false, error: new Error('Broken') })
  expect(showToast).toHaveBeenCalledTimes(2)
  // A render without an error drops the record, so `first` counts as a new failure when it
  // returns, the third in this test.
  rerender({ loading: false, error: undefined })
  rerender({ loading: false, error: first })
  expect(reportQueryError).toHaveBeenCalledTimes(3)
  expect(showToast).toHaveBeenCalledTimes(3)
})

const query = gql`
  query MorePayoutsQuery($v1Context: V1ContextInput!) {
    v1Payouts(v1Context: $v1Context) @rest(method: "GET", runtimePath: "/v1/payouts") {
      has_more
    }
  }
`

function useTwoCallers() {
  const list = useV1Query(query, { fetchPolicy: 'network-only' })
  const header = useV1Query(query, { fetchPolicy: 'network-only' })
  useToastOnError(list.loading, list.error)
  useToastOnError(header.loading, header.error)
  // Holds the result back until both callers have failed; otherwise the count of one toast could
  // be checked before the second caller had seen its error.
  return list.error && header.error ? list : undefined
}

test('a request that fails for several callers gives one toast, and its next failure another', async () => {
  // Forgets recorded calls but keeps the mocks' implementations, so `notificationAsync` still
  // returns a promise.
  jest.clearAllMocks()
  const data = createTestData({ 'GET /v1/payouts': refuse(400, { message: 'Broken' }) })
  const { result } = renderHook(useTwoCallers, { wrapper: data.Provider })
  await waitFor(() => expect(result.current).toBeDefined())
  expect(data.requests).toHaveLength(1)
  expect(showToast).toHaveBeenCalledTimes(1)
  expect(reportQueryError).toHaveBeenCalledTimes(1)

  data.serve({ 'GET /v1/payouts': refuse(400, { message: 'Still broken' }) })
  await act(async () => result.current?.refetch().catch(() => undefined))
  await waitFor(() => expect(showToast).toHaveBeenCalledTimes(2))
})

// Strict mode runs the effects, cleans them up and runs them again. The cleanup takes `callers`
// from 1 to 0 and deletes the map entry, so it is the record kept in the `seen` ref, with
// `isShown` already true, that prevents a second toast.
test('effects that run twice show one toast', () => {
  jest.clearAllMocks()
  const error = new Error('Broken')
  renderHook(() => useToastOnError(false, error), { wrapper: StrictMode })
  expect(showToast).toHaveBeenCalledTimes(1)
})
