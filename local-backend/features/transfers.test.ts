/*
 * Tests that moving and converting money changes the right balances by the right amounts, and
 * changes them once even when a request is repeated. signIn gives each test a person with helpers
 * bound to one business, and readBalances flattens the balances into a map from name to amount.
 * The tests read that map before and after an action and compare. Because readBalances also checks
 * several endpoints against each other, each reading is a test of its own.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

/**
 * Values are in minor units, and the separators in the numbers below mark them: 12_34 is 12.34.
 */
type Money = { value: number; currency: string }
type Account = { id: string; type: string; display_name: string; available: Money[] }
type Summary = {
  total_aggregated_available: number
  payments_balance_summary: {
    by_currency: { currency: string; available: { amount: number }; refund_and_dispute_prefunding: number }[]
  }
  financial_accounts: Account[]
}
type Quote = { id: string; base_rate: number }
type Conversion = { source_amount: number; destination_amount: number; error?: { code: string } }
type Fields = Record<string, string | number | undefined>
type Answer<Data> = Data & { error?: { code: string } }

/**
 * Given as a payout method, in the same place where a financial account's id can stand.
 */
const bank = 'usba_1Hudson6789'

/** In test mode, whose month of history is quick to seed. */
async function signIn(as = 'owner', businessIndex = 0) {
  // The index picks one of the person's businesses, and the headers tie every later request to it.
  const person = await addPerson(as)
  const id = person.businesses[businessIndex]!.id
  const headers = { ...person.headers, 'zorvak-livemode': 'false', 'zorvak-account': id }
  const get = async <Data>(path: string) => (await (await request(path, { headers })).json()) as Data
  // Each call gets a fresh idempotency key unless the test passes one. Passing the same key twice
  // is how the tests repeat a request.
  const post = async <Data>(path: string, input: Fields, key: string = crypto.randomUUID()) => {
    // Undefined fields are left out; otherwise String would send them as the text 'undefined'.
    const fields = Object.entries(input).flatMap(([name, value]) =>
      value === undefined ? [] : [[name, String(value)]],
    )
    const body = new URLSearchParams(fields)
    const response = await request(path, {
      method: 'POST',
      headers: { ...headers, 'idempotency-key': key },
      body,
    })
    return (await response.json()) as Answer<Data>
  }
  const ask = async <Data>(document: string, key: string = crypto.randomUUID()) => {
    // Names the operation and declares the context variable, so the tests can leave both out:
    // 'query { list' becomes 'query Test($v2Context: ZorvakContextInput!) { list'. `$&` puts the
    // matched word back. The document must begin with that word, because the pattern is anchored
    // and a leading line break would leave the query unchanged.
    const query = document.replace(/^\w+/, '$& Test($v2Context: ZorvakContextInput!)')
    const response = await request('/graphql?name=Test', {
      method: 'POST',
      headers: { ...headers, 'idempotency-key': key },
      body: JSON.stringify({ query, variables: { v2Context: { id, liveMode: 'FORCE_TEST' } } }),
    })
    return (await response.json()) as { data: Data; errors?: { extensions: { error: { code: string } } }[] }
  }

  /** Reads every view of the balances, and fails unless they agree. */
  async function readBalances() {
    const { data: summary } = await get<{ data: Summary }>('/v1/money_management/balance_summary')
    const { data: rows } = await get<{
      data: { currency: string; available: number; refund_and_dispute_prefunding: number }[]
    }>('/v1/balance/summary')
    const gateway = await ask<{
      list: { data: { id: string; balance: { available: { value: Money }[] } }[] }
    }>(
      'query { list: v2ListFinancialAccounts(context: $v2Context) { data { id balance { available { value { value currency } } } } } }',
    )
    const payments = summary.payments_balance_summary.by_currency.map((row) => ({
      currency: row.currency,
      value: row.available.amount,
    }))
    const accounts = summary.financial_accounts
    // Undefined where a business has no payments account among its financial accounts; the
    // comparison below is then skipped.
    const [paymentsAccount] = accounts.filter(({ type }) => type === 'payments')
    expect(rows.map(({ currency, available }) => ({ currency, value: available }))).toEqual(payments)
    if (paymentsAccount) expect(paymentsAccount.available).toEqual(payments)
    // Arrays are compared in order, so the gateway has to list the same accounts in the same
    // sequence as the summary, not merely the same amounts.
    expect(
      gateway.data.list.data.map((account) => [
        account.id,
        account.balance.available.map(({ value }) => value),
      ]),
    ).toEqual(accounts.map((account) => [account.id, account.available]))
    // The payments account is dropped because its amounts were just found equal to the payments
    // balance and are already in the map under that name.
    const named = accounts.filter(({ type }) => type !== 'payments')
    // Gives a flat map such as { 'payments usd': 5000, 'prefunding usd': 0, 'Taxes usd': 1234 }.
    // Names serve as keys, so two accounts with the same display name would overwrite each other.
    return Object.fromEntries([
      ...payments.map(({ currency, value }) => [`payments ${currency}`, value] as const),
      ...rows.map((row) => [`prefunding ${row.currency}`, row.refund_and_dispute_prefunding] as const),
      ...named.flatMap(({ display_name: name, available }) =>
        available.map(({ currency, value }) => [`${name} ${currency}`, value] as const),
      ),
    ])
  }

  // Fails with a type error if no account has this name, since the exclamation mark silences only
  // the compiler.
  const accountId = async (name: string) => {
    const { data } = await get<{ data: Summary }>('/v1/money_management/balance_summary')
    return data.financial_accounts.find((one) => one.display_name === name)!.id
  }
  return { get, post, ask, readBalances, accountId }
}

