/*
 * Checks the transaction reports through the REST route, and the transactions beneath them
 * directly against the ledger's balances. The route tests share one signed-in owner, and `run`
 * turns the column and row arrays into records that can be compared by name. Expected results are
 * mostly derived from an unfiltered run, so the tests depend on the seeded data having at least
 * one row for each filter case. The last test builds a scenario of its own and needs no request.
 */
import { currentTime, day } from '../calendar'
import { balanceOf } from '../ledger/balances'
import { transactionsOf } from '../reports/transactions'
import { createScenario } from '../seed/scenario'
import { createTestBackend } from '../testing'

type Report = {
  columns: { name: string }[]
  rows: (string | null)[][]
  total_rows_count: number
  results_metadata: Record<'next_search_after' | 'previous_search_after', unknown[]>
}

const backend = createTestBackend()
const listView = 'v2.money_management.transactions.list_view'
let owner: Awaited<ReturnType<typeof backend.addPerson>>

beforeAll(async () => {
  owner = await backend.addPerson()
})

async function run(parameters: Record<string, string> = {}, report_type = listView) {
  // Puts the first word of each name in brackets under `parameters`: "statuses[]" becomes
  // "parameters[statuses][]" and "created[lte]" becomes "parameters[created][lte]". The limit of
  // 1000 is meant to hold the whole list, and a caller's own limit replaces it.
  const named = Object.entries({ limit: '1000', ...parameters }).map(([name, value]) => [
    name.replace(/^\w+/, 'parameters[$&]'),
    value,
  ])
  const report = await owner.get<Report>('/v1/reporting/execute_data_story', {
    report_type,
    ...Object.fromEntries(named),
  })
  const records = report.rows.map((row) =>
    Object.fromEntries(report.columns.map(({ name }, index) => [name, row[index]])),
  )
  return { ...report, records }
}

/**
 * Takes the cursor from a response and spells it as the two query parameters that ask for the page
 * beside it.
 */
const after = ([value, id]: unknown[]) => ({
  'search_after[0]': String(value),
  'search_after[1]': String(id),
})

test('pages hold every transaction once, newest first, forward and backward', async () => {
  const { rows, records } = await run()
  const times = records.map(({ posted_at, created }) => Number(posted_at ?? created))
  expect(times).toEqual([...times].sort((one, other) => other - one))
  expect(new Set(records.map(({ id }) => id)).size).toBe(rows.length)

  const first = await run({ limit: '25' })
  // This run has the limit of 1000 again, so it takes everything after the first 25 rows. Joined,
  // the two must equal the full list, which shows a skipped or repeated row at the border.
  const rest = await run(after(first.results_metadata.next_search_after))
  expect([...first.rows, ...rest.rows]).toEqual(rows)
  expect(rest).toMatchObject({ total_rows_count: rows.length, results_metadata: { next_search_after: [] } })
  const back = await run({
    ...after(rest.results_metadata.previous_search_after),
    pagination_direction: 'backward',
  })
  expect(back).toMatchObject({ rows: first.rows, results_metadata: { previous_search_after: [] } })
})

test('each filter narrows the list', async () => {
  const { records } = await run()
  const since = currentTime() - 20 * day
  const euros = records.find(({ currency }) => currency === 'CURRENCY_EUR')
  // Each predicate restates its filter over the unfiltered records. An unposted transaction has a
  // null `posted_at`, which `Number` turns into 0, so it falls outside the range as it does in the
  // report.
  const cases: [Record<string, string>, (record: (typeof records)[number]) => boolean][] = [
    [{ 'statuses[]': 'void' }, ({ status }) => status === 'void' || status === 'failed'],
    [{ 'categories[]': 'zorvak_fee' }, ({ flow_type }) => flow_type === 'fee_transaction'],
    [{ 'created[lte]': String(since) }, ({ created }) => Number(created) <= since],
    [{ 'posted_at[gte]': String(since) }, ({ posted_at }) => Number(posted_at) >= since],
    [
      { 'financial_account_currency_pairs[]': `${euros?.['financial_account_id']}:eur` },
      ({ currency }) => currency === 'CURRENCY_EUR',
    ],
  ]
  for (const [filter, isWanted] of cases) {
    const wanted = records.filter(isWanted)
    // Without this, a filter that matches nothing would pass by comparing two empty lists.
    expect(wanted).not.toHaveLength(0)
    expect((await run(filter)).records).toEqual(wanted)
  }
})

test('both reports give the same amounts in major units, a stablecoin with six digits', async () => {
  const amounts = async (type: string) =>
    (await run({ 'currencies[]': 'usdc' }, type)).records.map(({ amount }) => amount)
  expect(await amounts(listView)).toContain('3700')
  expect(await amounts('unified_balance_transactions')).toEqual(await amounts(listView))
  expect(await owner.get('/v1/reporting/execute_data_story', { report_type: 'other' })).toMatchObject({
    error: { code: 'resource_missing' },
  })
})

test("an account's pending and posted transactions add up to its balance", () => {
  const ledger = createScenario('Sums').owner.memberships[0]!.business.ledger(true)
  const now = currentTime()
  // Void and failed transactions are left out because they moved no money.
  const counted = transactionsOf(ledger, now, true).filter(
    ({ status }) => status === 'pending' || status === 'posted',
  )
  for (const { id, kind, currencies } of ledger.financialAccounts) {
    for (const currency of currencies) {
      // The payments balance is looked up by kind alone, other accounts by their id as well.
      const side = kind === 'payments' ? { kind } : ({ kind: 'financial_account', id } as const)
      const { available, incoming } = balanceOf(ledger, side, currency, now)
      const own = counted.filter((one) => one.accountId === id && one.currency === currency)
      // Posted 100, pending -30 and pending +20 add up to 90: the debit has already lowered the
      // available balance to 70, and the credit waits in `incoming` as 20.
      expect(own.reduce((sum, { amount }) => sum + amount, 0)).toBe(available + incoming)
    }
  }
})
