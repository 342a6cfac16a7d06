/*
 * Checks which gestures refresh a list and which are left to swiping, pressing or chart scrubbing.
 * Each test assigns the shared `walk` before it calls a helper, since `drag`, `spinner` and
 * `listRequest` read it, and `afterEach` closes it. `drag` leaves the pointer down and hands back
 * the release, so a test can look at the spinner in the middle of a gesture.
 */
import type { Locator } from 'playwright-core'
import { waitForAnimations } from './checkAccessibility'
import { signIn, startWalk, type Walk } from './walk'

let walk: Walk
afterEach(() => walk.close())

type Input = 'finger' | 'mouse'

/** Drags from the top left of `target`, after resting there until `held` resolves. Returns the function that lets go. */
async function drag(input: Input, target: Locator, [across, down]: [number, number], held = async () => {}) {
  const { page } = walk
  // Hovering scrolls the target into view and waits until it stands still, so the box measured
  // next is where the drag will land.
  await target.hover()
  const box = (await target.boundingBox())!
  // Gives the point at a fraction of the way: for `[0, 150]`, part 0.5 is 75 pixels below the
  // start.
  const at = (part: number) => ({ x: box.x + 40 + across * part, y: box.y + 4 + down * part })
  const session = await page.context().newCDPSession(page)
  // The phase picks press, move or release from each list. A finished touch has no points left,
  // and a released mouse holds no buttons.
  const send = (phase: 0 | 1 | 2, point: { x: number; y: number }) =>
    input === 'finger'
      ? session.send('Input.dispatchTouchEvent', {
          type: (['touchStart', 'touchMove', 'touchEnd'] as const)[phase],
          touchPoints: phase === 2 ? [] : [point],
        })
      : session.send('Input.dispatchMouseEvent', {
          type: (['mousePressed', 'mouseMoved', 'mouseReleased'] as const)[phase],
          button: 'left',
          buttons: phase === 2 ? 0 : 1,
          clickCount: 1,
          ...point,
        })
  await send(0, at(0))
  await held()
  // Moves in three steps, so the app sees a path and not one jump.
  for (const part of [0.5, 0.75, 1]) await send(1, at(part))
  return () => send(2, at(1))
}

const spinner = () => walk.page.getByTestId('refresh-spinner')
const listRequest = () => walk.page.waitForRequest(/payment_intents_with_legacy_charges/)

async function openPayments(): Promise<Locator> {
  await signIn(walk)
  await walk.page.getByTestId('floating-tab-payments').click()
  const row = walk.page.getByRole('button').filter({ hasText: '@example.com' }).first()
  await row.waitFor()
  // A drag while the screen is still busy can be lost.
  await waitForAnimations(walk.page)
  return row
}

test.each(['finger', 'mouse'] as const)(
  'a long pull with a %s refreshes; a short or a sideways one does not, and none opens the row',
  async (input) => {
    walk = await startWalk({ hasTouch: input === 'finger' })
    const row = await openPayments()
    let requests = 0
    // Attached after the list has loaded, so the first load is not counted.
    walk.page.on('request', (request) => (requests += Number(request.url().includes('payment_intents'))))

    // 40 pixels bring up the spinner, but letting go there must not refresh.
    let release = await drag(input, row, [0, 40])
    await spinner().waitFor()
    await release()
    await spinner().waitFor({ state: 'detached' })

    // Three times as far down as the short pull, yet further across than down, so no spinner may
    // appear.
    release = await drag(input, row, [200, 120])
    expect(await spinner().count()).toBe(0)
    await release()

    // Set up before the release that causes the request, which could otherwise be missed.
    const refetch = listRequest()
    release = await drag(input, row, [0, 150])
    await release()
    await refetch
    await spinner().waitFor({ state: 'detached' })
    // One request for three drags: the short and the sideways one sent none.
    expect(requests).toBe(1)
    expect(new URL(walk.page.url()).pathname).toBe('/payments')
  },
)

test('a finger still swipes from a list to the next page', async () => {
  walk = await startWalk({ hasTouch: true })
  await openPayments()
  const badge = walk.page.getByText('Succeeded').first()
  const release = await drag('finger', badge, [-300, 30])
  expect(await spinner().count()).toBe(0)
  await release()
  await walk.page.getByRole('tab', { name: 'Invoices', selected: true }).waitFor()
})

test('the refresh button is visible only while it has keyboard focus', async () => {
  walk = await startWalk()
  await openPayments()
  const button = walk.page.getByRole('button', { name: 'Refresh', exact: true }).last()
  const opacity = () => button.evaluate((element) => getComputedStyle(element).opacity)
  expect(await opacity()).toBe('0')
  await button.focus()
  const refetch = listRequest()
  await walk.page.keyboard.press('Enter')
  await refetch
  expect(await opacity()).toBe('1')
})

test('scrubbing a chart downwards does not trigger pull to refresh', async () => {
  walk = await startWalk()
  await signIn(walk)
  await walk.page.getByTestId('report-card-gross_volume').click()
  await walk.page.getByText('Top customers').waitFor()
  const tooltip = walk.page.getByTestId('chart-scrub-tooltip')
  // The first one is home's, beneath.
  await drag('mouse', walk.page.getByTestId('line-chart-2026').nth(1), [0, 120], () => tooltip.waitFor())
  // The release is not called, so the mouse is still down while the tooltip and the missing
  // spinner are checked.
  await tooltip.waitFor()
  expect(await spinner().count()).toBe(0)
})