type Person = Awaited<ReturnType<typeof signIn>>

/**
 * The id in `to` decides where the money goes: an account of the business or the bank. The alias
 * `made` is the key of the result in the answer.
 */
const transfer = (from: string, to: string, amount: number) => `mutation {
  made: v2CreateOutboundTransfer(
    from: {financial_account: "${from}", currency: "usd"}, to: {payout_method: "${to}"},
    amount: {value: ${amount}, currency: "usd"}, context: $v2Context
  ) { id status }
}`

/**
 * Changes name only the balances that should move, with their sign; the test expects those not
 * named to stay as they were. One move can add more than one entry to a list, as the transfer
 * between two accounts does with two flows.
 */
const moves: [
  name: string,
  send: (person: Person, accounts: { operating: string; taxes: string }, key: string) => Promise<unknown>,
  changes: Record<string, number>,
  /** How many entries it adds to that list. */
  listed: { in: 'payouts' | 'flows'; times: number },
][] = [
  [
    'between two accounts',
    ({ ask }, { operating, taxes }, key) => ask(transfer(operating, taxes, 12_34), key),
    { 'Operating account usd': -12_34, 'Taxes usd': 12_34 },
    { in: 'flows', times: 2 },
  ],
  [
    'from an account to the bank',
    ({ ask }, { operating }, key) => ask(transfer(operating, bank, 999_99), key),
    { 'Operating account usd': -999_99 },
    { in: 'flows', times: 1 },
  ],
  [
    'from the payments balance into an account',
    ({ post }, { taxes }, key) =>
      post('/v1/payouts', { amount: 50, currency: 'usd', source_type: 'card', payout_method: taxes }, key),
    { 'payments usd': -50, 'Taxes usd': 50 },
    { in: 'payouts', times: 1 },
  ],
  [
    'from an account into the payments balance',
    ({ post }, { taxes }, key) =>
      post('/v1/topups', { amount: 20_00, currency: 'usd', financial_account_source: taxes }, key),
    { 'payments usd': 20_00, 'Taxes usd': -20_00 },
    { in: 'flows', times: 1 },
  ],
  [
    'from the refunds balance to the bank',
    ({ post }, _accounts, key) => {
      // No payout method is given here, unlike the payout into an account above, which names the
      // account as its destination.
      const source_type = 'refund_and_dispute_prefunding'
      return post('/v1/payouts', { amount: 350_00, currency: 'usd', source_type }, key)
    },
    { 'prefunding usd': -350_00 },
    { in: 'payouts', times: 1 },
  ],
]

test.each(moves)(
  'money moved %s shows in every balance and in the activity, once',
  async (_, send, changes, listed) => {
    const person = await signIn()
    const accounts = {
      operating: await person.accountId('Operating account'),
      taxes: await person.accountId('Taxes'),
    }
    // Counts entries on a single page of up to 500. A list already that long would hide a new
    // entry, so the seeded history has to stay shorter.
    const countMoves = async () => {
      if (listed.in === 'payouts')
        return (await person.get<{ data: [] }>('/v1/payouts?limit=500')).data.length
      const document = 'query { list: v2SearchFlows(limit: 500, context: $v2Context) { data { id } } }'
      return (await person.ask<{ list: { data: [] } }>(document)).data.list.data.length
    }
    const [before, countBefore] = [await person.readBalances(), await countMoves()]
    const first = await send(person, accounts, 'key')
    // The same key again must bring the same answer. Balances and list are read only after this
    // second request, so a move carried out twice would show up as a doubled change.
    expect(await send(person, accounts, 'key')).toEqual(first)
    const after = await person.readBalances()
    // Goes through the old names and the expected ones together, so a balance that first appears
    // with the move is checked too, from 0. The name is part of the compared pair so that a
    // failure tells which balance is wrong.
    for (const name of new Set([...Object.keys(before), ...Object.keys(changes)])) {
      expect([name, after[name] ?? 0]).toEqual([name, (before[name] ?? 0) + (changes[name] ?? 0)])
    }
    expect(await countMoves()).toBe(countBefore + listed.times)
  },
)

