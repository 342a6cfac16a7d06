/*
 * Checks home's reports against the backend's data, then their details, order, error state and the
 * news sheet. Each test starts its own walk, because the first needs a colour scheme and others
 * arm faults at different moments; `afterEach` closes it. For the figures, the page's own requests
 * reveal which period it asked for, and `sumPayments` recomputes that period from the payment
 * list.
 */
import { waitForAnimations } from './checkAccessibility'
import { armFault, askForList, clearFaults, type Person, signIn, startWalk, type Walk } from './walk'

let walk: Walk
afterEach(() => walk.close())

const report = (name: string) => walk.page.getByTestId(`report-card-${name}`)

/** The volume and count of the payments since `start`, computed from the backend's payment list. */
async function sumPayments(person: Person, start: number): Promise<{ volume: string; count: number }> {
  // Refunded and disputed payments count with their full amount; nothing is subtracted for them.
  const paid = ['successful', 'refunded', 'partially_refunded', 'disputed']
  const query = new URLSearchParams([['limit', '1000'], ...paid.map((status) => ['status[]', status])])
  const path = `/ajax/payment_intents_with_legacy_charges?${query}`
  const all = await askForList<{ amount: number; created: number }>(walk, person, path)
  const payments = all.filter(({ created }) => created >= start)
  // Amounts are in cents: a sum of 1,234,567 becomes 12,345.67.
  const volume = payments.reduce((sum, { amount }) => sum + amount, 0) / 100
  // From 10,000 on, the amount is shortened to three digits: 12,345.67 reads $12.3K, while
  // 9,999.99 stays $9,999.99.
  const isShort = volume >= 10_000
  return {
    count: payments.length,
    volume: new Intl.NumberFormat('en-US', {
      style: 'currency',
      currency: 'USD',
      ...(isShort && { notation: 'compact', minimumFractionDigits: 0, maximumSignificantDigits: 3 }),
    }).format(volume),
  }
}

test.each([
  { look: 'classic', colorScheme: 'light', choosePeriod: ['4W'] },
  { look: '2026', colorScheme: 'dark', choosePeriod: ['Last 7 days', 'Last 4 weeks'] },
] as const)(
  'in the $look look, the figures of each period match its payments',
  async ({ look, colorScheme, choosePeriod }) => {
    walk = await startWalk({ colorScheme })
    const { page } = walk
    const ranges: { start: number; days: number }[] = []
    // Attached before the sign-in, or the requests that home makes on loading would be missed.
    page.on('request', (request) => {
      const { pathname, searchParams } = new URL(request.url())
      if (!pathname.endsWith('/net_volume')) return
      const start = Number(searchParams.get('start_time'))
      // The times are in seconds: a difference of 604,800 gives 7 days.
      ranges.push({ start, days: (Number(searchParams.get('end_time')) - start) / 86_400 })
    })
    const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: look === '2026' } })
    // Waits until two different starts are known for a period of this length, then looks for the
    // recomputed volume and count on the page.
    const expectFigures = async (days: number) => {
      // By length: a late refetch of the week must not pass for the four weeks. Today is only partly over.
      const findStarts = () =>
        new Set(ranges.filter((range) => Math.abs(range.days - days) < 2).map(({ start }) => start))
      // Each period is requested together with the previous one.
      while (findStarts().size < 2) await page.waitForTimeout(50)
      // The later start belongs to the current period, the earlier one to the period that it is
      // compared with.
      const { volume, count } = await sumPayments(person, Math.max(...findStarts()))
      // Without payments the test would merely look for zeros, which prove little.
      expect(count).toBeGreaterThan(0)
      await page.getByText(volume, { exact: true }).first().waitFor()
      await page.getByText(`${count}`, { exact: true }).first().waitFor()
    }
    await page.getByText('Successful payments').waitFor()
    await expectFigures(7)
    // The names are clicked in order: the 2026 look first needs a click on the current period, the
    // classic look goes straight to the new one.
    for (const name of choosePeriod) await page.getByText(name, { exact: true }).last().click()
    await expectFigures(28)

    if (look === 'classic') return
    await page.getByRole('button', { name: 'Previous period', exact: true }).click()
    await page.getByText('Previous year').click()
    await report('gross_volume')
      .getByText(/^\$.* previous year$/)
      .waitFor()
  },
)

