import type { Page } from 'playwright-core'
import { startSending } from './sendMoneySteps'
import { control, type Look, looks, signIn, startWalk, type Walk } from './walk'

let walk: Walk
afterEach(() => walk.close())

async function start({ colorScheme, isNew }: Look = looks[0]) {
  walk = await startWalk({ colorScheme })
  const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
  return { page: walk.page, person }
}

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last()

test.each(looks)(
  'in the $look look, closing half-way asks, and a reload starts at the list',
  async (look) => {
    const { page } = await start(look)
    await startSending(page, 'Pier Properties')
    await button(page, 'Close').click()
    await page.getByText('Continue sending').click()
    expect(new URL(page.url()).pathname).toBe('/sendMoneyFlow/payoutDetails')

    await page.reload()
    await page.waitForURL('**/sendMoneyFlow/selectRecipient')
    await button(page, /^Pier Properties/).click()
    await page.waitForURL('**/sendMoneyFlow/payoutDetails')
    await button(page, 'Close').click()
    await page.getByText('Discard', { exact: true }).click()
    await page.waitForURL('**/balances')
  },
)

test('a failed search says so, keeps what was typed, and finds the recipient the next time', async () => {
  const { page } = await start()
  await page.goto(`${walk.address}/sendMoneyFlow/selectRecipient`)
  await button(page, /^Stone Creek Mill/).waitFor()
  await control(walk, 'fault', { match: 'SearchRecipientsInternalLazyQuery', status: 500 })
  const field = page.getByLabel('Search recipients')
  await field.fill('hudson')
  await page.getByText('Search failed. Please try again.').waitFor()
  expect(await page.getByText('No recipients found for this search.').count()).toBe(0)
  expect(await field.inputValue()).toBe('hudson')

  await field.fill('hudson linen')
  await button(page, /^Hudson Linen Service/).waitFor()
  await field.fill('andes')
  await button(page, /^Andes Quinoa/).click()
  await page.getByText(/^This recipient doesn't have a supported destination/).waitFor()
  expect(new URL(page.url()).pathname).toBe('/sendMoneyFlow/selectRecipient')
})
