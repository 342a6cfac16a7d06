/*
 * Exercises outbound payments end to end through the GraphQL endpoint, and through the pages where
 * a step-up or a recipient's details are needed. Signing in returns helpers bound to one person
 * and one business, and the tests build on those. Checks on money compare balances read before and
 * after an action, so the tests don't depend on the seeded totals. Where a payment's fees matter,
 * they come from the estimate query or are part of the expected sum.
 */
import { createTestBackend } from '../testing'

/**
 * One backend serves all tests here; each test signs in for itself to get its person.
 */
const { request, addPerson, getAddresses } = createTestBackend()

/**
 * Values are in minor units, written with the separator before the cents: 125_37 is 125.37
 * dollars.
 */
type Money = { value: number; currency: string }
type Refusal = { extensions: { error: { code: string; message: string } } }

/** In test mode, whose month of history is quick to seed. */
async function signIn(as = 'owner') {
  const person = await addPerson(as)
  const [business] = person.businesses

  // Sends one document in the context of the person's business. A key becomes the idempotency
  // header, and an inside value is appended to the context id, as in "business/acct_StoneMill";
  // without it, filter(Boolean) leaves the business id alone.
  async function ask<Data>(document: string, variables: object = {}, { key, inside }: Options = {}) {
    const response = await request('/graphql', {
      method: 'POST',
      headers: { ...person.headers, ...(key && { 'idempotency-key': key }) },
      body: JSON.stringify({
        query: document,
        variables: {
          ...variables,
          v2Context: { id: [business?.id, inside].filter(Boolean).join('/'), liveMode: 'FORCE_TEST' },
        },
      }),
    })
    const { data, errors, error } = (await response.json()) as {
      data: Data
      errors?: Refusal[]
      error?: { code: string }
    }
    // Takes the code from the first GraphQL error or, failing that, from a top-level error in the
    // response, so tests check both kinds in the same way. It doesn't throw: a caller that expects
    // success has to look at the data.
    return { data, error: errors?.[0]?.extensions.error ?? error }
  }

  // Flattens each account's available balances into a map from currency to minor units, so 500
  // dollars becomes { usd: 50000 }. It queries again on every call, which is what makes
  // comparisons before and after an action meaningful.
  const readAccounts = async () => {
    const { data } = await ask<{
      list: { data: { id: string; type: string; display_name: string | null; balance: Balance }[] }
    }>(`query ($v2Context: ZorvakContextInput!) { list: v2ListFinancialAccounts(context: $v2Context) {
      data { id type display_name balance { available { value { value currency } } } } } }`)
    return data.list.data.map(({ balance, ...account }) => ({
      ...account,
      held: Object.fromEntries(balance.available.map(({ value }) => [value.currency, value.value])),
    }))
  }
  // Returns refusals as data beside the error. Without a key, two calls with the same input are
  // two separate requests to pay.
  const pay = (
    input: { from: object; to: object; amount: Money; delivery?: string; secret?: string },
    key?: string,
  ) =>
    ask<{ pay: { id: string; cancelable: boolean; status: string } | null }>(
      `mutation ($from: V2OutboundPaymentsFromRequestInput!, $to: V2OutboundPaymentsToRequestInput!,
        $amount: V2AmountInput!, $delivery: V2OutboundPaymentsBankAccountDelivery, $secret: String,
        $v2Context: ZorvakContextInput!) {
        pay: v2CreateOutboundPayment(from: $from, to: $to, amount: $amount, challenge_secret: $secret,
          delivery_options: { bank_account: $delivery }, context: $v2Context) { id cancelable status } }`,
      input,
      { key },
    )
  // Sums the fees of the given features. The destination country is repeated for each feature
  // because the backend looks attributes up by feature name; the business side is fixed to the US.
  const estimate = async (amount: Money, features: string[], destination = 'US') => {
    const { data } = await ask<{ fees: { product_feature_fees: { fee: Money }[] } }>(
      `query ($amount: V2AmountInput!, $features: [String!]!, $details: V2FeeReportingEstimateFeeProductFeaturesInput,
        $v2Context: ZorvakContextInput!) {
        fees: v2EstimateFees(amount: $amount, product_features: $features,
          product_features_with_attributes: $details, country: "US", context: $v2Context) {
          product_feature_fees { fee { value currency } } } }`,
      {
        amount,
        features,
        details: {
          product_features: features.map((name) => ({
            product_feature_name: name,
            product_feature_attributes: [{ key: 'destination_country', value: destination }],
          })),
        },
      },
    )
    return data.fees.product_feature_fees.reduce((sum, { fee }) => sum + fee.value, 0)
  }
  const cancel = (id: string) =>
    ask<{ cancel: { status: string } | null }>(
      `mutation ($id: ID!, $v2Context: ZorvakContextInput!) {
        cancel: v2CancelOutboundPayment(id: $id, context: $v2Context) { status } }`,
      { id },
    )
  return { person, ask, readAccounts, pay, estimate, cancel }
}