test('a report opens, can be scrubbed, and links to its underlying records', async () => {
  walk = await startWalk()
  const { page } = walk
  await signIn(walk)
  await report('successful_charge_count').click()
  await page.waitForURL('**/home/reports?**')
  // Not `last()`: until this chart has loaded, that is the one of home beneath, and the browser would wait for it.
  const chart = page.getByTestId('line-chart-2026').nth(1)
  // The mouse button goes down wherever the pointer is, so the pointer has to be on the chart
  // first.
  await chart.hover()
  await page.mouse.down()
  const tooltip = page.getByTestId('chart-scrub-tooltip')
  await tooltip.waitFor()
  const label = tooltip.getByTestId('chart-scrub-tooltip-primary-label')
  const first = (await label.textContent()) ?? ''
  // The next wait looks for a label without this text, which means nothing if the text is empty.
  expect(first).not.toBe('')
  // Moves in five steps towards the left edge, so that the chart receives moves along the way and
  // the label changes.
  await page.mouse.move(60, (await chart.boundingBox())?.y ?? 0, { steps: 5 })
  await label.filter({ hasNotText: first }).waitFor()
  await page.mouse.up()
  await tooltip.waitFor({ state: 'detached' })

  await page.getByText('Recent successful payments').waitFor()
  await page.getByRole('button', { name: 'View all Recent successful payments' }).click()
  await page.waitForURL('**/chartList/successful_charge_count')
})

test('reports can be reordered, and the order is saved', async () => {
  walk = await startWalk()
  const { page } = walk
  await signIn(walk)
  await report('gross_volume').waitFor()
  await page.getByRole('button', { name: 'Edit', exact: true }).click()
  const handle = page.getByRole('button', { name: 'Drag to reorder Gross volume' })
  await handle.hover()
  const { x, y } = (await handle.boundingBox()) ?? { x: 0, y: 0 }
  await page.mouse.down()
  // The target is relative to the handle's top left corner, 90 pixels down, enough to pass the
  // next report. The steps in between let the drag follow the pointer.
  await page.mouse.move(x + 20, y + 90, { steps: 10 })
  await page.mouse.up()
  await page.getByRole('button', { name: 'Close', exact: true }).click()

  // The locator is evaluated anew at each use, so it also serves after the reload. Combined with
  // `and`, it matches once the first card is the net volume.
  const first = page.getByTestId(/^report-card-/).first()
  await first.and(report('net_volume')).waitFor()
  await page.reload()
  await first.and(report('net_volume')).waitFor()
  expect(await first.getAttribute('data-testid')).toBe('report-card-net_volume')
})

test('a chart that fails to load shows an error, and loads on retry', async () => {
  walk = await startWalk()
  const { page } = walk
  // The high count keeps the chart failing through repeated requests until the faults are cleared,
  // which must happen before the tap.
  await armFault(walk, { match: '/ajax/charts/gross_volume', status: 500, times: 1000 })
  await signIn(walk)
  const failure = page.getByText('Could not be loaded. Tap to try again.')
  await failure.waitFor()
  await report('gross_volume').getByText('—').waitFor()
  await clearFaults(walk)
  await failure.click()
  // The summary and the report card both show this figure, so both have to recover from the one
  // retry.
  await page
    .getByTestId('home-summary-gross-volume')
    .getByText(/yesterday/)
    .waitFor()
  await report('gross_volume').getByText(/^\$/).first().waitFor()
  await failure.waitFor({ state: 'detached' })
  expect(await failure.count()).toBe(0)
})

test('a link to What’s New shows its header, and the content that arrives after it', async () => {
  walk = await startWalk()
  const { page, address } = walk
  await signIn(walk)
  // The delay holds the content back behind the header, which is the case where the content could
  // be laid out wrongly.
  await armFault(walk, { match: '/ui/whats_new', delay: 1500, times: 2 })
  await page.goto(`${address}/whatsNew`)
  await page.getByText('Your reports, in your order').waitFor()
  // The sheet slides in: two positions compare only once it rests.
  await waitForAnimations(page)
  const header = await page.getByRole('heading', { name: "What's new" }).boundingBox()
  const item = await page.getByText('Your reports, in your order').boundingBox()
  // The item must start below the header's lower edge: a header at 100 that is 40 high needs an
  // item beyond 140.
  expect(item!.y).toBeGreaterThan(header!.y + header!.height)
})
