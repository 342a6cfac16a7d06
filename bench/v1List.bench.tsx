/*
 * Compares a list of payouts read through `useV1Query` with the same query read by Apollo Client
 * alone. Both go through `measure`, which times a hook from its first render until an effect sees
 * data. Our read starts from raw API records, and its result becomes the ready-made answer for the
 * plain client, so the difference shows what our own layer costs.
 */
import { ApolloClient, ApolloLink, InMemoryCache, type DocumentNode } from '@apollo/client'
import { ApolloProvider, useQuery } from '@apollo/client/react'
import { v1Types } from '@contracts/v1Tables.generated'
import { renderHook } from '@testing-library/react-native'
import { type ComponentType, type PropsWithChildren, useEffect } from 'react'
import { from } from 'rxjs'
import { payoutsListQuery } from '@/money-management/activityTypes/usePayoutsListQuery'
import { createTestData } from '@/wisp/data/testing'
import { getPossibleTypes } from '@/wisp/data/v1/link/apiTables'
import { useV1Query } from '@/wisp/data/v1/useV1Query'
import { compare, now, report } from './report'

const rows = Array.from({ length: 100 }, (_, index) => ({
  id: `po_${index}`,
  object: 'payout',
  amount: index,
  currency: 'eur',
  created: index,
  arrival_date: index,
  status: 'paid',
  type: 'bank_account',
  bank_account: { id: `ba_${index}`, bank_name: 'Bank', last4: '1234' },
  payout_method_details: { type: 'bank_account', bank_account: { last4: '1234' } },
  destination: { id: `ba_${index}`, object: 'bank_account' },
}))
const variables = { input: { limit: rows.length } }

type Wrapper = ComponentType<PropsWithChildren>

/** From the hook's first call to the render that has its data. */
async function measure(useRead: () => { data?: unknown }, wrapper: Wrapper) {
  const start = now()
  // A promise runs its callback at once, so this placeholder is replaced before the hook renders.
  let finish: (data: unknown) => void = () => {}
  const finished = new Promise<unknown>((resolve) => (finish = resolve))
  const { unmount } = renderHook(
    () => {
      const { data } = useRead()
      useEffect(() => {
        if (data) finish(data)
      }, [data])
    },
    { wrapper },
  )
  const data = await finished
  // Taken before unmounting, which is not part of the read.
  const milliseconds = now() - start
  unmount()
  return { milliseconds, data }
}

/** The client alone, with an answer that needs no translation. */
function createPlainWrapper(data: unknown): Wrapper {
  // Turned into text once, outside the timing; each request then parses it, as it would a real
  // response.
  const text = JSON.stringify({ data })
  const answer = async () => JSON.parse(await new Response(text).text()) as ApolloLink.Result
  const client = new ApolloClient({
    link: new ApolloLink(() => from(answer())),
    cache: new InMemoryCache({ possibleTypes: getPossibleTypes(v1Types) }),
    assumeImmutableResults: true,
  })
  return ({ children }) => <ApolloProvider client={client}>{children}</ApolloProvider>
}

test(`a list of ${rows.length} records against the client alone`, async () => {
  jest.spyOn(console, 'error').mockImplementation() // renders outside act() are what is measured
  // Links the two measurements: ours has to have run once before the plain client has anything to
  // answer with.
  let answer: unknown
  const measureOurs = async () => {
    const server = createTestData({ 'GET /v1/payouts': { data: rows, has_more: false } })
    const own = await measure(() => useV1Query(payoutsListQuery, { variables }), server.Provider)
    answer = own.data
    return own.milliseconds
  }
  const measurePlain = async () => {
    const useRead = () => useQuery(payoutsListQuery as DocumentNode, { variables })
    // The wrapper and its empty cache are built before `measure` starts its clock, so their set-up
    // is not timed.
    return (await measure(useRead, createPlainWrapper(answer))).milliseconds
  }
  report({
    what: `V1 list of ${rows.length}, from call to result`,
    unit: 'ms',
    ...(await compare(40, measureOurs, measurePlain)),
  })
}, 60_000)
