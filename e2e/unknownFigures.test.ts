import { askForList, type Person, signIn, startWalk, type Walk } from './walk'

let walk: Walk
afterEach(() => walk.close())

type Replacer = (key: string, value: unknown) => unknown

/** Modifies the backend's real responses before they reach the app, which never gets an unmodified one. */
async function alter(url: RegExp, replace: Replacer) {
  await walk.page.route(url, async (route) => {
    try {
      // The backend may close an idle connection just as it is reused.
      const response = await route.fetch({ maxRetries: 3 })
      const isJson = response.headers()['content-type']?.includes('json')
      const text = await response.text()
      await route.fulfill({ response, body: isJson ? JSON.stringify(JSON.parse(text, replace)) : text })
    } catch {
      // The page has navigated away.
      await route.abort().catch(() => {})
    }
  })
}

const numbersTo =
  (bad: unknown): Replacer =>
  (_key, value) =>
    typeof value === 'number' ? bad : value

/** Excludes the account response, which has its own schema and would be rejected as a whole. */
const allButAccount = /\/(v1\/|graphql|ajax\/(?!tillbook\/account|sessions))/

const findFirst = async (person: Person, path: string) =>
  (await askForList<{ id: string }>(walk, person, path))[0]?.id

const paid = '/ajax/payment_intents_with_legacy_charges?limit=1&status[]=successful'
const read = (text: string | RegExp) => walk.page.getByText(text).locator('visible=true').first().waitFor()
const press = (name: string) => walk.page.getByRole('button', { name, exact: true }).last().click()

test.each([
  { look: '2026', bad: null },
  { look: 'classic', bad: 'n/a' },
])(
  'in the $look look, $bad in place of every number is never shown as money or a date',
  async ({ look, bad }) => {
    walk = await startWalk()
    const { page, address } = walk
    await alter(allButAccount, numbersTo(bad))
    const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: look === '2026' } })
    const expectDashes = async (text: string | RegExp, area = page.locator('body')) => {
      await read(text)
      await area.getByText('—').locator('visible=true').first().waitFor()
      // A card without a total has spent nothing.
      const shown = (await area.innerText()).replaceAll('$0.00 spent this month', '')
      expect(shown).not.toMatch(/\d\.\d\d\b|N\.?aN|1969|1970|n\/a|null/)
    }
    // A report's missing average counts as 0, so with null only the day's summary is checked.
    await expectDashes('Gross volume', bad ? undefined : page.getByTestId('home-summary-gross-volume'))
    await page.goto(`${address}/payments`)
    await expectDashes('Succeeded')
    await page.getByText('Succeeded').first().click()
    await expectDashes('Processing fee')
    await page.goto(`${address}/payments/dispute/${await findFirst(person, '/v1/disputes?limit=1')}`)
    await expectDashes('Disputed payment')
    await page.goto(`${address}/balances`)
    await expectDashes('Operating account')

    await page.goto(`${address}/payments/payment/${await findFirst(person, paid)}`)
    await press('Refund')
    await read('Something went wrong')
    expect(await page.getByTestId('amount-input-pos').count()).toBe(0)
    await press('Close')
    await page.getByText('Something went wrong').waitFor({ state: 'detached' })
  },
)

test('a refund whose response has no amount is not shown as $0.00', async () => {
  walk = await startWalk()
  const person = await signIn(walk)
  await alter(/\/v1\/refunds/, numbersTo(null))
  await walk.page.goto(`${walk.address}/payments/payment/${await findFirst(person, paid)}`)
  await press('Refund')
  await walk.page.getByTestId('amount-input-pos').waitFor()
  await press('Refund')
  expect(
    await walk.page
      .getByText(/has been refunded/)
      .first()
      .innerText(),
  ).toMatch(/^— has been refunded/)
})

test('a null in the lists that load before the tabs is skipped', async () => {
  walk = await startWalk()
  const lists = ['evaluations', 'permissions', 'permission_set', 'nodes', 'workspaces', 'organizations']
  await alter(allButAccount, (key, value) =>
    lists.includes(key) && Array.isArray(value) ? [null, ...value] : value,
  )
  await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: true } })
  // Only the 2026 look has this card, so the flags after the null were read.
  const card = walk.page.getByTestId('home-summary-gross-volume')
  expect(await card.innerText()).toContain('Gross volume')
})
