/*
 * Runs the accessibility check on the design sandbox pages in both themes, then tests accessible
 * names, pressed state and the focus ring on real screens. Each test starts its own walk and signs
 * in before it navigates. The walk sits in a shared variable so that afterEach can close it even
 * when a test fails halfway.
 */
import { readdirSync } from 'node:fs'
import { join, parse } from 'node:path'
import { checkAccessibility } from './checkAccessibility'
import { signIn, startWalk, type Walk } from './walk'

let walk: Walk
afterEach(() => walk.close())

const sandbox = '/settings/debug/designSandbox'
/**
 * Read from the folder, so a new page is covered as soon as its file exists: `controls.tsx`
 * becomes `controls`.
 */
const sandboxPages = readdirSync(join(__dirname, '../app/(signedIn)', sandbox))
  .map((file) => parse(file).name)
  .filter((name) => name !== 'index')

test.each(['light', 'dark'] as const)(
  'every control of the design sandbox is accessible in the %s theme',
  async (colorScheme) => {
    // Several rules skip what is scrolled out of view.
    walk = await startWalk({ colorScheme, viewport: { width: 393, height: 4000 } })
    await signIn(walk)
    // An empty list would let the loop pass without checking a page.
    expect(sandboxPages).toContain('controls')
    for (const name of sandboxPages) {
      await walk.page.goto(`${walk.address}${sandbox}/${name}`)
      // Waits for visible words in the dialog, or the check could run before the page has
      // rendered.
      await walk.page.getByRole('dialog').getByText(/\w/).locator('visible=true').first().waitFor()
      await checkAccessibility(walk.page)
    }
  },
  300_000,
)

test('modal screens and sheets are named by their headings, and a filter that is set is pressed', async () => {
  walk = await startWalk()
  const { page } = walk
  await signIn(walk)
  await page.getByRole('button', { name: 'Account and settings' }).click()
  const settings = page.getByRole('dialog', { name: 'Account and settings' })
  await settings.getByRole('button', { name: 'Close', exact: true }).click()

  await page.getByRole('tab', { name: 'Payments' }).first().click()
  await page.getByRole('button', { name: 'Status', exact: true, pressed: false }).click()
  const sheet = page.getByRole('dialog', { name: 'Status' })
  await sheet.getByRole('checkbox', { name: 'Failed' }).click()
  await sheet.getByRole('checkbox', { name: 'Failed', checked: true }).waitFor()
  await checkAccessibility(page)
  await sheet.getByRole('button', { name: 'Apply' }).click()
  await page.getByRole('button', { name: /Failed/, pressed: true }).waitFor()
  // `count()` does not wait, so the line above must first see the filter pressed.
  expect(await page.getByRole('button', { pressed: true }).count()).toBe(1)
})

test('a focused scrolling region shows its ring above content that has a background', async () => {
  walk = await startWalk()
  const { page } = walk
  await signIn(walk)
  await page.goto(`${walk.address}/payments`)
  await page.getByText('Succeeded').first().waitFor()
  const pager = page.locator('[data-scroll-region]:visible').first()
  const { x, y } = (await pager.boundingBox())!
  const leftEdge = () => page.screenshot({ clip: { x, y: y + 100, width: 2, height: 2 } })
  const unfocused = await leftEdge()
  // A key press first, because browsers tend to show `:focus-visible` on a scripted focus only
  // after keyboard use.
  await page.keyboard.press('Tab')
  await pager.focus()
  expect((await leftEdge()).equals(unfocused)).toBe(false)
})
