/*
 * Exercises changes to financial accounts through GraphQL requests. openAccount signs up a new
 * person, finds one of the accounts that person starts with by name, and returns functions bound
 * to its id. Each of these yields either the changed account or an error code, so the tests can
 * compare both outcomes directly.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Account = { id: string; display_name: string; status: string; storage: { holds_currencies: string[] } }
type Result<Data> = { data: { result: Data }; errors?: { extensions: { error: { code: string } } }[] }

/**
 * Shared by the list and both mutations, so each returns the shape of Account.
 */
const fields = '{ id display_name status storage { holds_currencies } }'

async function openAccount(name: string) {
  const { headers } = await addPerson()
  // Gives the field the alias result, so the answer is read from the same place whatever was
  // asked.
  async function run<Data>(kind: string, field: string) {
    const query = `${kind} Test($v2Context: ZorvakContextInput!) { result: ${field} }`
    const body = JSON.stringify({ query, variables: { v2Context: { liveMode: 'FORCE_LIVE' } } })
    const response = await request('/graphql?name=Test', { method: 'POST', headers, body })
    return (await response.json()) as Result<Data>
  }
  const list = await run<{ data: Account[] }>(
    'query',
    `v2ListFinancialAccounts(context: $v2Context) { data ${fields} }`,
  )
  const id = list.data.result.data.find(({ display_name }) => display_name === name)?.id
  async function mutate(field: string, more = '') {
    const { data, errors } = await run<Account>(
      'mutation',
      `${field}(id: "${id}", context: $v2Context ${more}) ${fields}`,
    )
    // The error must be looked at first; data.result is meant only for a mutation that was not
    // refused.
    return errors?.[0]?.extensions.error.code ?? data.result
  }
  return {
    close: () => mutate('v2CloseFinancialAccount'),
    setCurrency: (currency: string, requested: boolean) =>
      mutate(
        'v2UpdateFinancialAccount',
        `requested_currencies: { requested_currencies: [{ currency: "${currency}", requested: ${requested} }] }`,
      ),
  }
}

test('a currency can be added and removed twice over, keeps the name, and stays while it holds money', async () => {
  const { setCurrency, close } = await openAccount('Operating account')
  // toMatchObject compares arrays by length and order, so the currencies must be listed in the
  // order in which the account holds them.
  const holding = (...holds_currencies: string[]) => ({
    display_name: 'Operating account',
    storage: { holds_currencies },
  })
  await setCurrency('gbp', true)
  // The second request must not add gbp again. The new currency stands last because it is appended
  // to those already held.
  expect(await setCurrency('gbp', true)).toMatchObject(holding('usd', 'eur', 'usdc', 'gbp'))
  // Both are refused because money is left: removing a currency checks that one alone, closing
  // checks all that the account holds.
  expect([await setCurrency('eur', false), await close()]).toEqual(['non_zero_balance', 'non_zero_balance'])
  await setCurrency('gbp', false)
  expect(await setCurrency('gbp', false)).toMatchObject(holding('usd', 'eur', 'usdc'))
})

test('an empty account can be closed twice over, and then takes no currency', async () => {
  const { setCurrency, close } = await openAccount('Summer market stall')
  await close()
  // Closing again succeeds, since the first close emptied the list of currencies and leaves no
  // balance to object to.
  expect(await close()).toMatchObject({ status: 'closed' })
  expect(await setCurrency('gbp', true)).toBe('financial_account_closed')
})
