import { resolve } from 'node:path'
import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Locator,
  type Page,
} from 'playwright-core'
import type { Fault } from '../local-backend/control/faults'
import type { Persona } from '../local-backend/seed/scenario'
import { startBackend } from '../local-backend/server'
import type { PermissionState } from '../src/platform/notifications.types'
import { checkAccessibility, waitForAnimations } from './checkAccessibility'

/** One test session: the exported app in a phone-sized browser page, with a backend of its own. */
export type Walk = { page: Page; address: string; close: () => Promise<void> }

const phone = { width: 393, height: 852 }

/** Each look with one of the themes. */
export const looks = [
  { look: 'classic', colorScheme: 'light', isNew: false },
  { look: '2026', colorScheme: 'dark', isNew: true },
] as const
export type Look = (typeof looks)[number]

const openPages = new Set<Page>()
const checkedPages = new Set<Page>()
let signedInWalk: Walk | undefined
// Scripts also use this module, outside Jest.
const isInTest = typeof afterEach === 'function'

/** Every test ends with an accessibility check of its last screen, whether it closes its walk or shares it. */
async function checkLastScreen(page: Page): Promise<void> {
  if (!isInTest || checkedPages.has(page) || page.isClosed()) return
  checkedPages.add(page)
  await checkAccessibility(page)
}

if (isInTest) {
  beforeEach(() => checkedPages.clear())
  afterEach(async () => {
    for (const page of openPages) await checkLastScreen(page)
  })
  afterEach(() => signedInWalk?.close())
}

/** Granted unless given, so that no prompt follows the sign-in. */
export async function setNotificationPermission(
  context: BrowserContext,
  permission: PermissionState = { status: 'granted', canAskAgain: true },
): Promise<void> {
  await context.addInitScript(`globalThis.tillbookNotificationPermission = ${JSON.stringify(permission)}`)
}

type WalkOptions = BrowserContextOptions & { notificationPermission?: PermissionState }

export async function startWalk({ notificationPermission, ...options }: WalkOptions = {}): Promise<Walk> {
  const backend = await startBackend({
    port: 0,
    dist: resolve(__dirname, '..', process.env['TILLBOOK_DIST'] ?? 'dist'),
  })
  const browser: Browser = await chromium.launch({
    executablePath: process.env['TILLBOOK_CHROMIUM'] ?? '/usr/bin/chromium',
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
  })
  const context = await browser.newContext({ viewport: phone, ...options })
  await setNotificationPermission(context, notificationPermission)
  const page = await context.newPage()
  await page.goto(backend.addresses.app)
  openPages.add(page)
  return {
    page,
    address: backend.addresses.app,
    close: async () => {
      openPages.delete(page)
      try {
        await checkLastScreen(page)
      } finally {
        await browser.close()
        await backend.close()
      }
    },
  }
}

export type Person = {
  name: string
  email: string
  password: string
  session: { key: string; id: string }
  businesses: { id: string; name: string }[]
}

export type SignedInWalk = Walk & { person: Person }

/** Creates a new user with their own business, not shared with any other test. */
export async function meet(
  walk: Walk,
  as: Persona = 'owner',
  { isFirstVisit = false } = {},
): Promise<Person> {
  const person = await control<Person>(walk, 'person', { as })
  if (!isFirstVisit) await markOneTimeSheetsSeen(walk.page, person)
  return person
}

/** The one entry that names an account and is meant to outlive a sign-out. */
export const withoutFeedbackMarks = (stored: string) =>
  stored.replaceAll(/feedbackPrompt:autoDismissed:\w+/g, '')

/** The tour and the feedback sheet would cover the screen under test. Signing out forgets the tour. */
async function markOneTimeSheetsSeen(page: Page, { businesses }: Person): Promise<void> {
  const entries = {
    spotlight_tour_state_v2: '{"handled":true}',
    ...Object.fromEntries(businesses.map(({ id }) => [`feedbackPrompt:autoDismissed:${id}`, 'true'])),
  }
  await page.evaluate((seen) => void Object.assign(localStorage, seen), entries)
}

type Switches = Partial<Record<'flags' | 'gates' | 'rights', Record<string, boolean>>>

/** Creates a user and signs in through the UI, from the landing screen to home. Takes under a second. */
export async function signIn(
  walk: Walk,
  as: Persona = 'owner',
  switches?: Switches,
  visit?: { isFirstVisit: boolean },
): Promise<Person> {
  const person = await meet(walk, as, visit)
  if (switches) await control(walk, 'switches', { email: person.email, ...switches })
  await walk.page.getByTestId('sign-in-button').click()
  await webPage(walk.page).getByLabel('E-mail').waitFor()
  // Playwright waits for an element to stop moving within its frame, but not for the sheet that holds the frame.
  await waitForAnimations(walk.page)
  await fillIn(walk, { 'E-mail': person.email, Password: person.password }, 'Sign in')
  await walk.page
    .waitForURL(({ pathname }) => pathname !== '/')
    .catch(async (cause: unknown) => {
      const shown = await Promise.all(walk.page.frames().map((frame) => frame.locator('body').ariaSnapshot()))
      throw new Error(`The sign-in did not finish. The screen shows:\n${shown.join('\n\n')}`, { cause })
    })
  await waitForStoredKey(walk.page)
  return person
}

