/*
 * Counts how many components React draws when the user goes back to a tab that was visited before.
 * A script put into the page stands in for the hook of React's developer tools, and at each commit
 * adds the drawn components to a global counter, passing over subtrees that kept the same
 * children. The baseline is the size of the whole component tree at the latest commit.
 */
import { signIn } from '../e2e/walk'
import { withPage } from './browser'
import type { Line } from './report'

/** Stands where React's developer tools would, and counts the components that each change draws. */
const watchDrawing = `
  globalThis.benchDrawn = 0
  const isComponent = ({ tag }) => [0, 1, 11, 14, 15].includes(tag)
  const childrenOf = (fiber) => {
    const children = []
    for (let child = fiber?.child; child; child = child.sibling) children.push(child)
    return children
  }
  const countDrawn = (fiber) => {
    const before = fiber.alternate
    if (isComponent(fiber) && (!before || fiber.flags & 1)) benchDrawn++
    if (before?.child === fiber.child) return
    const kept = new Set(childrenOf(before))
    for (const child of childrenOf(fiber)) if (!kept.has(child)) countDrawn(child)
  }
  const countAll = (fiber) =>
    childrenOf(fiber).reduce((sum, child) => sum + countAll(child), isComponent(fiber) ? 1 : 0)
  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    checkDCE() {},
    onCommitFiberUnmount() {},
    onPostCommitFiberRoot() {},
    onCommitFiberRoot(_renderer, { current }) {
      countDrawn(current)
      globalThis.benchCountAll = () => countAll(current)
    },
  }`

/** A visited tab shows what it showed: only the router and the tab bar have to be drawn. */
export function tabSwitchLine(dist: string): Promise<Line> {
  return withPage(dist, async (page, address) => {
    // Has to come before `goto`: React looks for the hook as it loads, and would not report to one
    // added later.
    await page.addInitScript(watchDrawing)
    await page.goto(address)
    await signIn({ page, address, close: () => Promise.resolve() })
    const open = async (name: string) => {
      await page.getByTestId(`floating-tab-${name}`).click()
      await page.waitForTimeout(1000)
    }
    // Leaves both tabs visited and payments in front, so that the next opening of balances is a
    // return.
    for (const name of ['payments', 'balances', 'payments']) await open(name)
    // The counter has been adding up since the page loaded; from here it holds the last switch
    // alone.
    await page.evaluate('benchDrawn = 0')
    await open('balances')
    return {
      what: 'Components rendered at a switch to a visited tab',
      unit: '',
      ours: await page.evaluate<number>('benchDrawn'),
      baseline: await page.evaluate<number>('benchCountAll()'),
    }
  })
}