type Options = { key?: string; inside?: string }
type Balance = { available: { value: Money }[] }

const standard = 'VNEXT_OUTBOUND_PAYMENT'
/**
 * A wire and a payment abroad are priced as the standard feature plus extras, so their estimates
 * must list the standard feature too.
 */
const wire = [standard, `${standard}_DOMESTIC_WIRE`]
const abroad = [standard, `${standard}_CROSS_BORDER`, `${standard}_FX`]
const toMill = { recipient: 'acct_StoneMill', payout_method: 'usba_StoneMill_2' }

// For each case, the balance must fall by exactly the amount plus the estimated fees, then return
// to its starting value after canceling. This ties the estimate query to the fee that is really
// booked.
test('a payment takes its amount and the estimated fees, whichever side was typed; canceling gives all back', async () => {
  const { person, readAccounts, pay, estimate, cancel } = await signIn()
  const rates = await person.get<{ rates: { rate: number }[] }>('/ajax/get_v2_exchange_rates', {
    'source_currencies[]': 'usd',
    'destination_currencies[]': 'eur',
  })
  // With no rate, NaN spreads into the amount expected for the euro case, so that case fails
  // instead of passing on a made-up number.
  const rate = rates.rates[0]?.rate ?? NaN
  const toRhine = { recipient: 'acct_RhineOvens', currency: 'eur' }
  const usd = (value: number) => ({ value, currency: 'usd' })
  // The amount taken is in dollars even when euros are typed. At a rate of 0.9 euros per dollar,
  // 77.77 euros would take Math.round(7777 / 0.9) = 8641, or 86.41 dollars. The null account is
  // the one without a display name.
  const cases = [
    {
      account: 'Operating account',
      to: toMill,
      amount: usd(125_37),
      taken: 125_37,
      delivery: 'local',
      features: [standard],
    },
    {
      account: 'Operating account',
      to: toMill,
      amount: usd(100_00),
      taken: 100_00,
      delivery: 'wire',
      features: wire,
    },
    { account: null, to: toMill, amount: usd(20_00), taken: 20_00, delivery: 'local', features: [standard] },
    {
      account: 'Operating account',
      to: toRhine,
      amount: usd(90_11),
      taken: 90_11,
      delivery: 'local',
      features: abroad,
    },
    {
      account: 'Operating account',
      to: toRhine,
      amount: { value: 77_77, currency: 'eur' },
      taken: Math.round(77_77 / rate),
      delivery: 'local',
      features: abroad,
    },
  ]
  // Cases run one after another because each compares balances of accounts that other cases use
  // too.
  for (const { account, to, amount, taken, delivery, features } of cases) {
    const find = async () => (await readAccounts()).find(({ display_name }) => display_name === account)!
    const before = await find()
    // Compares by identity, so a case abroad must use the toRhine object itself; a copy would be
    // estimated as a payment within the US.
    const fees = await estimate(usd(taken), features, to === toRhine ? 'DE' : 'US')
    const from = { financial_account: before.id, currency: 'usd' }
    const { data } = await pay({ from, to, amount, delivery })
    expect(data.pay).toMatchObject({ cancelable: true, status: 'processing' })
    expect(fees).toBeGreaterThan(0)
    expect((await find()).held['usd']).toBe(before.held['usd']! - taken - fees)
    // The second round proves that canceling a canceled payment succeeds again and, with the
    // balance check after it, that the money is given back once.
    for (const _time of ['first', 'again']) {
      expect((await cancel(data.pay!.id)).data.cancel).toEqual({ status: 'canceled' })
    }
    expect((await find()).held).toEqual(before.held)
  }
})

// Covers the paths on which money must not move, then one on which it must move just once.
test('one key pays once, a large payment needs a step-up, and a refusal moves nothing', async () => {
  const { readAccounts, pay } = await signIn()
  const readOperating = async () =>
    (await readAccounts()).find(({ display_name }) => display_name === 'Operating account')!
  const { id, held } = await readOperating()
  const available = held['usd']!
  const from = { financial_account: id, currency: 'usd' }
  // The codes depend on the order of the backend's checks: destination, then funds, then step-up.
  // Paying out the full balance fails on funds because the fees come on top, and it never reaches
  // the step-up. Exactly 1,000.00 is the smallest amount that needs the step-up.
  const refusals = [
    [{ to: toMill, amount: available }, 'outbound_payment_insufficient_funds'],
    [{ to: toMill, amount: 1_000_00 }, 'auth_challenge_required'],
    [
      { to: { ...toMill, payout_method: 'usba_StoneMill' }, amount: 500 },
      'outbound_payment_invalid_to_destination',
    ],
    [{ to: { recipient: 'acct_TomasRivera' }, amount: 500 }, 'outbound_payment_invalid_to_destination'],
  ] as const
  for (const [{ to, amount }, code] of refusals) {
    const { error } = await pay({ from, to, amount: { value: amount, currency: 'usd' } })
    expect(error).toMatchObject({ code })
  }
  // Checked after all the refusals together: any of them that booked something would show here.
  expect((await readOperating()).held['usd']).toBe(available)

  const input = { from, to: toMill, amount: { value: 10_00, currency: 'usd' } }
  // Both requests are sent before either has answered, so the key has to hold for simultaneous
  // calls as well as for a later retry.
  const [first, second] = await Promise.all([pay(input, 'one'), pay(input, 'one')])
  expect(first.data.pay?.id).toBe(second.data.pay?.id)
  // The payment costs 10.00 plus 1.50 in fees. A second booking would have taken 23.00.
  expect((await readOperating()).held['usd']).toBe(available - 11_50)
})

