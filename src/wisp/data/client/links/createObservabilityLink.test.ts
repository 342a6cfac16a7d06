/*
 * Runs one query through a real client whose links end in a fake that returns whatever the test
 * supplies, then checks what the observability link counted, reported and sent. `setUp` builds the
 * chain and hands out the mocks. Headers are captured where the request would leave the app, so
 * they can be read only after `run` has been awaited.
 */
import { ApolloLink, ApolloClient, InMemoryCache } from '@apollo/client'
import { of, throwError } from 'rxjs'
import type { ObservabilityFns } from '@/observability/sinks'
import { gql } from '../../documents'
import type { OperationContext } from '../../operationContext'
import { createDirectivesToContextLink } from './createDirectivesToContextLink'
import { createObservabilityLink } from './createObservabilityLink'

const query = gql`
  query BalanceQuery {
    v1Balance @rest(method: "GET", runtimePath: "/v1/balance") {
      available
    }
  }
`

function setUp(answer: () => ReturnType<typeof throwError>, context: OperationContext = {}) {
  const increment = jest.fn()
  const track = jest.fn()
  const error = jest.fn()
  const fns = { metrics: { increment }, analytics: { track }, errors: { error, warning: jest.fn() } }
  let headers: OperationContext['headers']
  const end = new ApolloLink((operation) => {
    headers = (operation.getContext() as OperationContext).headers
    return answer() as never
  })
  // The directives link has to come first: it puts the query tag into the context, which the
  // expected `operation_tag` of "gql" depends on.
  const link = ApolloLink.from([createDirectivesToContextLink(), createObservabilityLink(), end])
  const client = new ApolloClient({ link, cache: new InMemoryCache() })
  // Failures are caught and returned as values, so a test can await a failing query and still
  // inspect the mocks afterwards.
  const run = () =>
    client
      .query({
        query,
        fetchPolicy: 'no-cache',
        context: { service: 'app', observabilityFns: fns as unknown as ObservabilityFns, ...context },
      })
      .catch((failure: Error) => failure)
  return { run, increment, track, error, getHeaders: () => headers }
}

const errorWith = (code?: string) => ({ message: 'No', extensions: { error: { code } } })

test('every error is counted by its class; only an unexpected one is reported', async () => {
  // `expected_one` is in both lists below and must come out as expected and not muted, so expected
  // takes precedence. The error without a code gets the fallback `could_not_get_error_code`.
  const errors = [errorWith('expected_one'), errorWith(undefined), errorWith('muted_one')]
  const { run, increment, error } = setUp(() => of({ data: null, errors }) as never, {
    expectedErrors: ['expected_one'],
    mutedErrors: ['muted_one', 'expected_one'],
  })
  await run()
  const tags = increment.mock.calls.map(([name, given]) => [
    name,
    given.error_code,
    given.error_expected,
    given.error_muted,
  ])
  expect(tags).toEqual([
    ['frontend.data.error', 'expected_one', true, false],
    ['frontend.data.error', 'could_not_get_error_code', false, false],
    ['frontend.data.error', 'muted_one', false, true],
  ])
  // Of the three errors, only the one without a code is neither expected nor muted, which leaves a
  // single report.
  expect(error).toHaveBeenCalledTimes(1)
})

test('a thrown string becomes an error, reported as a network failure', async () => {
  const { run, increment } = setUp(() => throwError(() => 'Cut off'))
  expect(await run()).toMatchObject({ message: 'Cut off' })
  expect(increment).toHaveBeenCalledWith(
    'frontend.data.error',
    expect.objectContaining({ error_code: 'network_error', error_source: 'network' }),
  )
})

test('a success is counted, and the request source header is sent unless the caller sets it', async () => {
  const answer = () => of({ data: { v1Balance: null } }) as never
  const { run, increment, getHeaders } = setUp(answer, { component: 'Home' })
  await run()
  expect(increment).toHaveBeenCalledWith(
    'frontend.data.success',
    expect.objectContaining({ component: 'Home', operation_tag: 'gql' }),
  )
  expect(getHeaders()).toEqual({
    'x-request-source': 'service="app"; component="Home"; operation="BalanceQuery"',
  })

  // The caller's header replaces the generated one entirely; the two are not merged.
  const other = setUp(answer, { headers: { 'x-request-source': 'mine' } })
  await other.run()
  expect(other.getHeaders()).toEqual({ 'x-request-source': 'mine' })
})
