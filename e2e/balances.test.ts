import { type Person, signIn, startWalk, type Walk } from './walk'

type Summary = { data: { total_aggregated_available: number; payments_balance_summary: Balance } }
type Balance = { aggregated_available: number; aggregated_pending: number }

let walk: Walk
afterEach(() => walk.close())

const dollars = (cents: number) =>
  (cents / 100).toLocaleString('en-US', { style: 'currency', currency: 'USD' })

const openBalances = () =>
  walk.page
    .getByRole('tab', { name: /^(Balances|Holdra)$/ })
    .first()
    .click()
const find = (text: string) => walk.page.getByText(text, { exact: true }).locator('visible=true')
const read = (text: string) => find(text).first().waitFor()

/** Fetches the balances directly from the backend. */
async function readBooks({ session }: Person): Promise<Summary['data']> {
  const headers = { authorization: `Bearer ${session.key}` }
  const answer = await fetch(`${walk.address}/v1/money_management/balance_summary`, { headers })
  return ((await answer.json()) as Summary).data
}

test.each([
  ['classic', false],
  ['2026', true],
])('in the %s look, the tab shows the backend’s balance for each account', async (_look, isNew) => {
  walk = await startWalk()
  const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
  const { total_aggregated_available: total, payments_balance_summary: payments } = await readBooks(person)
  await openBalances()
  await read(dollars(total))
  await read(dollars(payments.aggregated_available))
  await read(`${dollars(payments.aggregated_pending)} on the way`)
  for (const place of ['Operating account', 'Taxes', 'Rainy days', 'USD Coin']) await read(place)
  await read('3.2% a year')
  await read('Holdra')
  expect(await find('Vault').count()).toBe(0)
})

test('flags add accounts and group stablecoins; a revoked permission hides the interest rate', async () => {
  walk = await startWalk({ colorScheme: 'dark' })
  await signIn(walk, 'owner', {
    flags: { mmc_enable_crypto_investment_vaults: true, enable_stablecoin_currency_bucketing_in_ui: true },
    rights: { Query_v2GetProgramDetails: false },
  })
  await openBalances()
  for (const text of ['Vault', '4.5% a year', 'USD stablecoin', 'Rainy days']) await read(text)
  expect(await find('3.2% a year').count()).toBe(0)
})

test('after a failed request, one retry button reloads the total and the accounts', async () => {
  walk = await startWalk()
  const { page, address } = walk
  await signIn(walk)
  const fault = { match: '/v1/money_management/balance_summary', status: 500, times: 1000 }
  await fetch(`${address}/_control/fault`, { method: 'POST', body: JSON.stringify(fault) })
  await openBalances()
  await read('Your balances could not be loaded.')
  expect(await find('Total balance').count()).toBe(0)
  await fetch(`${address}/_control/fault`, { method: 'DELETE' })
  await page.getByRole('button', { name: 'Try again' }).click()
  await read('Operating account')
  await read('Total balance')
})

test('returning to the tab shows the balance after a refund', async () => {
  walk = await startWalk()
  const person = await signIn(walk)
  const ask = async <Answer>(path: string, body?: URLSearchParams): Promise<Answer> => {
    const headers = { authorization: `Bearer ${person.session.key}` }
    return (await (
      await fetch(walk.address + path, { method: body ? 'POST' : 'GET', headers, body })
    ).json()) as Answer
  }
  const { total_aggregated_available: before } = await readBooks(person)
  await openBalances()
  await read(dollars(before))
  await walk.page.getByRole('tab', { name: 'Home' }).first().click()

  // An old payment, so its funds are no longer pending.
  const paid = '/ajax/payment_intents_with_legacy_charges?limit=100&status[]=successful'
  const { data } = await ask<{ data: { id: string }[] }>(paid)
  const intent = await ask<{ latest_charge: string }>(`/v1/payment_intents/${data.at(-1)?.id}`)
  await ask('/v1/refunds', new URLSearchParams({ charge: intent.latest_charge }))
  const { total_aggregated_available: after } = await readBooks(person)
  expect(after).toBeLessThan(before)
  // Advances the clock: a quick return to the tab does not refetch.
  await walk.page.evaluate(() => {
    const now = Date.now
    Date.now = () => now() + 10_000
  })
  await openBalances()
  await read(dollars(after))
})
