/*
 * Follows a payment from the recent activity list and back to home, then opens financing offers by
 * address. The offer test asks the backend for two addresses and serves the same path from each,
 * so only the origin decides whether the offer opens or the app goes home.
 */
import type { Addresses } from '../local-backend/addresses'
import { control, signIn, startWalk, type Walk, webPage } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

test('an activity item opens its detail, and Back leads through the list to home', async () => {
  const { page } = walk
  await signIn(walk)
  await page.getByRole('button', { name: 'Recent activity' }).first().click()
  const payment = page.getByText('payment received').first()
  // Takes the text up to the first space: "$12.00 payment received" gives "$12.00", so the title
  // must read "$12.00 payment".
  const amount = /^\S+/.exec((await payment.textContent()) ?? '')?.[0]
  await payment.click()
  await page.waitForURL('**/recentActivity/payment/**')
  const title = page.getByText(/^\S+ payment$/)
  expect(await title.textContent()).toBe(`${amount} payment`)
  // Takes the last Back button, since an earlier screen may still have one in the page.
  const goBack = () => page.getByRole('button', { name: 'Back' }).last().click()
  await goBack()
  await page.waitForURL('**/recentActivity')
  await goBack()
  await page.waitForURL('**/home')
})

test('a financing offer opens its page signed in, but an untrusted URL is not opened', async () => {
  const { page, address } = walk
  await signIn(walk)
  const { pages, stranger } = await control<Addresses>(walk, 'addresses')
  const open = (offerUrl: string) =>
    page.goto(`${address}/fundryOffer?${new URLSearchParams({ offerUrl }).toString()}`)
  await open(`${pages}/fundry/offer`)
  await page.getByText('View offer').click()
  const title = webPage(page).getByRole('heading')
  expect(await title.textContent()).toBe('Your offer, Ada Miller')
  await open(`${stranger}/fundry/offer`)
  await page.waitForURL('**/home')
})
