/*
 * Renders the payment link screens against served answers and checks what a merchant sees and
 * which requests go out. Answers are keyed by method and path. `app.serve` replaces some of them
 * during a test, so a test lets one state load, changes the server's side and then acts. Most
 * tests start from `openLink`, which shows the detail of `plink_1`; the others render the list or
 * the share screen directly.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { AppState } from 'react-native'
import QRCode from 'react-native-qrcode-svg'
import { router } from '@/navigation/router'
import { sharing } from '@/platform/sharing'
import { links as phoneLinks } from '@/platform/links'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { loseConnection, refuse } from '@wisp/data/testing'
import { PaymentLinksList } from './PaymentLinksList'

const list = 'GET /v1/payment_links'
const read = 'GET /v1/payment_links/:payment_link'
const update = 'POST /v1/payment_links/:payment_link'
const sessions = 'GET /v1/checkout/sessions'

const mug = { id: 'prod_1', object: 'product', name: 'Mug', description: null, unit_label: null }
const price = { id: 'price_1', currency: 'usd', unit_amount: 1200, tax_behavior: 'exclusive', product: mug }
/**
 * Two mugs at 1200 cents make the `amount_total` of 2400, so the list shows $24.00 while the
 * detail shows the unit price of $12.00. The encoded `%26` in the address would reveal any step
 * that decodes or rebuilds the URL before it is shared.
 */
const link = {
  id: 'plink_1',
  object: 'payment_link',
  active: true,
  livemode: true,
  currency: 'usd',
  url: 'https://buy.example/mug?a=1%262&b=3',
  automatic_tax: { enabled: true },
  computed_payment_methods: ['card'],
  submit_type: 'donate',
  tillbook_computed: { amount_total: 2400, has_one_time_price: true, interval: null, interval_count: null },
  line_items: { count: 1, data: [{ id: 'li_1', quantity: 2, price }] },
}
const session = {
  id: 'cs_1',
  created: 1_600_000_000,
  amount_total: 2400,
  currency: 'usd',
  customer_details: { email: 'ida@example.com' },
  payment_intent: { id: 'pi_1', amount: 2400, currency: 'usd' },
}
/**
 * Wraps the records as the last page of a list; a test that needs a further page overrides
 * `has_more`.
 */
const page = (...data: object[]) => ({ object: 'list', data, has_more: false })

/**
 * Keeps these four permissions granted, so that a test which switches off another one shows the
 * effect of that one alone.
 */
const mayDoAll = {
  tap_to_pay_status: 'enabled',
  invoice_creation_enabled: true,
  refund_creation_enabled: true,
  payout_creation_enabled: true,
} as const

/**
 * A test's `rights` replace the default, while its `answers` are merged by key, so it can change
 * one answer and keep the other.
 */
const openLink = ({ answers, ...options }: ScreenOptions = {}) =>
  renderScreen('/payments/paymentLink/plink_1', {
    rights: ['payment_links_write'],
    ...options,
    answers: { [read]: link, [sessions]: page(session), ...answers },
  })
const choose = async (name: string) => {
  // The menu button carries one of two labels, so the pattern accepts both.
  fireEvent.press(await screen.findByLabelText(/^(More actions|Open menu)$/))
  fireEvent.press(await screen.findByText(name))
}

test('the list shows links of every status until one is chosen, and names what it sells', async () => {
  // With automatic tax off, this link must not read "(plus tax)". `getByText` throws on two
  // matches, so the check below also proves that just one row has that text.
  const off = {
    ...link,
    id: 'plink_2',
    active: false,
    merchant_internal_label: 'Spring fair',
    automatic_tax: { enabled: false },
  }
  const app = await renderScreen(<PaymentLinksList />, {
    at: '/payments',
    answers: { [list]: page(link, off) },
  })
  await screen.findByText('Spring fair')
  expect(screen.getByText('$24.00 (plus tax)')).toBeOnTheScreen()

  // The empty page is served before the filter is applied, so the empty state can only come from a
  // new request.
  app.serve({ [list]: page() })
  fireEvent.press(screen.getByRole('button', { name: 'Status' }))
  fireEvent.press(await screen.findByRole('radio', { name: 'Deactivated' }))
  fireEvent.press(screen.getByRole('button', { name: 'Apply' }))
  await screen.findByText('No payment links found')
  // Without a chosen status, `active` is left out and links of both kinds come back. "Deactivated"
  // is sent as the text 'false'.
  expect(app.requests(list).map(({ input }) => input?.['active'])).toEqual([undefined, 'false'])
})

