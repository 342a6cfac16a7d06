/*
 * Runs the three error links, one at a time, against a fake server link that either emits a single
 * result or throws. Crash reporting, analytics and navigation are mocked at their outer edge,
 * while the classification and tracking code in between really runs. The tests therefore assert on
 * the final calls and on what the caller of the operation receives. Mock calls are cleared before
 * each test, because the mocks and the auth link are shared.
 */
import { type ApolloClient, ApolloLink, gql } from '@apollo/client'
import type { GraphQlErrorRecord } from '@wisp/data'
import { ApolloError } from '@wisp/data/errors'
import { lastValueFrom, type Observable, of, throwError } from 'rxjs'
import { trackAnalyticsEvent } from '@/analytics/trackAnalyticsEvent'
import { routeToWithoutBackstack } from '@/navigation/routeToWithoutBackstack'
import { addBreadcrumb, captureException, withScope } from '@/platform/errorReporting'
import { markReauthHandled } from '../gateway/reauthHandled'
import { isReauthAbortError } from '../http/transportFailures'
import { createIncompatibleAppVersionLink } from './createIncompatibleAppVersionLink'
import { createSentryErrorLink } from './createSentryErrorLink'
import { createV2AuthErrorLink } from './createV2AuthErrorLink'

// Jest's transform hoists these mock calls above the imports, so the links load the mocked
// modules.
jest.mock('@/analytics/trackAnalyticsEvent', () => ({ trackAnalyticsEvent: jest.fn(async () => true) }))
jest.mock('@/navigation/routeToWithoutBackstack', () => ({ routeToWithoutBackstack: jest.fn() }))
jest.mock('@/platform/errorReporting', () => ({
  addBreadcrumb: jest.fn(),
  captureException: jest.fn(),
  withScope: jest.fn(),
}))

/**
 * The one scope that the mocked withScope hands to its callback, so that tests can read what was
 * set on it.
 */
const scope = { setTags: jest.fn(), setFingerprint: jest.fn(), setExtras: jest.fn() }
const startReauth = jest.fn(() => true)
/**
 * The link takes a ref and reads its current value when a failure arrives; this stub offers just
 * the one function the link calls.
 */
const authErrorLink = createV2AuthErrorLink({ current: { startReauth } as never })

// Clearing drops the recorded calls but not the implementations. withScope was mocked without one,
// and unless it runs its callback, captureException is never reached.
beforeEach(() => {
  jest.clearAllMocks()
  jest
    .mocked(withScope)
    .mockImplementation(((report: (given: typeof scope) => void) => report(scope)) as never)
})

/**
 * Builds an error as the backend nests it, with code and status under extensions.error. Without a
 * code, the key is present but undefined, which counts as no code.
 */
const failure = (code?: string, more: object = {}, message = 'x'): GraphQlErrorRecord => ({
  message,
  path: ['a', 0],
  extensions: { error: { code, ...more } },
})

/** Runs an operation through the link against a server that returns these errors or throws this one. */
function run(link: ApolloLink, answer: readonly GraphQlErrorRecord[] | object, context: object = {}) {
  // An array becomes a successful result with errors in it, and any other object becomes a thrown
  // failure.
  const result = Array.isArray(answer) ? of({ data: {}, errors: answer }) : throwError(() => answer)
  // Never forwards, so it ends the chain in place of a real HTTP link.
  const server = new ApolloLink(() => result as Observable<ApolloLink.Result>)
  const operation = { query: gql('query Q { a }'), variables: { input: { b: 'Zoe', a: 1 } }, context }
  // Resolves with the last result, or rejects with the very object the link let through, which is
  // why tests can compare it by identity.
  return lastValueFrom(ApolloLink.execute(link.concat(server), operation, { client: {} as ApolloClient }))
}

