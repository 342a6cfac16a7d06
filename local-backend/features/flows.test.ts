/*
 * Tests the flow search and the network lookups through HTTP requests to a test backend. signIn
 * adds a person and returns helpers bound to that person's headers, so each test has its own
 * sign-in. The search tests cover paging and filters. The balance test recomputes account balances
 * from the search response alone, using effectOf, and so checks the amounts, signs, fees and
 * statuses of the records together.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Money = { value: number | string; currency: string }
type Flow = { id: string; type: string } & Record<string, unknown>
type Page = { data: Flow[]; next_page: string | null; previous_page: string | null }
type Account = { id: string; type: string; available: Money[]; inbound_pending: Money[] }

/** The owner's test data. */
async function signIn() {
  const person = await addPerson()
  const headers = { ...person.headers, 'zorvak-livemode': 'false' }
  // The field is aliased to answer, so any query can be read the same way. The whole body is
  // returned, which lets tests look at errors as well as data.
  async function ask<Answer>(field: string) {
    const query = `query Test($v2Context: ZorvakContextInput!) { answer: ${field} }`
    const body = JSON.stringify({ query, variables: { v2Context: { liveMode: 'FORCE_TEST' } } })
    const response = await request('/graphql?name=Test', { method: 'POST', headers, body })
    return (await response.json()) as { data: { answer: Answer }; errors?: { message: string }[] }
  }
  const search = async (filters: string, fields = '') =>
    (
      await ask<Page>(
        `v2SearchFlows(context: $v2Context, ${filters}) { data { id type ${fields} } next_page previous_page }`,
      )
    ).data.answer
  const summary = await request('/v1/money_management/balance_summary', { headers })
  const { data } = (await summary.json()) as { data: { financial_accounts: Account[] } }
  return { ask, search, accounts: data.financial_accounts }
}

const idsOf = ({ data }: Page) => data.map(({ id }) => id)

test('the pages of a search hold every flow once, in order', async () => {
  const { search, ask } = await signIn()
  const filter = 'types: [outbound_payment, inbound_transfer]'
  const pages = [await search(`${filter}, limit: 10`)]
  // Follows next_page from the latest page until it is null. The token is assigned in the
  // condition, so each round uses a fresh one.
  for (let page; (page = pages.at(-1)?.next_page);) {
    pages.push(await search(`${filter}, limit: 10, page: "${page}"`))
  }
  // At least three pages are needed, because the step back below starts from the third.
  expect(pages.length).toBeGreaterThan(2)
  expect(pages.flatMap(idsOf)).toEqual(idsOf(await search(`${filter}, limit: 1000`)))
  // Going back from the third page must give exactly the second, tokens included.
  expect(await search(`${filter}, limit: 10, page: "${pages[2]?.previous_page}"`)).toEqual(pages[1])
  const { errors } = await ask('v2SearchFlows(context: $v2Context, page: "x") { next_page }')
  expect(errors).toMatchObject([{ message: 'The page token is not valid.' }])
})

test('each filter narrows the search', async () => {
  const { search } = await signIn()
  const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString()
  // Each filter is paired with the flow types expected back, in result order and with repeats, so
  // an extra or missing flow fails the test. An empty list means that nothing may match.
  const cases = {
    'statuses: [returned]': ['outbound_payment', 'inbound_transfer'],
    'statuses: [canceled, scheduled]': ['received_debit', 'payout_link'],
    'amount: {currency: "eur"}': ['currency_conversion'],
    'amount: {amount: "1250"}': ['adjustment'],
    [`created: {created_gte: "${daysAgo(8)}", created_lte: "${daysAgo(7)}"}`]: ['adjustment'],
    'types: [received_credit, adjustment], type_fields: {values: ["CRYPTO_WALLET_TRANSFER"]}': [
      'adjustment',
      'received_credit',
    ],
    'network_id: "profile_CornerCafe"': ['received_credit'],
    'card: "ic_1"': [],
  }
  for (const [filter, types] of Object.entries(cases)) {
    const { data } = await search(`${filter}, limit: 1000`)
    // The filter is part of the compared value so that a failure shows which case broke.
    expect([filter, data.map(({ type }) => type)]).toEqual([filter, types])
  }
})

