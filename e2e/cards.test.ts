/*
 * Follows the ways to the list of cards, from the balances, from an account and from the tab bar,
 * and then changes one card's limits and blocked categories. readCards supplies the expected
 * values from the API, so the tests depend on the order and contents of the data only through what
 * they look up. The last test reads the same card before and after its edits and compares the two.
 */
import { askForList, lastButton, looks, scrollTo, type SignedInWalk, startSignedIn } from './walk'

type Card = {
  id: string
  nickname: string
  last4: string
  financial_account_v2: string
  authorization_controls: { blocked_categories: string[]; spending_limits: object[] }
}

const readCards = (walk: SignedInWalk) => askForList<Card>(walk, walk.person, '/v1/cardora/cards?limit=50')

test.each(looks)(
  'in the $look look, the balances lead to all cards, and on to the last one',
  async (look) => {
    const walk = await startSignedIn(look)
    const { page } = walk
    // The last card in the API's order is also expected at the end of the list, so reaching it
    // needs scrolling.
    const last = (await readCards(walk)).at(-1)!
    await page.goto(`${walk.address}/balances`)
    await lastButton(page, look.isNew ? 'View all Cards' : 'Show all').click()
    await page.waitForURL(look.isNew ? '**/cards' : '**/balances/cards')
    const row = page.getByTestId('cards-list-screen').getByText(last.last4)
    await page.getByText('spent this month').locator('visible=true').first().hover()
    await scrollTo(page, row)
    await row.click()
    // The row was found by its last four digits. The id in the address proves that it opened the
    // intended card.
    await page.waitForURL(`**${look.isNew ? '' : '/balances'}/cards/${last.id}`)
    expect(await page.getByTestId('error-view').count()).toBe(0)
  },
)

test('an account leads to its own cards, and the tab bar to all of them', async () => {
  const walk = await startSignedIn(looks[1])
  const { page } = walk
  const cards = await readCards(walk)
  const account = cards[0]!.financial_account_v2
  // A card of another account is the counterexample: absent from the filtered list, present in the
  // full one. The data must hold at least one.
  const elsewhere = cards.find((card) => card.financial_account_v2 !== account)!
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).locator('visible=true')
  await page.goto(`${walk.address}/balances/financial-account/${account}`)
  await lastButton(page, 'View all Cards').click()
  await page.waitForURL(`**/cards?financialAccountId=${account}`)
  const list = page.getByTestId('cards-list-screen')
  // Counting does not wait, so a list that is still loading would give 0. Once the account's own
  // card is there, the absence of the other one means something.
  await list.getByText(cards[0]!.last4).waitFor()
  expect(await list.getByText(elsewhere.last4).count()).toBe(0)
  await tab('Home').click()
  await page.waitForURL('**/home')
  await tab('Cards').click()
  await list.getByText(elsewhere.last4).waitFor()
  // The whole address is compared, so an account filter left over from the earlier visit would
  // fail here.
  expect(page.url()).toBe(`${walk.address}/cards`)
})

test('new limits and blocked categories leave those alone that the app cannot show', async () => {
  const walk = await startSignedIn(looks[1])
  const { page } = walk
  // A function rather than a value, as the card has to be fetched afresh once the app has saved.
  const readVan = async () => (await readCards(walk)).find(({ nickname }) => nickname === 'Delivery van')!
  const before = await readVan()
  await page.goto(`${walk.address}/cards/${before.id}`)
  await lastButton(page, 'Add limits').click()
  await page.getByRole('radio', { name: /Every transaction/ }).click()
  await page.getByTestId('amount-input-pos').pressSequentially('250')
  await lastButton(page, 'Add limit').click()
  await lastButton(page, /Per transaction limit/).waitFor()

  await lastButton(page, 'Edit').click()
  await page.getByPlaceholder('Search categories').fill('taxi')
  await page.getByRole('checkbox', { name: 'Taxis' }).click()
  await lastButton(page, 'Save').click()
  // The checkbox goes away when the editor closes. Reading the card sooner could return the
  // categories from before the save.
  await page.getByRole('checkbox', { name: 'Taxis' }).waitFor({ state: 'hidden' })

  const { blocked_categories: blocked, spending_limits: limits } = (await readVan()).authorization_controls
  const { blocked_categories, spending_limits } = before.authorization_controls
  // Both sides are sorted, so only the contents count and not where the new category was put.
  expect([...blocked].sort()).toEqual([...blocked_categories, 'taxis'].sort())
  // The length and the containment work together: with 2 limits before, there must be 3 now, and
  // the 2 old ones must be among them unchanged. Either check alone would let a replaced limit or
  // a second new one through.
  expect(limits).toHaveLength(spending_limits.length + 1)
  expect(limits).toEqual(expect.arrayContaining(spending_limits))
})
