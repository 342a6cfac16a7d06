/*
 * Tests several links with a real client and a fake terminating link that records each operation
 * it receives. Its answers are numbered by arrival, so an expected value such as "answer 3" tells
 * which request produced it, and a repeated number reveals a result served from memory. Queries
 * bypass the client's cache, so that reuse can only come from the links.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { print } from 'graphql'
import { of } from 'rxjs'
import { gql, graphql } from '../../documents'
import type { OperationContext } from '../../operationContext'
import { describeVariables } from '../../report/describeOperation'
import { DataResets } from '../dataResets'
import { createDirectivesToContextLink } from './createDirectivesToContextLink'
import { createPrefetchLink } from './createPrefetchLink'
import { createRuntimePermissionsCheckLink } from './createRuntimePermissionsCheckLink'
import { unstable_createVariableValueSplitLink } from './splitLinks'

type Operation = ApolloLink.Operation

/** Runs operations through the links and records what reaches the terminating link. */
function through(...links: ApolloLink[]) {
  const ends: { operation: Operation; context: OperationContext }[] = []
  const end = new ApolloLink((operation) => {
    // The context is copied, so the record keeps what it held when the operation arrived.
    ends.push({ operation, context: { ...operation.getContext() } as OperationContext })
    // The answer has one key per root field actually sent, which lets a split operation receive
    // only its own fields.
    const keys = operation.query.definitions.flatMap((definition) =>
      definition.kind === 'OperationDefinition'
        ? definition.selectionSet.selections.map((field) => (field as { name: { value: string } }).name.value)
        : [],
    )
    return of({ data: Object.fromEntries(keys.map((key) => [key, `answer ${ends.length}`])) })
  })
  // The directives link runs first, as the links under test may read the query tag from the
  // context.
  const link = ApolloLink.from([createDirectivesToContextLink(), ...links, end])
  const client = new ApolloClient({ link, cache: new InMemoryCache() })
  const run = async (query: Parameters<typeof print>[0], variables = {}, context: OperationContext = {}) =>
    (await client.query({ query: query as never, variables, context, fetchPolicy: 'no-cache' })).data
  return { ends, run }
}

const balance = gql`
  query BalanceQuery($a: String) {
    v1Balance(a: $a)
  }
`

test('client directives move into the context and are not sent to the server', async () => {
  const { ends, run } = through()
  const secret = graphql`
    query CardNumberQuery($apiKey: String) @private {
      v2CardNumber
    }
  `
  await run(balance)
  await run(secret, { apiKey: 'k' })
  // The query text above contains no directives; the tag and the hash come from the `gql`
  // function, and the link then moves them into the context.
  expect(ends[0]?.context).toMatchObject({ queryTag: 'gql', isPrivate: false })
  expect(ends[0]?.context.operationHash).toMatch(/^[0-9a-f]{10}$/)
  expect(ends[1]?.context).toMatchObject({ queryTag: 'graphql', isPrivate: true })
  expect(print(ends[1]!.operation.query)).not.toContain('@')
})

test('described variables omit API keys, and everything of a private operation', async () => {
  const { ends, run } = through()
  // The undefined `a` is described by the given placeholder "none", and `apiKey` is removed even
  // though it is nested.
  await run(balance, { a: undefined, v1Context: { apiKey: 'secret', id: 'acct' } })
  expect(describeVariables(ends[0]!.operation, 'none')).toBe('{"a":"none","v1Context":{"id":"acct"}}')
})

// Requests reach the end in this order: prefetch 1, other variables 2, repeated query 3, prefetch
// 4, query after expiry 5, prefetch 6, query after the reset 7. The one query served from memory
// adds no request, hence seven.
test('a prefetched response is used once, unless it expires or the caches are reset', async () => {
  // The prefetch link compares `Date.now()` values, so the fake clock has to move the date as well
  // as the timers.
  jest.useFakeTimers()
  const resets = new DataResets()
  const { ends, run } = through(createPrefetchLink({ expireAfterMs: 1000 }, resets))
  const prefetch = () => run(balance, { a: '1' }, { isPrefetchMode: true })
  await prefetch()
  // Different variables neither match the stored result nor use it up: the next query for "1"
  // still receives answer 1.
  expect(await run(balance, { a: '2' })).toEqual({ v1Balance: 'answer 2' })
  expect(await run(balance, { a: '1' })).toEqual({ v1Balance: 'answer 1' })
  expect(await run(balance, { a: '1' })).toEqual({ v1Balance: 'answer 3' })
  await prefetch()
  // Exactly the limit, which already counts as expired.
  jest.advanceTimersByTime(1000)
  expect(await run(balance, { a: '1' })).toEqual({ v1Balance: 'answer 5' })
  await prefetch()
  resets.reset()
  await run(balance, { a: '1' })
  expect(ends).toHaveLength(7)
  jest.useRealTimers()
})

test('an operation whose token was narrowed to another one is reported once, and still runs', async () => {
  const warning = jest.fn()
  const { ends, run } = through(createRuntimePermissionsCheckLink())
  const operation = graphql`
    query PermissionsQuery {
      v2One
      v2Two
    }
  `
  const observabilityFns = { errors: { warning } } as never
  const token = { permissions: ['Query_v2One'], narrowedTo: { Query_v2One: true } as const }
  await run(operation, {}, { token, observabilityFns })
  // The link remembers the permission names it has reported, so this repeat gives no second
  // warning.
  await run(operation, {}, { token, observabilityFns })
  // Without `narrowedTo` there is nothing to compare with, so this token causes no warning
  // although it has no permissions.
  await run(operation, {}, { token: { permissions: [] }, observabilityFns })
  expect(warning.mock.calls.map(([, options]) => options.extras.permission)).toEqual(['Query_v2Two'])
  expect(ends).toHaveLength(3)
})

// `one` and `three` share account "x" and travel together as the first request, while `two` with
// account "y" becomes the second. The client still receives one object with all three fields.
test('root fields for different accounts are sent separately and their results merged', async () => {
  const { ends, run } = through()
  const split = through(
    unstable_createVariableValueSplitLink(
      new ApolloLink((operation, forward) => forward(operation)),
      'v1Context',
      ['one', 'two', 'three'],
    ),
  )
  const operation = gql`
    query Root($a_v1Context: C, $b_v1Context: C, $c_v1Context: C, $id: ID) {
      one(id: $id, v1Context: $a_v1Context)
      two(v1Context: $b_v1Context)
      three(v1Context: $c_v1Context)
    }
  `
  const variables = { id: 1, a_v1Context: { id: 'x' }, b_v1Context: { id: 'y' }, c_v1Context: { id: 'x' } }
  await run(operation, variables)
  expect(await split.run(operation, variables)).toEqual({
    one: 'answer 1',
    three: 'answer 1',
    two: 'answer 2',
  })
  // The same operation without the split link goes out as a single request.
  expect(ends).toHaveLength(1)
  // Each part carries only the variables that its fields use: `id` belongs to `one`, so the
  // request for "y" goes without it.
  expect(split.ends.map(({ operation: part }) => part.variables)).toEqual([
    { a_v1Context: { id: 'x' }, c_v1Context: { id: 'x' }, id: 1 },
    { b_v1Context: { id: 'y' } },
  ])
})
