import type { Page } from 'playwright-core'
import { waitForAnimations } from '../e2e/checkAccessibility'
import { signIn } from '../e2e/walk'
import { waitUntilIdle, withPage } from './browser'
import type { Line } from './report'
import {
  activity,
  balances,
  button,
  customers,
  financialAccount,
  flows,
  invoices,
  issuedCards,
  notifications,
  paymentLinks,
  payments,
  payouts,
  reports,
  search,
  subscriptions,
  type Tap,
  tab,
  text,
} from './tapRoutes'

const rounds = 5

const home: Tap = { opens: 'Home tab', target: tab('Home'), content: /Gross volume/ }

/** Opens a form from the menu of home. */
const create = (item: string, content: RegExp): Tap[] => [
  home,
  { opens: 'Create menu', target: button('Create'), content: /Create customer/ },
  { opens: item, target: text(item), content },
]

/** Every feature. Each visit begins on a tab's first screen, and all that it opened is closed after it. */
const visits: Tap[][] = [
  [home, ...reports.taps],
  activity.taps,
  create('Charge card or send invoice', /Continue/),
  create('Create customer', /Account email/),
  create('Pay out funds', /Pay out/),
  // Payments opens with the list that was left. A second tap chooses the first one.
  [
    ...payments.taps.slice(0, 1),
    ...payments.taps,
    { opens: 'Payment method', target: text(/••••/), content: /Fingerprint/ },
  ],
  customers.taps,
  [
    ...paymentLinks.taps.slice(0, 1),
    { opens: 'Payment link', target: text(/ \/ month$/), content: /Quantity: \d/ },
  ],
  invoices.taps,
  subscriptions.taps,
  balances.taps,
  financialAccount.taps,
  [{ opens: 'Latest payouts', target: tab('Payouts'), content: /Payout to/ }, ...payouts.taps],
  [...payouts.taps.slice(0, 1), ...flows.taps],
  issuedCards.taps,
  [...notifications.taps, { opens: 'Dispute', target: text('Review dispute'), content: /Disputed payment/ }],
  search.taps,
]

async function walkThroughApp(page: Page): Promise<void> {
  const name = /\bback$|^(Close|Cancel)$/i
  const leave = page
    .getByRole('button', { name })
    .or(page.getByRole('link', { name }))
    .locator('visible=true')
  for (const taps of visits) {
    for (const { opens, target, content } of taps) {
      await target(page).click()
      await page
        .getByText(content)
        .locator('visible=true')
        .first()
        .waitFor()
        .catch((cause: unknown) => {
          throw new Error(`"${opens}" did not show its content, at ${page.url()}`, { cause })
        })
    }
    while ((await leave.count()) > 0) {
      const address = page.url()
      await leave.last().click()
      await page.waitForURL((url) => url.href !== address)
      await waitForAnimations(page)
    }
  }
}

async function readHeap(page: Page): Promise<number> {
  await waitUntilIdle(page)
  const session = await page.context().newCDPSession(page)
  // The second frees what the finalizers of the first let go.
  for (let run = 0; run < 2; run++) await session.send('HeapProfiler.collectGarbage')
  const { usedSize } = await session.send('Runtime.getHeapUsage')
  await session.detach()
  return usedSize / 1024 / 1024
}

/**
 * The first round loads the code. Each further one adds 2 to 4 MB: the engine compiles more of it, and the query cache
 * keeps the charts of every visit, since their range ends at that moment.
 */
export function heapLine(dist: string): Promise<Line> {
  return withPage(dist, async (page, address) => {
    await page.goto(address)
    const flags = { ivro_mobile_new_ui_enabled: true }
    await signIn({ page, address, close: () => Promise.resolve() }, 'owner', { flags })
    const sizes: number[] = []
    for (let round = 0; round < rounds; round++) {
      await walkThroughApp(page)
      sizes.push(await readHeap(page))
    }
    return {
      what: `Heap after ${rounds} rounds through every feature`,
      unit: 'MB',
      ours: sizes.at(-1) ?? NaN,
      baseline: sizes[0],
      details: [`after each round: ${sizes.map((size) => size.toFixed(1)).join(', ')} MB`],
    }
  })
}
