/*
 * Checks that the balance summary adds up, and that a credit made over GraphQL shows in the
 * summary read over REST. The `signIn` helper gives both kinds of access to one person's test
 * data, and the tests compare figures within one summary or between two readings. No absolute
 * balance is expected, so the tests do not depend on the starting data.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Money = { value: number; currency: string }
type Summary = {
  total_aggregated_available: number
  payments_balance_summary: {
    aggregated_available: number
    aggregated_pending: number
    aggregated_pending_by_date: { amount: number }[]
  }
  financial_accounts: { id: string; type: string; aggregated_available: Money; available: Money[] }[]
}

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)

/** The owner's test data, over both APIs. */
async function signIn() {
  const person = await addPerson()
  // The header selects test data for REST, and `FORCE_TEST` below does so for GraphQL. Both must
  // agree, or a credit made through one would not appear in the other.
  const headers = { ...person.headers, 'zorvak-livemode': 'false' }
  return {
    readSummary: async () => {
      const answer = await request('/v1/money_management/balance_summary', { headers })
      return ((await answer.json()) as { data: Summary }).data
    },
    ask: async <Answer>(kind: 'query' | 'mutation', field: string) => {
      // The alias `answer` gives every field the same name in the response, so one line can unwrap
      // any query or mutation.
      const query = `${kind} Test($v2Context: ZorvakContextInput!) { answer: ${field} }`
      const variables = { v2Context: { liveMode: 'FORCE_TEST' } }
      const body = JSON.stringify({ query, variables })
      const response = await request('/graphql?name=Test', { method: 'POST', headers, body })
      return ((await response.json()) as { data: { answer: Answer } }).data.answer
    },
  }
}

test('the total is the sum of the accounts, and the pending amount the sum of its days', async () => {
  const { readSummary } = await signIn()
  const { payments_balance_summary: payments, financial_accounts: accounts, ...summary } = await readSummary()
  // The list includes the payments account, whose value equals the payments balance. The total
  // therefore equals the plain sum of the accounts only if that balance is counted once.
  const held = accounts.map(({ aggregated_available }) => aggregated_available.value)
  expect(summary.total_aggregated_available).toBe(sum(held))
  expect(accounts[0]).toMatchObject({
    type: 'payments',
    aggregated_available: { value: payments.aggregated_available },
  })
  const days = payments.aggregated_pending_by_date.map(({ amount }) => amount)
  expect(sum(days)).toBe(payments.aggregated_pending)
})

test('an address returns its number only on request, and a credit to it raises the balance', async () => {
  const { readSummary, ask } = await signIn()
  // Index 0 is the payments account, as the test above establishes, so the account to credit is
  // taken from index 1.
  const readOperating = async () => (await readSummary()).financial_accounts[1]
  const before = await readOperating()
  const list = (include: string) =>
    ask<{ data: { id: string; credentials: { us_bank_account: { account_number: string | null } } }[] }>(
      'query',
      `v2ListFinancialAddresses(financial_account: "${before?.id}", include: [${include}], context: $v2Context) {
        data { id credentials { us_bank_account { account_number } } }
      }`,
    )
  // The first request includes a British account number, which does not reveal the American one:
  // it stays null. Only the matching name in the second request returns the digits.
  const [hidden] = (await list('credentials_gb_bank_account_account_number')).data
  const [shown] = (await list('credentials_us_bank_account_account_number')).data
  expect(hidden?.credentials.us_bank_account.account_number).toBeNull()
  expect(shown?.credentials.us_bank_account.account_number).toMatch(/^\d+$/)

  // The time is taken before the credit, so the search below finds this credit and none of the
  // older ones.
  const since = new Date().toISOString()
  await ask(
    'mutation',
    `v2CreditFinancialAddress(id: "${shown?.id}", amount: {value: 777, currency: "usd"}, network: ach, context: $v2Context) { id }`,
  )
  const found = await ask<{ data: object[] }>(
    'query',
    `v2SearchFlows(types: [received_credit], created: {created_gte: "${since}"}, context: $v2Context) { data { id } }`,
  )
  expect(found.data).toHaveLength(1)
  const after = await readOperating()
  // The credit is in US dollars and is expected in the account's first available entry, which must
  // grow by exactly 777 minor units.
  expect(after?.available[0]?.value).toBe((before?.available[0]?.value ?? 0) + 777)
})

test('a stablecoin balance gets an address of its own for dollars', async () => {
  const { readSummary, ask } = await signIn()
  const id = (await readSummary()).financial_accounts[1]?.id
  // The settlement currency and the bank account's currency differ on purpose: the address takes
  // dollars for a balance held in `usdc`. It is expected to start as pending.
  const created = await ask(
    'mutation',
    `v2CreateFinancialAddressV2(financial_account: "${id}", type: bank_account, settlement_currency: usdc, bank_account: {currency: usd}, context: $v2Context) { status settlement_currency }`,
  )
  expect(created).toEqual({ status: 'pending', settlement_currency: 'usdc' })
})
