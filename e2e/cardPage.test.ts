/*
 * Checks in both looks that an owner and a card holder can copy a card's number and freeze the
 * card, and that the number leaves no trace. The start helper grants clipboard access, which
 * copyNumber needs to read back what the app copied. In the owner's test, listen is attached
 * before the number is shown and readStored runs after it is gone, so that together they cover
 * everything in between. copyNumber and freezeAndUnfreeze end with the details closed and the card
 * active again.
 */
import type { Page } from 'playwright-core'
import { lastButton, type Look, looks, startSignedIn } from './walk'

const start = (look: Look, as: 'owner' | 'cardHolder') =>
  startSignedIn(look, as, { permissions: ['clipboard-read', 'clipboard-write'] })

const press = (page: Page, name: string) => lastButton(page, name).click()
/**
 * Hidden matches are dropped before the first is taken, or the wait could hang on a copy of the
 * text that never becomes visible.
 */
const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).locator('visible=true').first().waitFor()

/** All that the page logs and sends from now on. */
function listen(page: Page): string[] {
  const heard: string[] = []
  page.on('console', (line) => heard.push(line.text()))
  // Only requests are recorded, not responses: the number may arrive from the server, but must not
  // be sent anywhere. A request without a body gives null, kept as an empty text.
  page.on('request', (request) => heard.push(request.url(), request.postData() ?? ''))
  return heard
}

/** All that the app keeps in the browser. A text, as Babel would rewrite a function with helpers that the page lacks. */
const readStored = (page: Page) =>
  page.evaluate<string>(`(async () => {
    const finish = (request) => new Promise((resolve) => (request.onsuccess = () => resolve(request.result)))
    const kept = [{ ...localStorage }, { ...sessionStorage }, location.href]
    for (const { name } of await indexedDB.databases()) {
      const database = await finish(indexedDB.open(name))
      for (const store of database.objectStoreNames)
        kept.push(await finish(database.transaction(store).objectStore(store).getAll()))
      database.close()
    }
    return JSON.stringify(kept)
  })()`)

async function copyNumber(page: Page): Promise<string> {
  await press(page, 'Card details')
  await press(page, 'Copy Card number')
  // The notice is awaited before the clipboard is read, which could otherwise still hold what was
  // there before.
  await see(page, 'Card number copied')
  const number = await page.evaluate(() => navigator.clipboard.readText())
  expect(number).toMatch(/^(\d{4} ){3}\d{4}$/)
  await see(page, number)
  await press(page, 'Close')
  // Waits for the number to leave the document, as one that is merely hidden would still be there.
  await page.getByText(number).waitFor({ state: 'detached' })
  return number
}

async function freezeAndUnfreeze(page: Page, isNew: boolean): Promise<void> {
  // The classic look keeps the action in a menu, and its confirming button has the same name as
  // the action itself.
  if (!isNew) await press(page, 'More options')
  await press(page, 'Freeze card')
  await see(page, /unable to authorize/)
  await press(page, isNew ? 'Freeze' : 'Freeze card')
  await see(page, 'Card is no longer active')
  await press(page, 'Unfreeze card')
  await page.getByText('Card is no longer active').waitFor({ state: 'detached' })
}

test.each(looks)(
  "in the $look look, a card's number can be copied and leaves no trace, and the card frozen",
  async (look) => {
    const { page, address } = await start(look, 'owner')
    await page.goto(`${address}/${look.isNew ? 'cards' : 'balances/cards'}`)
    const heard = listen(page)
    await page.getByText('Flour and sugar').locator('visible=true').click()
    const number = await copyNumber(page)
    await freezeAndUnfreeze(page, look.isNew)

    const traces = [...heard, await readStored(page)].join('\n')
    // Proves that the recording works. With nothing recorded, the check for the number below would
    // pass without meaning anything.
    expect(traces).toContain('/v1/cardora/cards/')
    // The number is looked for both in groups of four and as sixteen digits in a row, since a
    // request could carry either form.
    for (const secret of [number, number.replaceAll(' ', '')]) expect(traces).not.toContain(secret)
  },
)

test.each(looks)(
  'in the $look look, a card holder has their own card and nothing of the business',
  async (look) => {
    const { page, address, person } = await start(look, 'cardHolder')
    await see(page, /^Morning shift/)
    await copyNumber(page)
    await freezeAndUnfreeze(page, look.isNew)
    for (const name of ['Spend controls', 'Add limits', 'Edit'])
      expect(await page.getByRole('button', { name, exact: true }).count()).toBe(0)

    for (const path of ['/home', '/balances', '/payments', '/createCard']) {
      await page.goto(address + path)
      await page.waitForURL(`${address}/cards`)
      await see(page, /^Morning shift/)
    }
    // Asks the server directly with the card holder's own key, so the refusal does not depend on
    // which screens the app hides.
    const headers = { authorization: `Bearer ${person.session.key}` }
    expect((await fetch(`${address}/v1/cardora/cards`, { headers })).status).toBe(403)
  },
)
