/*
 * Searches from the Search tab in both looks: by name, by invoice number, by category and with a
 * filter. `openSearch` starts the walk, sets the flag that chooses the look, and returns the
 * visible search field, which the tests fill again and again. The shared `walk` is assigned there
 * and closed after each test.
 */
import type { Page } from 'playwright-core'
import { switchBusiness } from './settingsSteps'
import { goBack, signIn, startWalk, type Walk } from './walk'

/**
 * Each look is paired with one color scheme, so two runs cover both looks and both schemes.
 */
const looks = [
  { look: 'classic', colorScheme: 'dark' },
  { look: '2026', colorScheme: 'light' },
] as const

let walk: Walk
afterEach(() => walk.close())

/**
 * Skips hidden elements with the same id and takes the last that remains.
 */
const byId = (page: Page, id: string) => page.getByTestId(id).locator('visible=true').last()
const byText = (page: Page, text: string | RegExp) => page.getByText(text).locator('visible=true').first()
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click()
const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).last().click()

async function openSearch({ look, colorScheme }: (typeof looks)[number]) {
  walk = await startWalk({ colorScheme })
  const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: look === '2026' } })
  const { page } = walk
  await openTab(page, 'Search')
  return { page, person, field: page.getByPlaceholder(/^Search/).locator('visible=true') }
}

/** Scrolls a list of customers towards its second page of 15, and returns how many rows it then has. */
async function scrollPastFirstPage(page: Page): Promise<number> {
  const list = byId(page, 'search-list-filtered')
  const rows = list.getByTestId(/^search-result-/)
  await rows.first().waitFor()
  // Tries for about 10 seconds, 100 times 100 ms. If no second page comes, the count stays at 15
  // or less and the caller's assertion fails.
  for (let tries = 0; tries < 100 && (await rows.count()) <= 15; tries++) {
    // The bottom moves down as rows are added, so it is worked out anew in each round.
    await list.evaluate((view) => (view.scrollTop = view.scrollHeight))
    await page.waitForTimeout(100)
  }
  return rows.count()
}

test.each(looks)('the $look look finds a name, an invoice number and nothing for nonsense', async (look) => {
  const { page, person, field } = await openSearch(look)
  await field.fill('lindq')
  await byText(page, 'Marta Lindqvist').click()
  await page.waitForURL('**/search/customer/cus_*')
  await goBack(page)
  // The term has to survive the visit to the customer.
  expect(await field.inputValue()).toBe('lindq')

  await field.fill('inv-1003')
  await byText(page, 'INV-1003').waitFor()
  await field.fill('qwzx')
  await byText(page, 'No results').waitFor()

  await page.route('**/v1/tillbook_search*', (route) => route.fulfill({ status: 400, json: { error: {} } }))
  await field.fill('walter')
  await byText(page, 'Something went wrong with this search').waitFor()
  // Lifted before the retry, so "Try again" reaches the backend and finds the name without new
  // typing.
  await page.unrouteAll()
  await press(page, 'Try again')
  await byText(page, 'Walter Ames').waitFor()

  await switchBusiness(walk, person.businesses[1]!.name)
  await openTab(page, 'Search')
  // A term typed for one business must not carry over to the next.
  expect(await field.inputValue()).toBe('')
})

test('the classic look pages through a category', async () => {
  const { page, field } = await openSearch(looks[0])
  await field.fill('example.com')
  await press(page, 'View all, Customers')
  expect(await scrollPastFirstPage(page)).toBeGreaterThan(15)
})

test('the 2026 look pages through a category, and filters one', async () => {
  const { page, field } = await openSearch(looks[1])
  await byId(page, 'search-facet-customers').click()
  expect(await scrollPastFirstPage(page)).toBeGreaterThan(15)

  await byId(page, 'search-tab-invoices').click()
  // A paid invoice has to be listed first; otherwise its absence further down would not show that
  // the filter did anything.
  await byText(page, /^Paid$/).waitFor()
  await press(page, 'Status')
  await page.getByRole('radio', { name: 'Void' }).click()
  await press(page, 'Apply')
  await byText(page, 'Status: Void').waitFor()
  const list = byId(page, 'search-list-filtered')
  // The old rows have to go before the list is checked for the void one.
  await list.getByText('Paid', { exact: true }).first().waitFor({ state: 'detached' })
  await list.getByText('Void', { exact: true }).waitFor()

  await field.fill('qwzx')
  await byText(page, 'No invoices found').waitFor()
  await byId(page, 'search-tab-all').click()
  await page.waitForURL('**/search')
  expect(await field.inputValue()).toBe('')

  // Pressing the tab again focuses the field.
  await openTab(page, 'Search')
  // Types into whatever has the focus, unlike `fill`, so this works only if the tab press focused
  // the field.
  await page.keyboard.type('walter')
  await byText(page, 'walter@example.com').waitFor()
})