test('a transfer to the bank needs a step-up from 1,000.00, and more than the balance is refused', async () => {
  const { ask, accountId, readBalances } = await signIn()
  const operating = await accountId('Operating account')
  const before = await readBalances()
  // Undefined when the transfer goes through, so an unexpected success fails the comparison as
  // well.
  const codeOf = async (to: string, amount: number) =>
    (await ask(transfer(operating, to, amount))).errors?.[0]?.extensions.error.code
  // Exactly at the limit. The move of 999_99 to the bank in the table above is its counterpart,
  // one cent lower and without a challenge.
  expect(await codeOf(bank, 1000_00)).toBe('auth_challenge_required')
  // One cent more than the account holds. It goes to another account of the business rather than
  // to the bank, so the step-up for bank transfers does not answer first.
  expect(await codeOf(await accountId('Taxes'), before['Operating account usd']! + 1)).toBe(
    'balance_insufficient',
  )
  expect(await readBalances()).toEqual(before)
})

// Each row types just one of the two amounts, and the test works out the other from the quote. The
// number picks the business: the first converts within its operating account, the second within
// its payments balance.
test.each<[string, number, string, string, { from_amount?: number; destination_amount?: number }]>([
  ['the bakery’s account, typing what leaves', 0, 'usd', 'eur', { from_amount: 123_45 }],
  ['the bakery’s account, typing what arrives', 0, 'eur', 'usd', { destination_amount: 77_77 }],
  ['the catering business, typing what leaves', 1, 'gbp', 'eur', { from_amount: 99_99 }],
  ['the catering business, typing what arrives', 1, 'gbp', 'eur', { destination_amount: 1_000_01 }],
])('a conversion in %s takes the total and gives what was shown', async (_, index, from, to, typed) => {
  const { post, ask, accountId, readBalances } = await signIn('owner', index)
  // Left undefined for the second business, in which case post drops the field from the request.
  const financial_account = index === 0 ? await accountId('Operating account') : undefined
  const balance = financial_account ? 'Operating account' : 'payments'
  const quote = await post<Quote>('/v1/tillbook_currency_conversion_fx_quotes', {
    from_currency: from,
    to_currency: to,
  })
  // As the app works them out before the request.
  const sent = typed.from_amount ?? Math.round(typed.destination_amount! * (1 / quote.base_rate))
  // The typed amount is kept as it is and only the other is rounded. At a rate of 0.8, typing 1000
  // to arrive gives 1000 × 1.25 = 1250 to send; typing 1000 to send gives 800 to arrive.
  const received = typed.destination_amount ?? Math.round(sent * quote.base_rate)
  const feature = 'BALANCE_CURRENCY_CONVERSION'
  const { data } = await ask<{
    estimate: { product_feature_fees: { fee: Money; taxes: { tax_amount: string }[] }[] }
  }>(
    `query { estimate: v2EstimateFees(amount: {value: ${sent}, currency: "${from}"}, country: "DE", product_features: ["${feature}"], context: $v2Context) { product_feature_fees { fee { value } taxes { tax_amount } } } }`,
  )
  const { fee, taxes } = data.estimate.product_feature_fees[0]!
  // The fee is in minor units, but the tax is a decimal text in major units, hence the factor of
  // 100. Rounding is needed because '0.57' times 100 comes out just below 57. No tax entry counts
  // as 0.
  const total = sent + fee.value + Math.round(Number(taxes[0]?.tax_amount ?? 0) * 100)

  const before = await readBalances()
  const input = {
    source_currency: from,
    destination_currency: to,
    fx_quote: quote.id,
    financial_account,
    ...typed,
  }
  const made = await post<Conversion>('/v1/tillbook_currency_conversions', input, 'key')
  expect(made).toMatchObject({ source_amount: sent, destination_amount: received })
  // Repeated with the same key before the balances are read, so the total may have been taken only
  // once.
  expect(await post('/v1/tillbook_currency_conversions', input, 'key')).toEqual(made)
  // Balances not named here must be unchanged. The target currency may be new to the balance and
  // then starts from 0, while the source has to exist already.
  expect(await readBalances()).toEqual({
    ...before,
    [`${balance} ${from}`]: before[`${balance} ${from}`]! - total,
    [`${balance} ${to}`]: (before[`${balance} ${to}`] ?? 0) + received,
  })
})

test('a conversion of the whole balance leaves no room for the fee, and one without a valid quote is refused', async () => {
  const { post, readBalances } = await signIn('owner', 1)
  const before = await readBalances()
  // Asks for everything the balance holds, so any fee on top goes beyond it.
  const pair = { source_currency: 'gbp', destination_currency: 'eur', from_amount: before['payments gbp'] }
  const quote = await post<Quote>('/v1/tillbook_currency_conversion_fx_quotes', {
    from_currency: 'gbp',
    to_currency: 'eur',
  })
  // No key is passed, so each attempt is a new request and not a repeat of the one before.
  const codeOf = async (fx_quote: string) =>
    (await post('/v1/tillbook_currency_conversions', { ...pair, fx_quote })).error?.code
  expect(await codeOf(quote.id)).toBe('currency_conversion_insufficient_balance')
  expect(await codeOf('fxq_unknown')).toBe('currency_conversion_invalid_fx_quote_expired')
  // Neither refusal may have taken money, not even a fee.
  expect(await readBalances()).toEqual(before)
})
