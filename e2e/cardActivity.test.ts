/*
 * Drives a signed-in browser through one card's page: its lists of disputes and transactions,
 * adding it to the wallet, and the notice for a frozen card. openCard signs in, finds the card's
 * id through the API by nickname and opens its page. It returns the path and a list function bound
 * to that card, so that a test can compare the screen with the API's records. The looks differ in
 * address: the classic one keeps cards below /balances, the new one at the root.
 */
import { askForList, lastButton, startSignedIn } from './walk'

const looks = [
  { look: 'classic', colorScheme: 'dark', isNew: false },
  { look: '2026', colorScheme: 'light', isNew: true },
] as const

type Record = { id: string; nickname?: string; amount: number }

/** Opens the page of the card with this nickname. */
async function openCard(look: (typeof looks)[number], nickname: string) {
  const walk = await startSignedIn(look)
  const { page, address, person } = walk
  const list = (path: string) => askForList<Record>(walk, person, `/v1/cardora/${path}`)
  // The nickname must be among the first 50 cards. Otherwise find gives undefined and the
  // destructuring throws here, before any page is opened.
  const { id } = (await list('cards?limit=50')).find((card) => card.nickname === nickname)!
  const path = `${address}${look.isNew ? '' : '/balances'}/cards/${id}`
  await page.goto(path)
  return { page, path, list: (name: string) => list(`${name}?limit=100&card=${id}`) }
}

test.each(looks)('$look: a card’s page leads to all its disputes and transactions', async (look) => {
  const { page, path, list } = await openCard(look, 'Market errands')
  for (const [section, records] of [
    ['Disputes', await list('disputes')],
    ['Transactions', await list('authorizations')],
  ] as const) {
    // Declared inside the loop, so each section has its own flag: a further page of disputes
    // cannot count as one of transactions, although both listeners stay attached.
    let hasNextPage = false
    page.on('request', (request) => {
      if (/starting_after=|"page":"/.test(request.url() + request.postData())) hasNextPage = true
    })
    await lastButton(page, look.isNew ? `View all ${section}` : section).click()
    await page.waitForURL(`${path}/${section.toLowerCase()}`)
    const rows = page.getByTestId(`${section.toLowerCase()}-list-screen`)
    // Amounts are in cents, so 1250 is looked for as "12.50". Several rows may show the same
    // amount, and the last of them is the one nearest the end.
    const oldest = rows.getByText((records.at(-1)!.amount / 100).toFixed(2)).last()
    // The wheel scrolls whatever lies beneath the pointer, so the pointer has to be over the list
    // first.
    await rows.hover()
    // Seeing the last record is not enough: a request for a further page must have gone out too,
    // which proves that the list loads in pages.
    while (!hasNextPage || !(await oldest.isVisible())) {
      await page.mouse.wheel(0, 500)
      await page.waitForTimeout(50)
    }
    await page.goBack()
    await page.waitForURL(path)
  }
  expect(await page.getByTestId('error-view').count()).toBe(0)
})

test('a card is added to the wallet, after a cancelled and a refused attempt', async () => {
  const { page, path } = await openCard(looks[1], 'Flour and sugar')
  const addCard = () => lastButton(page, 'Add to Apple Wallet').click()
  const answer = (name: string) =>
    page.getByRole('dialog', { name: 'Wallet' }).getByRole('button', { name, exact: true }).click()
  await addCard()
  await page.waitForURL(`${path}/add-to-apple-wallet`)
  await addCard()
  await answer('Cancel')
  const error = { nativeDomain: 'wallet', nativeCode: 2, message: 'Refused' }
  // The error is handed over as an argument because a function run in the page cannot reach the
  // test's variables. It stays set until the test clears it, so the next "Add" is refused and the
  // one after clearing succeeds.
  await page.evaluate((value) => void (globalThis.tillbookWalletError = value), error)
  await addCard()
  await answer('Add')
  await page.getByText('Something went wrong. Please try again.').waitFor()
  await page.evaluate(() => void (globalThis.tillbookWalletError = undefined))
  await addCard()
  await answer('Add')
  await page.waitForURL(path)
  await lastButton(page, 'Card details').waitFor()
  await lastButton(page, 'Add to Apple Wallet').waitFor({ state: 'hidden' })

  // The card's page no longer offers the button, so the address is opened directly to reach the
  // screen for a card already added.
  await page.goto(`${path}/add-to-apple-wallet`)
  await page.getByText(/^This card is in Apple Wallet already/).waitFor()
  expect(await lastButton(page, 'Add to Apple Wallet').count()).toBe(0)
})

test('a frozen card says why it can’t be added to the wallet', async () => {
  const { page, path } = await openCard(looks[0], 'Subscriptions')
  await page.goto(`${path}/add-to-apple-wallet`)
  await page.getByText(/^This card is frozen/).waitFor()
  expect(await lastButton(page, 'Add to Apple Wallet').count()).toBe(0)
  await lastButton(page, 'Close').click()
  await page.waitForURL(path)
})
