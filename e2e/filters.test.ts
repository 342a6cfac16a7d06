/*
 * Chooses a range of days in the date filter without the mouse, on the paged list of the design
 * sandbox. Controls are focused and pressed with Enter, and the calendar is worked with its own
 * keys.
 */
import { signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeAll(async () => {
  walk = await startWalk()
})
afterAll(() => walk.close())

test('a range of days is chosen with the keyboard alone', async () => {
  await signIn(walk)
  const { page } = walk
  await page.goto(`${walk.address}/settings/debug/designSandbox/kit`)
  await page.getByRole('tab', { name: 'Paged list' }).click()
  const press = async (role: 'button' | 'radio', name: string) => {
    await page.getByRole(role, { name }).focus()
    await page.keyboard.press('Enter')
  }
  // Sends the keys to whatever the open calendar has focused, and returns only once it has closed,
  // so the next press reaches the sheet.
  const pressInCalendar = async (...keys: string[]) => {
    const calendar = page.locator('dialog')
    await calendar.waitFor()
    for (const key of keys) await page.keyboard.press(key)
    await calendar.waitFor({ state: 'detached' })
  }

  await press('button', 'Created')
  await press('radio', 'Is between')
  await press('button', 'Start date')
  // Closes the calendar, not the sheet beneath it.
  await pressInCalendar('Escape')
  // From seven days ago, ArrowDown adds a week and ArrowLeft takes off a day: -7 + 7 - 1 is
  // yesterday.
  await press('button', 'Start date')
  // The start date defaults to a week ago.
  await pressInCalendar('ArrowDown', 'ArrowLeft', 'Enter')
  await press('button', 'End date')
  // Dates after today cannot be selected.
  await pressInCalendar('ArrowRight', 'Enter')
  await press('button', 'Apply')
  expect(await page.getByRole('button', { name: /^Created: / }).innerText()).toBe('Created: Yesterday-Today')
})