/** Starts a session for one test and signs in. The session closes by itself after the test. */
export async function startSignedIn(
  { colorScheme, isNew }: Pick<Look, 'colorScheme' | 'isNew'>,
  as?: Persona,
  options?: WalkOptions,
): Promise<SignedInWalk> {
  signedInWalk = await startWalk({ colorScheme, ...options })
  const person = await signIn(signedInWalk, as, { flags: { ivro_mobile_new_ui_enabled: isNew } })
  return { ...signedInWalk, person }
}

/** Answers "Sign in again to continue", up to the code. */
export async function signInAgain(walk: Walk, { email, password }: Person): Promise<void> {
  const { page } = walk
  const confirm = lastButton(page, 'Confirm')
  await page.getByLabel('Password').fill(password)
  await confirm.click()
  const code = page.getByRole('textbox', { name: 'Enter the 6-digit code sent to your phone.' })
  await code.waitFor()
  await code.fill((await control<{ code: string }>(walk, 'second_factor', { email })).code)
  await confirm.click()
}

/** The app stores the session in the background. A page load before that would start signed out. */
async function waitForStoredKey(page: Page): Promise<void> {
  await page.evaluate(`new Promise((resolve) => {
    const opening = indexedDB.open('tillbook-secure')
    const check = () => {
      const reading = opening.result.transaction('entries').objectStore('entries').getAllKeys()
      reading.onsuccess = () =>
        reading.result.some((name) => name.endsWith('sessionAPIKey')) ? resolve() : setTimeout(check, 10)
    }
    opening.onsuccess = check
  })`)
}

/** Sets the phone's text size, at once and for later page loads. 1 is the normal size. */
export async function setFontScale({ page }: Walk, fontScale: number): Promise<void> {
  const script = `
    globalThis.tillbookAccessibility = { ...globalThis.tillbookAccessibility, fontScale: ${fontScale} }
    dispatchEvent(new Event('tillbook-accessibility'))`
  await page.addInitScript(script)
  await page.evaluate(script)
}

/** Sends the app to the background and brings it back `minutes` later. */
export const comeBackLater = ({ page }: Walk, minutes = 5) =>
  page.evaluate((ms) => {
    const { now } = Date
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
      if (value === 'hidden') Date.now = () => now() + ms
    }
  }, minutes * 60_000)

/** Calls one of the backend's test controls; with a body it is a POST. */
export async function control<Answer>({ address }: Walk, path: string, body?: object): Promise<Answer> {
  const init = body && { method: 'POST', body: JSON.stringify(body) }
  return (await (await fetch(`${address}/_control/${path}`, init)).json()) as Answer
}

export const armFault = (walk: Walk, fault: Fault) => control(walk, 'fault', fault)

export const clearFaults = ({ address }: Walk) => fetch(`${address}/_control/fault`, { method: 'DELETE' })

/** Calls the backend as this user. With a body it is a POST. */
export async function ask<Answer>(
  { address }: Walk,
  { session }: Person,
  path: string,
  body?: URLSearchParams,
): Promise<Answer> {
  const headers = { authorization: `Bearer ${session.key}` }
  const response = await fetch(address + path, { headers, ...(body && { method: 'POST', body }) })
  return (await response.json()) as Answer
}

export const askForList = async <Row>(walk: Walk, person: Person, path: string): Promise<Row[]> =>
  (await ask<{ data: Row[] }>(walk, person, path)).data

/** The visible button with this name. Pressing it fails when there are two. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true')

/** Of several visible ones, that of the sheet or screen on top. */
export const lastButton = (page: Page, name: string | RegExp) => button(page, name).last()

export const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).locator('visible=true')

/** Back is a button or a link, and its label may include the destination: "$4.91 payment, back". */
export const goBack = (page: Page) => page.getByLabel(/back$/i).locator('visible=true').click()

export const dollars = (cents: number) =>
  (cents / 100).toLocaleString('en-US', { style: 'currency', currency: 'USD' })

/** Scrolls the list under the mouse, which loads its pages, until it has this row. */
export async function scrollTo(page: Page, row: Locator, step = 600): Promise<void> {
  while (!(await row.isVisible())) {
    await page.mouse.wheel(0, step)
    await page.waitForTimeout(50)
  }
}

/** Fills in the form of the web page that the app shows. */
export async function fillIn({ page }: Walk, fields: Record<string, string>, button: string): Promise<void> {
  const form = webPage(page)
  for (const [label, value] of Object.entries(fields)) await form.getByLabel(label).fill(value)
  await form.getByRole('button', { name: button }).click()
}

/** The visible embedded web page. Another one may be loaded but hidden. */
export const webPage = (page: Page) => page.frameLocator('iframe:visible')

/** Calls the gateway as this user, for the first of their businesses. The query gets its `$v2Context`. */
export async function askGateway<Answer>(
  { address }: Walk,
  { session, businesses }: Person,
  query: string,
): Promise<Answer> {
  const variables = { v2Context: { id: businesses[0]?.id, liveMode: 'FORCE_LIVE' } }
  const response = await fetch(`${address}/graphql`, {
    method: 'POST',
    headers: { authorization: `Bearer ${session.key}` },
    body: JSON.stringify({ query, variables }),
  })
  return ((await response.json()) as { data: Answer }).data
}
