/*
 * Compares the payments list and a payment's details with rows read from the backend. Each test
 * picks a payment from those rows by the traits it needs, then looks for its amount or id on the
 * screen, so no id is written into the tests. Three tests go through the list or the details in
 * each look; the last two open links and check what lies below the payment after going back.
 */
import {
  askForList,
  button,
  dollars,
  goBack,
  lastButton,
  looks,
  scrollTo,
  type SignedInWalk,
  startSignedIn,
} from './walk'

/**
 * `amount` is in cents, and `customer_id` is null for a payment without a customer.
 */
type Row = { id: string; amount: number; customer_id: string | null }

/** Fetches the business's payments directly from the backend, newest first. */
function readPayments(walk: SignedInWalk, status?: string): Promise<Row[]> {
  const filter = status ? `&status[]=${status}` : ''
  return askForList(walk, walk.person, `/ajax/payment_intents_with_legacy_charges?limit=100000${filter}`)
}

test.each(looks)(
  'in the $look look, filters and pages lead to the oldest failed payment of two years',
  async (look) => {
    const walk = await startSignedIn(look)
    const { page } = walk
    const failed = await readPayments(walk, 'failed')
    // The rows are newest first, so the last one is the oldest.
    const oldest = failed.at(-1)
    expect(failed.length).toBeGreaterThan(40)

    await page.getByRole('tab', { name: 'Payments' }).first().click()
    await button(page, 'Status').click()
    await page.getByText('Failed', { exact: true }).last().click()
    await button(page, 'Apply').click()
    await button(page, 'Created').click()
    await page.getByText('Is in the last').click()
    await page.getByRole('textbox').last().fill('730')
    await button(page, 'Apply').click()
    // With the last succeeded row gone, the filter has taken effect. Scrolling earlier would
    // search the unfiltered list.
    await page.getByText('Succeeded').first().waitFor({ state: 'detached' })

    // Cents become the text on the row: 1250 gives $12.50.
    const amount = page.getByText(`$${((oldest?.amount ?? 0) / 100).toFixed(2)}`).last()
    await page.getByText('Failed', { exact: true }).last().hover()
    await scrollTo(page, amount, 4000)
    await amount.click()
    // Other payments may have the same amount; the id shows that the right one was opened.
    await page.getByText(oldest?.id ?? '', { exact: true }).waitFor()
    await page.getByText('The bank returned the decline code').waitFor()
  },
)

test.each(looks)(
  'in the $look look, a payment leads to its dispute and to all payments with its card',
  async (look) => {
    const walk = await startSignedIn(look)
    const { page } = walk
    const payments = await readPayments(walk)
    // Picks a recent payment whose card has more payments than the card's page shows.
    const disputed = (await readPayments(walk, 'disputed')).find(({ id, customer_id }) => {
      // Without a customer this list is empty, so such a payment is never picked.
      const own = payments.filter((payment) => customer_id && payment.customer_id === customer_id)
      // With six payments by the customer and the disputed one third among them, the test passes 6
      // > 3 and 2 < 5.
      return own.length > 3 && own.findIndex((payment) => payment.id === id) < 5
    })
    await page.goto(`${walk.address}/payments/payment/${disputed?.id}`)

    await page.getByText(/^(Won|Lost|Needs Response|Under Review)$/).click()
    await page.getByText('Disputed payment').waitFor()
    await goBack(page)
    await page.getByText(/••••/).click()
    await page.getByText('Fingerprint').waitFor()
    await page.getByRole('button', { name: /^View all \d+ total$/ }).click()
    await page.waitForURL('**/searchPayments/**')
    const amount = `$${((disputed?.amount ?? 0) / 100).toFixed(2)}`
    await page.getByText(amount).last().waitFor()
    const status = page.getByText('Disputed', { exact: true }).last()
    await status.waitFor()
    expect(await status.isVisible()).toBe(true)
  },
)

test.each(looks)(
  'in the $look look, the thirtieth payment shows its refund after going back',
  async (look) => {
    const walk = await startSignedIn(look)
    const { page } = walk
    const payments = (await readPayments(walk)).slice(0, 40)
    const successful = await readPayments(walk, 'successful')
    // Takes a successful payment from the thirtieth to the fortieth whose amount occurs once among
    // the forty, so that the amount is enough to recognise its row.
    const { amount } = payments.find(
      (payment, index) =>
        index >= 29 &&
        successful.some(({ id }) => id === payment.id) &&
        payments.filter((other) => other.amount === payment.amount).length === 1,
    )!
    // The backslash escapes the dollar sign in front of the amount, which would otherwise mean the
    // end of the text. For $12.50 the pattern is `^\$12.50.*Succeeded`.
    const row = (status: string) => lastButton(page, new RegExp(`^\\${dollars(amount)}.*${status}`))
    await page.getByRole('tab', { name: 'Payments' }).first().click()
    await lastButton(page, /^\$/).hover()
    await scrollTo(page, row('Succeeded'))
    await row('Succeeded').click()
    await lastButton(page, 'Refund').click()
    await page.getByTestId('amount-input-pos').fill('0.50')
    await lastButton(page, 'Refund').click()
    await lastButton(page, 'Done').click()
    await goBack(page)
    // The same amount with a new status: the row must have been updated after the refund of $0.50.
    await row('Partially Refunded').waitFor()
    // The list has stayed where it was.
    expect((await row('Partially Refunded').boundingBox())?.y).toBeLessThan(700)
  },
)

test('a link lands on the payment, with home below it', async () => {
  const walk = await startSignedIn({ colorScheme: 'light', isNew: true })
  const { page } = walk
  const [payment] = await readPayments(walk, 'successful')
  await page.goto(`${walk.address}/home/payment/${payment?.id}`)
  await page.getByText(payment?.id ?? '', { exact: true }).waitFor()
  await goBack(page)
  await page.getByText(payment?.id ?? '', { exact: true }).waitFor({ state: 'detached' })
  // Compares the whole path, since the address of the payment also begins with /home.
  await page.waitForURL(({ pathname }) => pathname === '/home')
  expect(new URL(page.url()).pathname).toBe('/home')
})

test('a link to a page and a payment shows the page after going back from the payment', async () => {
  const walk = await startSignedIn({ colorScheme: 'dark', isNew: false })
  const { page } = walk
  const [payment] = await readPayments(walk, 'successful')
  const link = `deepLinkSection=subscriptions&deepLinkDetail=payment/${payment?.id}`
  await page.goto(`${walk.address}/payments?${link}`)
  await page.getByText(payment?.id ?? '', { exact: true }).waitFor()
  await goBack(page)
  // Requires the tab to be selected, because the tab itself may be there on other pages of
  // payments too.
  await page.getByRole('tab', { name: 'Subscriptions', selected: true }).waitFor()
  // The payments page is off screen to the left.
  expect((await page.getByText('Succeeded').first().boundingBox())?.x).toBeLessThan(0)
})