const amount = 'amount { value currency }'
const fee = 'fee_details { fee { fee { value } } }'
const members = `
  outbound_payment { status ${amount} ${fee} } payout_link { status ${amount} } payout_intent { status ${amount} }
  outbound_transfer { status ${amount} } inbound_transfer { ${amount} transfer_history { type } }
  received_credit { status ${amount} } received_debit { status ${amount} } debit_dispute { status ${amount} }
  adjustment { ${amount} } earned_credit { ${amount} } tax_fund { ${amount} } bankweave_fee_details { data { ${amount} } }
  crypto_investment_deposit { ${amount} } crypto_investment_withdrawal { ${amount} }
  currency_conversion { debit_amount { value currency } credit_amount { value currency } fee { value } }`
/**
 * Types whose amount is unsigned but leaves the account. Types with a signed amount, such as
 * adjustments, are left out because their sign already counts.
 */
const debits = /^(outbound_|payout_|received_debit|crypto_investment_deposit)/

type Member = Partial<Record<'amount' | 'debit_amount' | 'credit_amount' | 'fee', Money>> & {
  status?: string
  data?: Member[]
  transfer_history?: { type: string }[]
  fee_details?: { fee: { fee: Money } } | null
}

/** What a flow adds to its account's balance in a currency, read from the response alone. */
function effectOf(flow: Flow, currency: string): number {
  // Fees are the exception to the member being named after the type: the amount sits in the first
  // entry of the details.
  const member = (flow[flow.type] ?? (flow.bankweave_fee_details as Member).data?.[0]) as Member
  // Flows that failed or were canceled move nothing. Inbound transfers have no status, so their
  // last history step is read instead; conversions have neither and always count.
  if (/failed|canceled/.test(member.status ?? member.transfer_history?.at(-1)?.type ?? '')) return 0
  // A conversion has the same type in both directions, so the prefix of its id marks the half that
  // leaves.
  const isDebit = debits.test(flow.type) || flow.id.startsWith('cnvrd_')
  const moved = member.amount ?? (isDebit ? member.debit_amount : member.credit_amount)
  // Keeps currencies apart: the outgoing half of a usd to eur conversion counts towards usd and
  // adds zero to eur.
  if (moved?.currency !== currency) return 0
  // The fee is taken on top of a debit: 1000 sent with a fee of 50 gives -1050. For credits it is
  // ignored, as the amount is used as it stands.
  const charged = Number((member.fee_details?.fee.fee ?? member.fee)?.value ?? 0)
  return isDebit ? -Number(moved.value) - charged : Number(moved.value)
}

test('with the other accounts excluded, the flows add up to an account’s balances', async () => {
  const { search, accounts } = await signIn()
  const kinds = new Set<string>()
  for (const account of accounts.filter(({ type }) => type !== 'payments')) {
    // Excluding each other account leaves the flows of this one, so a transfer between two
    // accounts is counted from one side.
    const others = JSON.stringify(accounts.filter((other) => other !== account).map(({ id }) => id))
    const { data } = await search(`exclude_financial_account_ids: ${others}, limit: 1000`, members)
    for (const { type } of data) kinds.add(type)
    account.available.forEach(({ value, currency }, index) => {
      const sum = data.reduce((total, flow) => total + effectOf(flow, currency), 0)
      // Money still on its way in is part of the sum, so it is added to the available balance. The
      // two lists are matched by index and must have the same currency order; a missing entry
      // would give NaN and fail.
      expect(sum).toBe(Number(value) + Number(account.inbound_pending[index]?.value))
    })
  }
  // All but card authorizations.
  expect(kinds.size).toBe(15)
})

test('a business on the network is found by its account and by its profile', async () => {
  const { ask } = await signIn()
  const account = await ask(
    'v2SecondaryRoutingOfRetrieveAccount(context: $v2Context, id: "acct_MeadowDairy") { related_network_object { network_business_profile } }',
  )
  expect(account.data.answer).toEqual({
    related_network_object: { network_business_profile: 'profile_MeadowDairy' },
  })
  // Returns the whole body, since one call below expects data and the other an error.
  const profile = (id: string) =>
    ask(`v2RetrieveNetworkBusinessProfile(context: $v2Context, id: "${id}") { username }`)
  expect((await profile('profile_MeadowDairy')).data.answer).toEqual({ username: 'meadowdairy' })
  expect((await profile('profile_x')).errors).toMatchObject([
    { extensions: { error: { code: 'not_found' } } },
  ])
})