// Shows that the context id decides whose data is read, and that being inside a recipient's
// account doesn't open the business's other queries.
test("inside a recipient's account only their payout methods are reached", async () => {
  const { ask } = await signIn()
  const list = `query ($v2Context: ZorvakContextInput!) {
    v2ListPayoutMethods(context: $v2Context) { data { id usage_status { payments } } } }`
  const ids = async (options?: Options) => {
    const { data } = await ask<{ v2ListPayoutMethods: { data: { id: string }[] } }>(list, {}, options)
    return data.v2ListPayoutMethods.data.map(({ id }) => id)
  }
  expect(await ids()).toEqual(['usba_1Hudson6789'])
  // The comparison includes the order, not just the set of ids.
  expect(await ids({ inside: 'acct_StoneMill' })).toEqual([
    'usba_StoneMill_2',
    'usba_StoneMill_3',
    'usba_StoneMill',
  ])
  // Asks for next_page alone, since the refusal is what matters and not the flows.
  const flows = `query ($v2Context: ZorvakContextInput!) { v2SearchFlows(context: $v2Context) { next_page } }`
  expect((await ask(flows, {}, { inside: 'acct_StoneMill' })).error).toMatchObject({ code: 'forbidden' })
})

// Follows a recipient from creation to the first payment; every step depends on the state left by
// the one before.
test('a new recipient is created after a step-up, and can be paid once their details are in', async () => {
  const { person, ask, readAccounts, pay } = await signIn()
  const { app, pages } = getAddresses()
  const create = (secret?: string) =>
    ask<{ create: { id: string } | null }>(
      `mutation ($secret: String, $v2Context: ZorvakContextInput!) {
        create: v2CreateAccount(email: "nia@example.test", legal_entity_data: { country: "US" },
          configuration: { recipient_data: { features: { bank_accounts: { local: { requested: true } } } } },
          challenge_secret: $secret, context: $v2Context) { id } }`,
      { secret },
    )
  expect((await create()).error).toMatchObject({ code: 'auth_challenge_required' })
  // Completes the step-up on the pages' own address, where the session is passed as a cookie. The
  // secret in the answer is what the repeated mutation must carry.
  const challenge = await fetch(`${pages}/acf_challenge`, {
    method: 'POST',
    headers: { cookie: `__Host-session=${person.session.id}` },
  })
  const { digest } = (await challenge.json()) as { digest: { secret: string } }
  const recipient = (await create(digest.secret)).data.create!.id

  const [account] = (await readAccounts()).filter(({ display_name }) => display_name === 'Operating account')
  const payThem = () =>
    pay({
      from: { financial_account: account!.id, currency: 'usd' },
      to: { recipient },
      amount: { value: 5_00, currency: 'usd' },
    })
  // The recipient exists by now but still lacks details, which is enough to refuse the payment.
  expect((await payThem()).error).toMatchObject({ code: 'outbound_payment_invalid_to_destination' })

  // Reading the form and saving it use the same address, with GET and POST.
  const form = `${pages}/embedded/account-onboarding/${recipient}`
  const headers = { ...person.headers, 'zorvak-livemode': 'false', origin: app }
  const { fields } = (await (await fetch(form, { headers })).json()) as { fields: [string, string][] }
  // Fields arrive as pairs with the name first. Filling whatever the form lists keeps the test
  // independent of its exact fields; one string of digits does for all of them.
  const answers = Object.fromEntries(fields.map(([name]) => [name, '123456789']))
  const save = (body: object) => fetch(form, { method: 'POST', headers, body: JSON.stringify(body) })
  // A single space must count as missing, so the form can't be completed with blanks.
  expect(await (await save({ ...answers, account_number: ' ' })).json()).toMatchObject({
    error: { message: 'Still missing: Account number.' },
  })
  expect((await save(answers)).ok).toBe(true)
  // The same call that was refused now succeeds. At 5.00 it stays below the step-up limit, so it
  // needs no secret.
  expect((await payThem()).data.pay).toMatchObject({ status: 'processing' })
})
