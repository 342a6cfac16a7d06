import { switchBusiness } from './settingsSteps'
import { looks, signIn, startWalk, type Walk } from './walk'

let walk: Walk
afterEach(() => walk.close())

const button = (name: string | RegExp) =>
  walk.page.getByRole('button', { name }).locator('visible=true').last()
const press = (name: string | RegExp) => button(name).click()
const read = (text: string | RegExp) => walk.page.getByText(text).locator('visible=true').first().waitFor()
const arriveAt = (path: RegExp) => walk.page.waitForURL(({ pathname }) => path.test(pathname))
const amount = () => walk.page.getByTestId('amount-input-pos').first()

/** From the balances tab. */
async function open(action: 'Transfer' | 'Convert') {
  await walk.page
    .getByRole('tab', { name: /^(Balances|Holdra)$/ })
    .first()
    .click()
  await press(new RegExp(`^${action}$`))
  await arriveAt(/transferFlow\/input$/)
}

const card = (name: 'From' | 'To') =>
  walk.page.getByTestId(`transfer-${name.toLowerCase()}`).locator('visible=true').getByRole('button')
const readCard = (name: 'From' | 'To', text: string) => card(name).filter({ hasText: text }).waitFor()

/** Chooses the account with this text from the list of the card. */
async function choose(name: 'From' | 'To', account: string | RegExp) {
  await card(name).click()
  const sheet = walk.page.getByRole('dialog', { name })
  await sheet.getByRole('button', { name: account }).click()
  await sheet.waitFor({ state: 'detached' })
}

test.each(looks)('in the $look look, a transfer is entered, and kept until a reload', async (look) => {
  walk = await startWalk({ colorScheme: look.colorScheme })
  await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: look.isNew } })
  await open('Transfer')
  await readCard('From', 'Operating account')
  await choose('To', /Hudson/)
  await amount().fill('9999999.00')
  await read("Amount can't be higher than your available balance.")
  await amount().fill('12.00')
  await walk.page.getByLabel('Internal note').fill('Rent')
  await press('Continue')
  await arriveAt(/review$/)

  await walk.page.goBack()
  await readCard('To', 'Hudson')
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
  await open('Convert')
  await readCard('From', 'EUR • €')
  expect(await card('To').textContent()).toMatch(/GBP • £/)
  await press('Close')
  await arriveAt(/balances$/)
})