test('the detail shows what is sold, the settings and the payments', async () => {
  // Without a payment intent, a session of 2400 counts as not paid, but one with a total of 0 owes
  // nothing. Of the three sessions, just this one may read "Not paid".
  const abandoned = { ...session, id: 'cs_2', customer_details: null, payment_intent: null }
  const free = { ...abandoned, id: 'cs_3', amount_total: 0 }
  const app = await openLink({ answers: { [sessions]: page(session, abandoned, free) } })
  await screen.findByText('ida@example.com')
  expect(app.requests(sessions)).toMatchObject([{ input: { payment_link: 'plink_1', limit: '20' } }])
  expect(screen.getByTestId('product-price')).toHaveTextContent('$12.00 (plus tax)')
  expect(screen.getByText('Quantity: 2')).toBeOnTheScreen()
  expect(screen.getByText('Donate')).toBeOnTheScreen()
  expect(screen.getByText('Google Pay')).toBeOnTheScreen()
  expect(screen.getAllByText('Not paid')).toHaveLength(1)

  fireEvent.press(screen.getByText('ida@example.com'))
  expect(app.pathname()).toBe('/payments/payment/pi_1')
})

test('further payments load on request, and a failure says so', async () => {
  const app = await openLink({ answers: { [sessions]: { ...page(session), has_more: true } } })
  // The first page is already loaded, so the lost connection hits only the request for the next
  // one.
  app.serve({ [sessions]: loseConnection })
  fireEvent.press(await screen.findByRole('button', { name: 'Show more' }))
  const retry = await screen.findByRole('button', { name: 'Try again' })
  // A failed further page must leave the payments already listed in place.
  expect(screen.getByText('ida@example.com')).toBeOnTheScreen()

  const older = { ...session, id: 'cs_0', customer_details: { email: 'eva@example.com' } }
  app.serve({ [sessions]: page(older) })
  fireEvent.press(retry)
  expect(await screen.findByText('eva@example.com')).toBeOnTheScreen()
  // The retry has to add the older page to the first one, not replace it.
  expect(screen.getByText('ida@example.com')).toBeOnTheScreen()
})

test('who has paid while the QR code was shown is listed on return', async () => {
  AppState.currentState = 'active'
  const app = await openLink({ alsoMount: ['/sharePaymentLink'], answers: { [sessions]: page() } })
  await screen.findByText('No visits yet')
  fireEvent.press(screen.getByText('QR code'))
  // The payment arrives while the share screen covers the detail, so the detail must fetch its
  // sessions again to list it.
  app.serve({ [sessions]: page(session) })
  // Advances the fake clock by ten seconds within `act`, so that the updates this causes are
  // applied before the share screen is dismissed.
  await act(async () => jest.advanceTimersByTime(10_000))
  act(() => router.dismiss())
  expect(await screen.findByText('ida@example.com')).toBeOnTheScreen()
})

test('a link that fails to load can be tried again', async () => {
  const app = await openLink({ answers: { [read]: refuse(500, { message: 'Down' }) } })
  const retry = await screen.findByRole('button', { name: 'Try again' })
  app.serve({ [read]: link })
  fireEvent.press(retry)
  expect(await screen.findByText('Products')).toBeOnTheScreen()
})

