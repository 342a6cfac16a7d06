/*
 * Checks how codes and messages are drawn from failed operations, how a failed store clear is
 * absorbed, and at which level a screen's failure is logged. One shared GraphQL error, bare or
 * wrapped in an ApolloError, feeds the code, message and logging cases. AppLogger's methods are
 * replaced by silent spies, so the logging tests assert on the recorded calls.
 */
import { ApolloError } from '@wisp/data/errors'
import { AppLogger } from '@/observability/AppLogger'
import { REAUTH_ABORT_MARKER } from '../http/transportFailures'
import { extractApiErrorDetails, extractApiErrorMessage, extractErrorCode } from './apiErrors'
import { reportQueryError } from './reportQueryError'
import { isApolloStoreResetInFlightError, safelyClearApolloStore } from './storeResets'

/**
 * The API's message is a single space: the details keep it as text, but for display it counts as
 * blank and 'Own' takes over.
 */
const declined = {
  message: 'Own',
  extensions: { error: { code: 'card_declined', message: ' ', message_code: 'm' } },
}
const failed = new ApolloError({ graphQLErrors: [declined] })

// A networkError gives a code only when it is recognised as a lost connection, so the HTML answer
// gives none. In the list with two codes, the error's own code beats the nested one.
test.each([
  [[declined], 'card_declined'],
  [failed, 'card_declined'],
  [new ApolloError({ networkError: new TypeError('Network request failed') }), 'network_error'],
  [new ApolloError({ networkError: new Error('Server returned HTML') }), undefined],
  [{ code: 'x' }, 'x'],
  [[{ code: 'own', extensions: { error: { code: 'x' } } }], 'own'],
  [[], undefined],
  [null, undefined],
])('the code of %j is %s', (error, code) => {
  expect(extractErrorCode(error)).toBe(code)
})

test("the API's message takes priority over the client's, unless it is blank", () => {
  expect(extractApiErrorMessage(failed)).toBe('Own')
  // The padding survives because trimming only decides whether the text is blank.
  const described = { message: 'Own', extensions: { error: { message: ' Declined ' } } }
  expect(extractApiErrorMessage([described])).toBe(' Declined ')
  expect(extractApiErrorMessage([{ message: ' ' }])).toBeUndefined()
  expect(extractApiErrorDetails(failed)).toEqual({ code: 'card_declined', messageCode: 'm', message: ' ' })
  expect(extractApiErrorDetails([{ message: 'x', extensions: {} }])).toBeUndefined()
})

test('only an Error counts as a store reset, and clearing the store never rejects', async () => {
  const reset = new Error('Invariant Violation: x')
  expect([reset, reset.message].map(isApolloStoreResetInFlightError)).toEqual([true, false])
  const log = jest.spyOn(AppLogger, 'log').mockImplementation()
  await safelyClearApolloStore({ clearStore: () => Promise.reject(reset) })
  expect(log).toHaveBeenCalledWith(expect.stringContaining('[Apollo] clearStore rejected'), reset)
})

test('a failure is logged as an error only if it is unexpected and not yet reported', () => {
  const warn = jest.spyOn(AppLogger, 'warn').mockImplementation()
  const error = jest.spyOn(AppLogger, 'error').mockImplementation()
  // This error carries both the abort marker and a GraphQL error with a code, so the expected
  // 'reauth_abort' holds only if the marker is checked first.
  const abandoned = Object.assign(new ApolloError({ graphQLErrors: [declined] }), {
    [REAUTH_ABORT_MARKER]: true,
  })
  const lost = new ApolloError({ networkError: new TypeError('Network request failed') })
  const unknown = new Error('x')
  // The second failure is a bare list whose last error has no code, so just 'card_declined' is
  // logged for it.
  for (const failure of [abandoned, [declined, { message: 'x' }], lost, unknown]) {
    reportQueryError('Failed', failure, { screen: 's' })
  }
  expect(warn.mock.calls).toEqual([
    ['Failed', { screen: 's', failure_source: 'reauth_abort' }],
    [
      'Failed',
      { screen: 's', reporting_owner: 'createSentryErrorLink', graphql_error_codes: ['card_declined'] },
    ],
    ['Failed', { screen: 's', failure_source: 'connection_failed' }],
  ])
  expect(error.mock.calls).toEqual([['Failed', unknown, { screen: 's' }]])
})
