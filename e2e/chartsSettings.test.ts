/*
 * Drags a chart to another place and adds one, then reloads the page to see that both changes were
 * saved. Every test gets a walk of its own, closed afterwards. readOrder is called before the drag
 * and after the reload, and the two results are compared.
 */
import { button, signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

/** The charts that the account shows, from top to bottom. */
async function readOrder(): Promise<string[]> {
  const handles = await walk.page.getByRole('button', { name: /^Drag to reorder/ }).all()
  // The names are sorted by their position on the screen, which need not be the order of the
  // elements in the document.
  const placed = await Promise.all(
    handles.map(async (handle) => ({
      top: (await handle.boundingBox())?.y ?? 0,
      name: (await handle.getAttribute('aria-label'))?.replace('Drag to reorder ', '') ?? '',
    })),
  )
  return placed.sort((one, other) => one.top - other.top).map(({ name }) => name)
}

test('charts can be reordered by dragging, and the order is saved', async () => {
  const { page, address } = walk
  await signIn(walk)
  await page.goto(`${address}/chartsSettings`)
  const handle = button(page, 'Drag to reorder Gross volume')
  await handle.waitFor()
  const [first, second, third] = await readOrder()
  expect(first).toBe('Gross volume')

  await handle.hover()
  const { x, y } = (await handle.boundingBox()) ?? { x: 0, y: 0 }
  await page.mouse.down()
  // Ten steps send moves along the way, as a finger would, instead of one jump. The 130 pixels
  // take the chart from first to third place.
  await page.mouse.move(x + 20, y + 130, { steps: 10 })
  await page.mouse.up()
  await button(page, 'Add ARR').click()
  // The button changes its name once the chart is added, and the reload has to wait for that.
  await button(page, 'Remove ARR').waitFor()

  await page.reload()
  await handle.waitFor()
  const order = await readOrder()
  // With A, B, C before the drag of A, the order must now be B, C, A.
  expect(order.slice(0, 3)).toEqual([second, third, 'Gross volume'])
  expect(order.at(-1)).toBe('ARR')
})
