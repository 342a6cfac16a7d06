import { switchBusiness } from './settingsSteps'
import { chooseAccount, enterTransfer, openTransfer, transferCard } from './transferSteps'
import { control, looks, signIn, startWalk, type Walk, webPage } from './walk'

let walk: Walk
let expected: Record<string, number>
afterEach(() => walk.close())

const button = (name: string | RegExp) =>
  walk.page.getByRole('button', { name }).locator('visible=true').last()
const press = (name: string | RegExp) => button(name).click()
const read = (text: string | RegExp) => walk.page.getByText(text).locator('visible=true').first().waitFor()
const arriveAt = (path: RegExp) => walk.page.waitForURL(({ pathname }) => path.test(pathname))
const amount = () => walk.page.getByTestId('amount-input-pos').first()

const dollars = (cents: number) =>
  new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' }).format(cents / 100)

/** In cents, the first balance below this heading of the balances tab. */
async function readBalance(heading: string): Promise<number> {
  const title = walk.page.getByRole('heading', { name: heading, exact: true })
  const row = title.locator('xpath=following::*[@role="button" or self::button][1]')
  const [, balance = ''] = /\$([\d,]+\.\d\d)/.exec((await row.textContent()) ?? '') ?? []
  return Math.round(Number(balance.replace(',', '')) * 100)
}

/** After a transfer was closed. Waits for the expected balances, as the refresh may still run. */
async function readBalances(expected: Record<string, number>): Promise<Record<string, number>> {
  await arriveAt(/balances$/)
  for (const cents of Object.values(expected)) await read(dollars(cents))
  const balances: Record<string, number> = {}
  for (const heading of Object.keys(expected)) balances[heading] = await readBalance(heading)
  return balances
}

test.each(looks)('in the $look look, a transfer is entered, and kept until a reload', async (look) => {
  walk = await startWalk({ colorScheme: look.colorScheme })
  await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: look.isNew } })
  await openTransfer(walk.page)
  await transferCard(walk.page, 'From').filter({ hasText: 'Operating account' }).waitFor()
  await chooseAccount(walk.page, 'To', 'Bank accounts')
  await amount().fill('9999999.00')
  await read("Amount can't be higher than your available balance.")
  await amount().fill('12.00')
  await walk.page.getByLabel('Internal note').fill('Rent')
  await press('Continue')
  await arriveAt(/review$/)

  await walk.page.goBack()
  await transferCard(walk.page, 'To').filter({ hasText: 'Hudson' }).waitFor()
  expect(await amount().inputValue()).toBe('12.00')
  await press('Continue')
  await arriveAt(/review$/)
  await walk.page.reload()
  await arriveAt(/input$/)
  expect(await amount().inputValue()).toBe('0.00')
})

test('a business without accounts can convert its payments balance', async () => {
  walk = await startWalk()
  const { businesses } = await signIn(walk)
  await switchBusiness(walk, businesses[1]!.name)
  await openTransfer(walk.page, 'Convert')
  await transferCard(walk.page, 'From').filter({ hasText: 'EUR • €' }).waitFor()
  expect(await transferCard(walk.page, 'To').textContent()).toMatch(/GBP • £/)
  await press('Close')
  await arriveAt(/balances$/)
})

test.each(looks)(
  'in the $look look, money moves between accounts as reviewed, and their balances follow',
  async (look) => {
    walk = await startWalk({ colorScheme: look.colorScheme })
    const { page } = walk
    await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: look.isNew } })
    await page.goto(`${walk.address}/balances`)
    await read('Operating account')
    const operating = await readBalance('Operating account')

    await enterTransfer(page, { to: 'Summer market stall', amount: '25.00', note: 'Change for the till' })
    for (const text of ['$25.00', 'Operating account', 'Summer market stall', 'Change for the till']) {
      await read(text)
    }
    await press('Confirm')
    await read('$25.00 is now available in Summer market stall')
    await page.goBack()
    expected = { 'Operating account': operating - 25_00, 'Summer market stall': 25_00 }
    expect(await readBalances(expected)).toEqual(expected)
  },
)

test('money moves between the payments balance and an account, both ways', async () => {
  walk = await startWalk()
  const { page } = walk
  await signIn(walk)
  await page.goto(`${walk.address}/balances`)
  await read('Operating account')
  const [payments, operating] = [await readBalance('Payments'), await readBalance('Operating account')]

  await enterTransfer(page, { from: 'Payments balance', to: 'Summer market stall', amount: '30.00' })
  await press('Confirm')
  await read('$30.00 is now available in your financial account')
  await press('Done')
  expected = { Payments: payments - 30_00, 'Summer market stall': 30_00 }
  expect(await readBalances(expected)).toEqual(expected)

  await enterTransfer(page, { to: 'Payments balance', amount: '10.00' })
  await press('Confirm')
  await read('$10.00 is now available in your payments balance')
  await press('Done')
  expected = { Payments: payments - 20_00, 'Operating account': operating - 10_00 }
  expect(await readBalances(expected)).toEqual(expected)
})

test('a large transfer to the bank needs a step-up, and a refused one moves nothing', async () => {
  walk = await startWalk()
  const { page } = walk
  await signIn(walk)
  await page.goto(`${walk.address}/balances`)
  await read('Operating account')
  const operating = await readBalance('Operating account')

  await control(walk, 'fault', {
    match: 'CreateOutboundTransferMutation',
    status: 400,
    error: { code: 'balance_insufficient', message: 'The balance is too low.' },
  })
  await enterTransfer(page, { to: 'Bank accounts', amount: '1000.00' })
  await press('Confirm')
  await read('Transfer failed')
  await press('Close')
  expected = { 'Operating account': operating }
  expect(await readBalances(expected)).toEqual(expected)

  await enterTransfer(page, { to: 'Bank accounts', amount: '1000.00' })
  await press('Confirm')
  await webPage(page).getByText('Not now').click()
  await webPage(page).getByText('Not now').waitFor({ state: 'detached' })
  await press('Confirm')
  await webPage(page).getByRole('button', { name: 'Confirm' }).click()
  await read(/^\$1,000\.00 is on the way to Hudson/)
  await read(/^We estimate that this transfer will arrive by/)
  await press('Done')
  expected = { 'Operating account': operating - 1000_00 }
  expect(await readBalances(expected)).toEqual(expected)
})

test('a business with manual payouts pays out its payments balance', async () => {
  walk = await startWalk()
  const { page } = walk
  await signIn(walk, 'marketOwner')
  await page.goto(`${walk.address}/balances`)
  await read('Payments')
  const payments = await readBalance('Payments')
  await enterTransfer(page, { from: 'Payments balance', to: 'Bank accounts', amount: '40.00' })
  await press('Confirm')
  await read(/^\$40\.00 is on the way to/)
  await press('Done')
  expected = { Payments: payments - 40_00 }
  expect(await readBalances(expected)).toEqual(expected)
})
