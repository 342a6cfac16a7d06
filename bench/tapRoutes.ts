import type { Locator, Page } from 'playwright-core'

export type Tap = {
  opens: string
  target: (page: Page) => Locator
  /** Text that the tap adds to the page once the data is there: not a title, nor what a loading state shows. */
  content: RegExp
}

const visible = (locator: Locator) => locator.locator('visible=true')
const tab = (name: string | RegExp) => (page: Page) => visible(page.getByRole('tab', { name })).first()
const button = (name: string | RegExp) => (page: Page) => visible(page.getByRole('button', { name })).last()
const text = (words: string | RegExp) => (page: Page) => visible(page.getByText(words)).first()

const amount = /\$\d/

const payments: Tap[] = [
  { opens: 'Payments tab', target: tab('Payments'), content: /Succeeded/ },
  { opens: 'Payment', target: text(/^Succeeded$/), content: /pi_\w+/ },
  { opens: 'Payment method', target: text(/••••/), content: /Fingerprint/ },
  { opens: "A card's payments", target: button('View all Payments'), content: /Succeeded/ },
]

const reports: Tap[] = [
  {
    opens: 'Report',
    target: (page) => page.getByTestId('report-card-successful_charge_count'),
    content: amount,
  },
  { opens: "A report's list", target: button('View all Recent successful payments'), content: amount },
]

const disputes: Tap[] = [
  {
    opens: 'Report of disputes',
    target: (page) => page.getByTestId('report-card-dispute_count'),
    content: amount,
  },
  { opens: 'Dispute', target: button(amount), content: /Disputed payment/ },
]

const activity: Tap[] = [
  { opens: 'Recent activity', target: button('Recent activity'), content: /payment received/ },
]

const balances: Tap[] = [
  { opens: 'Balances tab', target: tab(/^(Balances|Holdra)$/), content: amount },
  {
    opens: 'Settings',
    target: (page) => visible(page.getByTestId('settings-header-button')),
    content: /Test mode/,
  },
]

/**
 * Every tab, list and detail, as the taps that lead there from home. A new screen extends the route that reaches it,
 * or adds one.
 */
export const tapRoutes: Record<'2026' | 'classic', Tap[][]> = {
  '2026': [payments, balances, reports, disputes, activity],
  classic: [payments, balances],
}
