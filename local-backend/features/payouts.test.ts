/*
 * Exercises payouts over HTTP against a test backend: booking, fees, refusals, listing and rights.
 * Each test signs in its own person through signIn, whose helpers carry that person's headers and
 * one chosen business. Balances are read before and after a payout and compared, so the tests do
 * not depend on the exact seeded amounts.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Funds = { amount: number; source_types: { card: number; bank_account: number } }
type Payout = {
  id: string
  amount: number
  status: string
  type: string
  automatic: boolean
  reconciliation_status: string
}
type Refusal = { error: { code: string } }

/** In test mode, whose month of history is quick to seed. */
async function signIn(as = 'owner', businessIndex = 0) {
  const person = await addPerson(as)
  // The account header picks the business that the helpers act for; an index beyond the person's
  // businesses throws here.
  const headers = {
    ...person.headers,
    'zorvak-livemode': 'false',
    'zorvak-account': person.businesses[businessIndex]!.id,
  }
  const get = async <Answer>(path: string) => (await (await request(path, { headers })).json()) as Answer
  return {
    get,
    readFunds: async () => {
      const balance = await get<{ available: Funds[]; instant_available: Funds[] }>('/v1/balance')
      return { standard: balance.available[0]!, instant: balance.instant_available[0]! }
    },
    payOut: async (input: Record<string, string | number>) => {
      // The default currency comes first so that the input can override it. Values become strings
      // because the body is form-encoded.
      const fields = Object.entries({ currency: 'usd', ...input }).map(([name, value]) => [
        name,
        String(value),
      ])
      const response = await request('/v1/payouts', {
        method: 'POST',
        headers,
        body: new URLSearchParams(fields),
      })
      // The HTTP status is not looked at, so a refusal comes back as an ordinary value; hence the
      // joined type, of which a given answer fills one side.
      return (await response.json()) as Payout & Refusal
    },
  }
}

test('an instant payout of everything offered takes its fee too, and leaves no debt', async () => {
  const { get, readFunds, payOut } = await signIn()
  const before = await readFunds()
  const amount = before.instant.source_types.card
  const { id } = await payOut({ amount, method: 'instant', destination: 'card_1Debit5556' })
  // The fee is charged on top of the amount: paying out 10000 costs 150 and lowers the balance by
  // 10150.
  const fee = Math.round(amount * 0.015)
  expect(await get(`/v1/payouts/${id}?expand[]=balance_transaction`)).toMatchObject({
    amount,
    card: { last4: '5556' },
    balance_transaction: { fee },
  })
  const { standard, instant } = await readFunds()
  expect(standard.amount).toBe(before.standard.amount - amount - fee)
  // Rounding can strand one unit. With funds of 34, paying 33 has a fee of 0 and takes 33, while
  // paying 34 has a fee of 1 and would take 35, so 33 is the most that fits and 1 is left.
  expect([0, 1]).toContain(standard.source_types.card)
  expect(await get('/v1/balance/summary')).toMatchObject({
    data: [{ available: standard.amount, available_instant: instant.amount }],
  })
  expect(await get('/v1/money_management/balance_summary')).toMatchObject({
    data: {
      payments_balance_summary: {
        by_currency: [
          { available: { amount: standard.amount }, available_instant: { amount: instant.amount } },
        ],
      },
    },
  })
})

test('a payout that breaks a rule is refused and moves nothing', async () => {
  const { readFunds, payOut } = await signIn()
  const before = await readFunds()
  // The first bank case is over the balance by a single unit. The second asks for the exact
  // balance, which is refused because the method is instant.
  const fromBank = before.standard.source_types.bank_account
  const refusals = [
    [{ amount: 0 }, 'amount_too_small'],
    [{ amount: fromBank + 1, source_type: 'bank_account' }, 'balance_insufficient'],
    [{ amount: fromBank, source_type: 'bank_account', method: 'instant' }, 'balance_insufficient'],
    [{ amount: 500, method: 'instant', destination: 'card_unknown' }, 'payouts_not_allowed'],
    [
      { amount: 500, method: 'instant', destination: 'card_1Debit5556', currency: 'eur' },
      'payouts_not_allowed',
    ],
  ] as const
  for (const [input, code] of refusals) expect(await payOut(input)).toMatchObject({ error: { code } })
  // One comparison after the loop covers all the refusals, since a booking by any of them would
  // shift the funds.
  expect(await readFunds()).toEqual(before)
})

test('the newest payouts are of every kind, and the transactions of an automatic one add up to it', async () => {
  const { get } = await signIn()
  const { data } = await get<{ data: Payout[] }>('/v1/payouts?limit=14')
  // Statuses, types and reconciliation states are flattened into one list, so this proves that
  // each value occurs somewhere, not which of them occur together.
  expect(
    data.flatMap(({ status, type, reconciliation_status }) => [status, type, reconciliation_status]),
  ).toEqual(
    expect.arrayContaining([
      'paid',
      'pending',
      'failed',
      'canceled',
      'card',
      'payout_method',
      'financial_account_balance',
      'in_progress',
    ]),
  )
  expect(data.some(({ amount }) => amount < 0)).toBe(true)

  const payout = data.find(({ reconciliation_status }) => reconciliation_status === 'completed')!
  const transactions = await get<{ data: { net: number; source: string }[] }>(
    `/v1/balance_transactions?payout=${payout.id}&limit=500`,
  )
  // The payout's own transaction is expected first, with the opposite sign; the rest are what it
  // paid out. A payout of 1000 could list -1000, 700 and 300. The limit must exceed their number,
  // or the sum falls short.
  const [own, ...paidOut] = transactions.data
  expect(own).toMatchObject({ source: payout.id, net: -payout.amount })
  expect(paidOut.reduce((sum, { net }) => sum + net, 0)).toBe(payout.amount)
})

test('the catering business cannot pay out instantly, and the new one has no payouts', async () => {
  const catering = await signIn('owner', 1)
  expect(await catering.get('/ajax/instant_payouts/merchant_data')).toMatchObject({
    error: { code: 'instant_payouts_not_enabled' },
  })
  expect(await catering.readFunds()).toMatchObject({ instant: { amount: 0 } })
  // In euros the least amount for a bank account is 100, so 500 passes.
  expect(await catering.payOut({ amount: 500, currency: 'eur' })).toMatchObject({ status: 'in_transit' })
  expect(await (await signIn('newcomer')).get('/v1/payouts')).toEqual({ data: [], has_more: false })
})

test('a user without the right to pay out is refused', async () => {
  const { payOut } = await signIn('cardHolder')
  // The right is checked before anything else in createPayout, so the amount and destination play
  // no part here.
  expect(await payOut({ amount: 100 })).toMatchObject({ error: { code: 'forbidden' } })
})
