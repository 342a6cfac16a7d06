import type { Page } from 'playwright-core'
import { startCreating } from './createSteps'
import { askForList, type Look, looks, type Person, signIn, startWalk, type Walk } from './walk'

let walk: Walk
let page: Page
let person: Person
afterEach(() => walk.close())

async function start({ colorScheme, isNew }: Look) {
  walk = await startWalk({ colorScheme })
  page = walk.page
  person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
}

const text = (words: string | RegExp) => page.getByText(words, { exact: true }).locator('visible=true')
const button = (name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true')

type Link = { id: string; active: boolean; url: string; line_items: { data: { quantity: number }[] } }

const readLinks = () => askForList<Link>(walk, person, '/v1/payment_links?limit=100')

test.each(looks)(
  'in the $look look, a link is made once, shown as a QR code, found in the list and turned off',
  async (look) => {
    await start(look)
    const before = await readLinks()
    await startCreating(page, /payment link/i)
    await button(/^Baking class/).click()
    await button('Increase quantity').click()
    await button('Continue (1 product)').click()
    await button('Create link').dblclick()
    await text('Your link is ready').waitFor()
    const [link, ...others] = await readLinks()
    expect(others.map(({ id }) => id)).toEqual(before.map(({ id }) => id))
    expect(link?.line_items.data).toMatchObject([{ quantity: 2 }])

    await button('Share QR code').click()
    await text('Scan to pay').waitFor()
    await page.getByRole('img', { name: 'QR code' }).waitFor()
    await button('Close').last().click()
    await text('Scan to pay').waitFor({ state: 'detached' })
    await button('Close').last().click()
    await page.waitForURL('**/home')

    await page.getByRole('tab', { name: 'Payments' }).first().click()
    await page.getByRole('tab', { name: 'Payment Links' }).click()
    await button('Status').last().click()
    await page.getByRole('radio', { name: 'Active' }).click()
    await button('Apply').click()
    await button(/^Baking class/)
      .first()
      .click()
    await text('No visits yet').waitFor()

    const opened = page.waitForEvent('popup')
    await button('View link').click()
    expect((await opened).url()).toBe(link?.url)

    await button(/^(More actions|Open menu)$/).click()
    await text('Deactivate link').click()
    await button('Deactivate').click()
    await text('Deactivated').first().waitFor()
    expect((await readLinks())[0]).toMatchObject({ id: link?.id, active: false })
  },
)
