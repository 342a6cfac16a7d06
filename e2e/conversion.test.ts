/*
 * Converts money between currencies and checks that the balances move by exactly what the review
 * promised. The helpers read amounts off the screen in cents: readBalances gives the pair before,
 * convert confirms the review and compares the pair after. The module's walk is set at the start
 * of each test and used by every helper, so none of them works before that. The last test instead
 * follows an expired rate and a refusal, and expects the dollars to stay as they were.
 */
import { readDollars } from './sendMoneySteps'
import { switchBusiness } from './settingsSteps'
import { chooseAccount, openBalances, openTransfer } from './transferSteps'
import { armFault, control, lastButton, signIn, startWalk, text, type Walk } from './walk'

let walk: Walk
afterEach(() => walk.close())

const read = (words: string) => text(walk.page, words).first().waitFor()
const press = (name: string) => lastButton(walk.page, name).click()
/**
 * Side 0 is what is paid and side 1 what is received. Hidden fields are left out, or they would
 * shift the numbering.
 */
const amount = (side: 0 | 1) => walk.page.getByTestId('amount-input-pos').locator('visible=true').nth(side)

const currencies = { $: 'USD', '€': 'EUR', '£': 'GBP' }
type Symbol = keyof typeof currencies
const format = (cents: number, symbol: Symbol) =>
  (cents / 100).toLocaleString('en-US', { style: 'currency', currency: currencies[symbol] })

/** In cents, the first amount in this currency below a text. */
async function readAmount(below: string, symbol: Symbol): Promise<number> {
  const label = text(walk.page, below).last()
  // Takes the nearest element after the label, in document order, whose text begins with the
  // symbol. The label itself need not contain the amount.
  const figure = label.locator(`xpath=following::*[starts-with(text(), "${symbol}")][1]`)
  // Drops the symbol and the thousands separators, so "$1,234.50" becomes 123450. Rounding is
  // needed because 19.99 * 100 gives 1998.9999999999998.
  return Math.round(Number((await figure.textContent())?.replace(/[^\d.]/g, '')) * 100)
}

async function readBalances(heading: string, symbols: readonly [Symbol, Symbol]) {
  await openBalances(walk.page)
  return [await readAmount(heading, symbols[0]), await readAmount(heading, symbols[1])] as const
}

/** Confirms the review, and expects the balances to change by exactly what it said. */
async function convert(heading: string, [from, to]: readonly [Symbol, Symbol], before: readonly number[]) {
  await press('Continue')
  await read('You will receive')
  // Both figures have to be read before confirming, while the review still shows them.
  const total = await readAmount('Total amount', from)
  const received = await readAmount('You will receive', to)
  await press('Confirm')
  await walk.page.getByText(/^Converted /).waitFor()
  await press('Done')
  // The total includes the fee: from $1,000.00, a total of $100.50 leaves $899.50. The other side
  // grows by what is received, in its own currency.
  const after = [before[0]! - total, before[1]! + received]
  // Waits until both new balances are on screen, as the comparison below reads them once and does
  // not try again.
  await read(format(after[0]!, from))
  await read(format(after[1]!, to))
  expect(await readBalances(heading, [from, to])).toEqual(after)
  return { total, received }
}

test('an account’s dollars become euros', async () => {
  walk = await startWalk({ colorScheme: 'dark' })
  await signIn(walk)
  const before = await readBalances('Operating account', ['$', '€'])
  await openTransfer(walk.page)
  await chooseAccount(walk.page, 'To', 'Operating account')
  await amount(0).fill('100.00')
  // 100.00 to convert and a fee of 0.50 make a total of 100_50 cents.
  expect(await convert('Operating account', ['$', '€'], before)).toMatchObject({ total: 100_50 })
})

test('a business without accounts converts its payments balance, and types what it will receive', async () => {
  walk = await startWalk()
  const { businesses } = await signIn(walk)
  await switchBusiness(walk, businesses[1]!.name)
  const before = await readBalances('Euro', ['€', '£'])
  await openTransfer(walk.page, 'Convert')
  await read('Fees and FX')
  // Here the receiving side is typed and the paying side follows from it, so the limit is reported
  // in euros although pounds were entered.
  await amount(1).fill('99999.00')
  await walk.page.getByText(/^Amount can't be higher than €/).waitFor()
  await amount(1).fill('20.00')
  await read('Tax on fee')
  expect(await convert('Euro', ['€', '£'], before)).toMatchObject({ received: 20_00 })
})

test('a moved exchange rate leads to a new one, and a refusal moves nothing', async () => {
  walk = await startWalk()
  const person = await signIn(walk)
  const before = await readDollars(walk, person)
  await openTransfer(walk.page)
  await chooseAccount(walk.page, 'To', 'Operating account')
  await amount(0).fill('100.00')
  await press('Continue')
  await read('You will receive')
  const received = await readAmount('You will receive', '€')
  // The rate moves while the review is open, so the rate on screen no longer holds when it is
  // confirmed.
  await control(walk, 'exchange_rates', { email: person.email, factor: 1.05 })
  await press('Confirm')
  await read('Exchange rate expired')
  await press('Try again')
  await press('Continue')
  await read('You will receive')
  // A review that merely showed the old quote again would give the same amount and fail here.
  expect(await readAmount('You will receive', '€')).not.toBe(received)

  await armFault(walk, {
    match: '/v1/tillbook_currency_conversions',
    status: 400,
    error: { code: 'currency_conversion_volume_limit', message: 'The daily limit is reached.' },
  })
  await press('Confirm')
  await read('Limit reached')
  // Covers both failed attempts, the expired one and the refused one: neither may have taken any
  // dollars.
  expect(await readDollars(walk, person)).toBe(before)
})