test('turning a link off asks first, happens once, and is read again after a lost response', async () => {
  const app = await openLink({ look: '2026', answers: { [update]: loseConnection } })
  await choose('Deactivate link')
  fireEvent.press(await screen.findByText('Cancel'))
  // Cancelling the question must leave the server untouched.
  expect(app.requests(update)).toEqual([])

  // The update's answer gets lost, so the app can't know whether the link was switched. It has to
  // read the link again, and this answer is what it then finds.
  app.serve({ [read]: { ...link, active: false } })
  await choose('Deactivate link')
  const confirm = await screen.findByText('Deactivate')
  // Both presses fall into one `act`, before a new render could disable the button. The second
  // must be dropped all the same, which the single update request below proves.
  await act(async () => [fireEvent.press(confirm), fireEvent.press(confirm)])
  await screen.findByText('Deactivated')
  expect(app.requests(update)).toMatchObject([{ input: { active: false } }])

  // Somebody has turned it on again. With the old key, the server would only repeat its lost answer.
  app.serve({ [read]: link, [update]: { id: 'plink_1', object: 'payment_link', active: false } })
  // Brings the screen back to "Active", as the menu offers "Deactivate link" only for a link that
  // is on.
  await app.pullToRefresh()
  await screen.findByText('Active')
  await choose('Deactivate link')
  fireEvent.press(await screen.findByText('Deactivate'))
  await screen.findByText('Deactivated')
  // The idempotency key is compared as part of the serialised headers, so the test needs no header
  // name.
  const [first, second] = app.requests(update).map(({ headers }) => JSON.stringify(headers))
  expect(second).not.toBe(first)

  app.serve({ [update]: { id: 'plink_1', object: 'payment_link', active: true } })
  await choose('Activate link')
  await screen.findByText('Active')
  expect(app.toasts()).toContain('Payment link activated')
})

test('a link with an archived price has no switch, and says why', async () => {
  const app = await openLink({ answers: { [read]: { ...link, has_archived_dependencies: true } } })
  await screen.findByText(/because a product or price in it has been archived/)
  // The event names the actions on offer. `toMatchObject` also checks an array's length, so a
  // switch among them would fail the test.
  await waitFor(() =>
    expect(app.events('contextual_actions.viewed')).toMatchObject([
      { actions: ['ShareLink', 'CopyLink', 'OpenInWebTillbook'] },
    ]),
  )
})

test('a business that may not share links is offered no way to', async () => {
  await openLink({
    account: { payment_permissions: { ...mayDoAll, payment_link_sharing_enabled: false } },
  })
  // Waiting for an action that is still allowed shows that the actions have rendered. Without it,
  // the two absences would also hold on a screen that is still loading.
  await screen.findByText('View link')
  expect(screen.queryByText('Share link')).toBeNull()
  expect(screen.queryByText('QR code')).toBeNull()
})

test('the QR code holds the exact address, 0.6 of the screen wide, and can be shared', async () => {
  const share = jest.spyOn(sharing, 'share').mockResolvedValue(true)
  const app = await openLink({ alsoMount: ['/sharePaymentLink'] })
  fireEvent.press(await screen.findByText('QR code'))
  // The test renderer measures nothing, so the width is passed in by hand: 411 × 0.6 = 246.6,
  // which becomes a code size of 246.
  const layout = { width: 411, height: 800, x: 0, y: 0 }
  fireEvent(await screen.findByTestId('payment-link-share'), 'layout', { nativeEvent: { layout } })
  expect(screen.UNSAFE_getByType(QRCode).props).toMatchObject({ value: link.url, size: 246 })
  expect(app.title()).toBe('Share payment link')
  expect(screen.getAllByText('Mug')).not.toHaveLength(0)

  fireEvent.press(screen.getByRole('button', { name: 'Share link' }))
  expect(share).toHaveBeenCalledWith({ title: 'Mug', message: link.url })
})

test('"View link" opens the page within the press', async () => {
  const open = jest.spyOn(phoneLinks, 'open').mockResolvedValue()
  await openLink()
  fireEvent.press(await screen.findByText('View link'))
  // No `await` stands between the press and this check, so the address must be opened
  // synchronously.
  expect(open).toHaveBeenCalledWith(link.url)
})

test('a QR code without an address closes', async () => {
  // The route carries a name but no address, so there is nothing to encode and the user ends up on
  // the home screen.
  const app = await renderScreen('/sharePaymentLink?displayName=Mug')
  await waitFor(() => expect(app.pathname()).toBe('/home'))
})
