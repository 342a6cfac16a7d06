/*
 * Drives the backend's billing endpoints through requests made as a signed-in person, and compares
 * the answers with each other more than with fixed numbers. The tests share the one backend
 * created below, and each adds its own person before doing anything else. Most go through signIn,
 * whose helpers carry that person's headers, while the upload test uses the raw request. Expected
 * amounts and counts are read first and compared after the change, so the order of steps within a
 * test matters.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Row = { id: string; [field: string]: unknown }
type List<Item = Row> = { data: Item[]; has_more: boolean }
type Preview = { amount_due: number; currency: string }

async function signIn(as?: string) {
  const { get, headers } = await addPerson(as)
  // The status of the answer is not looked at, so a refusal comes back as an ordinary object with
  // an error field, which the tests then match. Answer is only a cast and checks nothing at run
  // time.
  const send = async <Answer = Row>(path: string, input: object = {}, method = 'POST') => {
    const answer = await request(path, { method, headers, body: JSON.stringify(input) })
    return (await answer.json()) as Answer
  }
  // The caller's input is spread last, so a limit given there replaces 300. The has_more flag is
  // dropped, so a list longer than the limit would be seen only in part.
  const list = async (path: string, input: Record<string, string> = {}) =>
    (await get<List>(path, { limit: '300', ...input })).data
  // Customers are looked up by exact name. If none matches, reading the id of undefined throws and
  // the test stops here.
  const customerNamed = async (name: string) =>
    (await list('/v1/customers')).find((customer) => customer['name'] === name)!.id
  return { get, send, list, customerNamed }
}

const monthly = { interval: 'month', interval_count: 1 }

test('a new subscription charges what its preview says, and is found in every list', async () => {
  const { get, send, list, customerNamed } = await signIn()
  const customer = await customerNamed('Marta Lindqvist')
  const prices = await list('/v1/prices', { active: 'true' })
  // The first filter also drops prices whose recurring is null, which is why the second can read
  // interval_count without a check. A price charged every 3 months passes the first filter and
  // fails the second.
  const items = prices
    .filter(
      ({ recurring, currency }) =>
        currency === 'usd' && (recurring as typeof monthly | null)?.interval === 'month',
    )
    .filter(({ recurring }) => (recurring as typeof monthly).interval_count === 1)
    .map(({ id }) => ({ price: id, quantity: 25 }))
  // Without this check, a filter that matched next to nothing would leave the amounts below
  // proving very little.
  expect(items.length).toBeGreaterThan(5)

  const preview = await send<Preview>('/v1/invoices/create_preview', {
    customer,
    subscription_details: { items },
  })
  // The customer may have subscriptions already, so the test expects one more than before and no
  // fixed number.
  const before = await list('/v1/subscriptions', { customer })
  const { id } = await send('/v1/subscriptions', { customer, items })
  expect(await list('/v1/subscriptions', { customer })).toHaveLength(before.length + 1)

  // An empty rest means there is at most one invoice, and the match below fails on undefined, so
  // together they demand exactly one.
  const [invoice, ...others] = await list('/v1/invoices', { subscription: id })
  expect(others).toEqual([])
  expect(invoice).toMatchObject({ total: preview.amount_due, status: 'paid' })
  // The limit of 1 replaces the default 300, so this relies on the newest payment being listed
  // first.
  const [payment] = await list('/ajax/payment_intents_with_legacy_charges', { customer, limit: '1' })
  expect(payment).toMatchObject({ amount: preview.amount_due, display_status: 'succeeded' })
  expect(await get(`/v1/payment_intents/${payment!.id}`)).toMatchObject({ invoice: invoice!.id })
  // An array inside toMatchObject must have the same length, so the search has to find this
  // subscription and nothing else.
  expect(await get('/v1/tillbook_search', { query: id })).toMatchObject({ data: [{ id }] })
})

test('a subscription that the customer cannot have makes nothing', async () => {
  const { send, list, customerNamed } = await signIn()
  const prices = await list('/v1/prices')
  // The prices were listed without the active filter, because one case below needs a price that is
  // no longer active.
  const priced = (nickname: string) => ({ price: prices.find((price) => price['nickname'] === nickname)!.id })
  const marta = await customerNamed('Marta Lindqvist')
  const hana = await customerNamed('Hana Sato')
  const counts = async () =>
    Promise.all(
      ['/v1/subscriptions', '/v1/invoices', '/ajax/payment_intents_with_legacy_charges'].map(
        async (path) => (await list(path, { customer: hana })).length,
      ),
    )
  // Taken before the refusals and compared after them, so a subscription, invoice or payment left
  // behind for this customer would show as a higher count.
  const before = await counts()
  // Each row holds the customer, the items and the expected error code. The const assertion keeps
  // the rows as tuples, so the loop can take them apart with their types.
  const refused = [
    [hana, [priced('Monthly')], 'card_declined'],
    [marta, [priced('Monthly, Europe')], 'customer_currency_mismatch'],
    [marta, [priced('Monthly'), priced('Yearly')], 'prices_do_not_match'],
    [marta, [priced('Founding members')], 'price_inactive'],
    [marta, [], 'parameter_invalid'],
  ] as const
  for (const [customer, items, code] of refused) {
    expect(await send('/v1/subscriptions', { customer, items })).toMatchObject({ error: { code } })
  }
  expect(await counts()).toEqual(before)
})

test('with an expired card, a subscription waits for its first payment', async () => {
  const { send, list, customerNamed } = await signIn()
  const customer = await customerNamed('Walter Ames')
  const price = (await list('/v1/prices')).find(({ nickname }) => nickname === 'Monthly')!.id
  const { id, status } = await send('/v1/subscriptions', { customer, items: [{ price }] })
  expect(status).toBe('incomplete')
  // The one-element array demands exactly one invoice, which stays open because the payment did
  // not go through.
  expect(await list('/v1/invoices', { subscription: id })).toMatchObject([{ status: 'open', paid: false }])
})

test('a subscription ends with its period or at once; an operator asks first', async () => {
  const { send, list, get } = await signIn()
  // Two subscriptions are needed, since one is set to end later and the other is ended at once.
  const [one, other] = await list('/v1/subscriptions', { status: 'active' })
  const path = `/v1/subscriptions/${one!.id}`
  // The subscription stays active for now, and cancel_at must equal the period end that was read
  // before the change.
  expect(await send(path, { cancel_at_period_end: true })).toMatchObject({
    status: 'active',
    cancel_at: one!['current_period_end'],
    cancel_at_period_end: true,
  })
  // A subscription that is about to end has no next invoice to preview, so an error is expected.
  expect(await send('/v1/invoices/create_preview', { subscription: one!.id })).toHaveProperty('error')
  await send(`/v1/subscriptions/${other!.id}`, {}, 'DELETE')
  expect(await get(`/v1/subscriptions/${other!.id}`)).toMatchObject({ status: 'canceled' })

  const operator = await signIn('analyst')
  const [third] = await operator.list('/v1/subscriptions', { status: 'active' })
  expect(await operator.send(`/v1/subscriptions/${third!.id}`, {}, 'DELETE')).toMatchObject({
    error: { code: 'approval_required' },
  })
})

test('an open invoice is settled once; its lines and tax add up, and its payments page', async () => {
  const { send, list, get } = await signIn()
  const all = await list('/v1/invoices')
  expect(all.length).toBeGreaterThan(40)
  // The sum starts at the tax, so lines of 1000 and 500 with a tax of 120 must give a total of
  // 1620. Number turns a null tax into 0.
  for (const { lines, tax, total } of all) {
    const amounts = (lines as List<{ amount: number }>).data.map(({ amount }) => amount)
    expect(amounts.reduce((sum, amount) => sum + amount, Number(tax))).toBe(total)
  }
  const pastDue = await list('/v1/invoices', { past_due: 'true' })
  expect(pastDue.length).toBeGreaterThan(1)
  // Invoices past due must be fewer than the open ones, which shows that the filter does more than
  // select by status.
  expect(pastDue.length).toBeLessThan((await list('/v1/invoices', { status: 'open' })).length)

  // Read before paying, because a payment made out of band must settle the invoice without moving
  // the balance.
  const balance = await get('/v1/balance')
  const path = `/v1/invoices/${pastDue[0]!.id}`
  expect(await send(`${path}/pay`, { paid_out_of_band: true })).toMatchObject({
    status: 'paid',
    amount_remaining: 0,
  })
  expect(await get('/v1/balance')).toEqual(balance)
  expect(await send(`${path}/void`)).toMatchObject({ error: { code: 'invoice_not_open' } })

  // The invoice with a description is the one expected to have 21 payments: a first page of 20
  // with more to come, then a single one after the twentieth.
  const inParts = all.find(({ description }) => description !== null)!
  const payments = `/v1/invoices/${inParts.id}/payments`
  const first = await get<List>(payments, { limit: '20' })
  expect([first.data.length, first.has_more]).toEqual([20, true])
  expect(await list(payments, { starting_after: first.data[19]!.id })).toHaveLength(1)
})

test('a new product is sold by a link at its price, until the link is turned off', async () => {
  const { send, list } = await signIn()
  const product = await send<Row & { prices: List }>('/v1/products', {
    name: 'Plum cake',
    default_price_data: { currency: 'usd', unit_amount: 1250, recurring: monthly },
  })
  // The cast to a one-element tuple lets the price be taken apart without a check for undefined.
  const [{ id: price, tax_behavior }] = product.prices.data as [Row]
  expect(tax_behavior).toBe('exclusive')
  const link = await send<Row & { url: string }>('/v1/payment_links', {
    line_items: [{ price, quantity: 3, adjustable_quantity: { enabled: true, minimum: 1, maximum: 9 } }],
  })
  // 3 pieces at 1250 minor units make 3750, which the page shows as $37.50.
  expect(link).toMatchObject({ tillbook_computed: { amount_total: 3750, interval: 'month' } })
  expect((await list('/v1/payment_links', { active: 'true' }))[0]!.id).toBe(link.id)
  // Fetches the page anew on each call and without the person's headers, as a buyer would, so the
  // second read sees that the link is off.
  const read = async () => (await fetch(link.url)).text()
  expect(await read()).toContain('$37.50')
  await send(`/v1/payment_links/${link.id}`, { active: false })
  expect(await read()).toContain('no longer active')
  expect(await send('/v1/products', { name: ' ' })).toHaveProperty('error')
})

test('an uploaded picture is served at its link; one that is too large is refused', async () => {
  const { headers } = await addPerson()
  // The form goes straight to request, since signIn's send would turn the body into JSON.
  const upload = (size: number) => {
    const body = new FormData()
    body.append('file', new File([new Uint8Array(size)], 'cake.png', { type: 'image/png' }))
    body.append('purpose', 'product_image')
    body.append('file_link_data[create]', 'true')
    return request('/v1/files', { method: 'POST', headers, body })
  }
  const { links } = (await (await upload(1000)).json()) as { links: List<Row & { url: string }> }
  const picture = await fetch(links.data[0]!.url)
  expect(picture.headers.get('content-type')).toBe('image/png')
  expect((await picture.arrayBuffer()).byteLength).toBe(1000)
  // One byte above 8 MiB, or 8388609 bytes, is the smallest size that must be refused.
  expect((await upload(8 * 1024 * 1024 + 1)).status).toBe(413)
})