describe('the crash-report link', () => {
  test('reports each unexpected error, and tracks one event per response', async () => {
    // One error of each fate: 'one' is reported with its code, 'resource_missing' is skipped, and
    // the last is reported as 'unknown'. That makes two reports.
    const errors = [failure('one', { status: 500 }), failure('resource_missing'), failure()]
    expect(await run(createSentryErrorLink(), errors)).toEqual({ data: {}, errors })
    expect(scope.setFingerprint.mock.calls).toEqual([
      [['graphql', 'Q', 'one']],
      [['graphql', 'Q', 'unknown']],
    ])
    expect(jest.mocked(captureException).mock.calls.map(([error]) => String(error))).toEqual([
      "Error: GraphQL error 'one' on operation 'Q'",
      "Error: GraphQL error 'unknown' on operation 'Q'",
    ])
    expect(scope.setExtras).toHaveBeenCalledWith(
      expect.objectContaining({
        error_path: 'a.0',
        operation_variables_input_shape: { type: 'object', keys: ['a', 'b'] },
      }),
    )
    // Two reports still make one event. It takes its code and type from the first reportable
    // error, whose status 500 gives 'server_error', and counts both.
    expect(trackAnalyticsEvent).toHaveBeenCalledTimes(1)
    expect(trackAnalyticsEvent).toHaveBeenCalledWith(
      'request_fetch_error',
      expect.objectContaining({ error_type: 'server_error', error_code: 'one', error_count: 2 }),
    )
  })

  // The last column is the breadcrumb's classification, which depends on the code lists alone. A
  // 401 therefore stays 'unexpected' although it is not reported. A code in both lists counts as
  // 'expected', and undefined means that not even a breadcrumb is left.
  test.each<[string, GraphQlErrorRecord, object, string | undefined]>([
    ['expected', failure('a'), { expectedErrors: ['a'], mutedErrors: ['a'] }, 'expected'],
    ['muted', failure('a'), { mutedErrors: ['a'] }, 'muted'],
    ['of a person that must sign in', failure('a', { status: 401 }), {}, 'unexpected'],
    ['of a refused version', failure('incompatible_app_version'), {}, 'unexpected'],
    ['of the network', failure('network_error', {}, 'Network request failed'), {}, 'unexpected'],
    ['of something that is gone', failure('resource_missing'), {}, undefined],
  ])('adds only a breadcrumb for an error %s', async (_, error, context, classification) => {
    await run(createSentryErrorLink(), [error], context)
    expect(captureException).not.toHaveBeenCalled()
    expect(trackAnalyticsEvent).not.toHaveBeenCalled()
    const traces = jest
      .mocked(addBreadcrumb)
      .mock.calls.map(([{ data }]) => data?.['classification'] as string)
    expect(traces).toEqual(classification ? [classification] : [])
  })

  test('tracks an operation that got no response, unless the app aborted it', async () => {
    // A status of -1 stands for no response, so it must not be tracked as an HTTP status; the
    // event's type is 'network_error'.
    const lost = Object.assign(new Error('Network request failed'), { status: -1 })
    await expect(run(createSentryErrorLink(), lost)).rejects.toBe(lost)
    await expect(run(createSentryErrorLink(), new DOMException('x', 'AbortError'))).rejects.toThrow('x')
    // Two operations failed but one event is expected, because the aborted one is not tracked.
    expect(jest.mocked(trackAnalyticsEvent).mock.calls).toEqual([
      ['request_fetch_error', expect.objectContaining({ error_type: 'network_error', operation_name: 'Q' })],
    ])
  })
})

describe('the auth-error link', () => {
  // A refusal is recognised by status 401 or by its code. In the second case one refusal among two
  // errors is enough to abort the whole operation.
  test.each([[[failure('a', { status: 401 })]], [[failure('b'), failure('reauthentication_required')]]])(
    'aborts the operation and starts a reauthentication: %j',
    async (errors) => {
      // Turns the rejection into a value to inspect. If the operation resolved instead, the
      // instance check below would fail.
      const error: unknown = await run(authErrorLink, errors).catch((thrown: unknown) => thrown)
      expect(error).toBeInstanceOf(ApolloError)
      // The thrown error keeps the complete list, including errors that were not refusals.
      expect((error as ApolloError).graphQLErrors).toEqual(errors)
      expect(isReauthAbortError(error)).toBe(true)
      expect(startReauth.mock.calls).toEqual([[{ kind: 'session' }]])
    },
  )

  test('does not prompt twice: a 401 that was already handled only aborts the operation', async () => {
    const refusal = failure('a', { status: 401 })
    // The handled mark sits one level below the error, on the extensions here and on the response
    // for the thrown failure, and must be found in both places.
    markReauthHandled(refusal.extensions!)
    const response = markReauthHandled({ status: 401 })
    const thrown = Object.assign(new Error('x'), { statusCode: 401, response })
    for (const answer of [[refusal], thrown]) {
      const error: unknown = await run(authErrorLink, answer).catch((caught: unknown) => caught)
      expect(isReauthAbortError(error)).toBe(true)
    }
    expect(startReauth).not.toHaveBeenCalled()
  })

  test('marks a failed request with status 401 and passes every other failure on', async () => {
    // The status is nested in the response, where it is looked up once the error itself has no
    // numeric status.
    const refused = { response: { status: 401 } }
    // The marker is written onto the failure itself, so the caller receives the same object and
    // not a wrapper.
    await expect(run(authErrorLink, refused)).rejects.toBe(refused)
    expect(isReauthAbortError(refused)).toBe(true)
    const lost = new Error('x')
    await expect(run(authErrorLink, lost)).rejects.toBe(lost)
    expect(isReauthAbortError(lost)).toBe(false)
    // The count covers both runs: the 401 prompted once and the other failure did not prompt.
    expect(startReauth).toHaveBeenCalledTimes(1)
  })
})

test('a rejected version navigates to the update screen, from a result or a failed request', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  const link = createIncompatibleAppVersionLink()
  await run(link, [failure('other')])
  expect(routeToWithoutBackstack).not.toHaveBeenCalled()
  // A failed request carries the backend's errors in the body kept on networkError.result, not in
  // a result the link could read directly.
  const failed = { networkError: { result: { errors: [failure('incompatible_app_version')] } } }
  await expect(run(link, failed)).rejects.toBe(failed)
  expect(routeToWithoutBackstack).toHaveBeenCalledWith('/updateRequired')
})
