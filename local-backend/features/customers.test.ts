/*
 * Drives the customer endpoints over HTTP, together with the payments, setup intents, invoices and
 * web pages that refer to customers. `signIn` gives each test a new person with helpers for
 * reading, posting and listing. Several tests write first and then read back through another
 * endpoint, so the order of their calls matters.
 */
import { createTestBackend } from '../testing'

const { request, addPerson, getAddresses } = createTestBackend()

type List<Row> = { data: Row[]; has_more: boolean; total_count?: number }
type Customer = { id: string; created: number; name: string; email: string | null; type?: string }
type PaymentRow = {
  id: string
  customer_id: string | null
  customer_deleted: boolean
  guest_customer_id: string | null
}

async function signIn(as?: string) {
  const { get, headers } = await addPerson(as)
  // The body is form-encoded, so values are sent as strings. A refusal is returned like any other
  // answer, to be matched by the test.
  const post = async <Answer = Customer>(path: string, input: Record<string, string>) => {
    const answer = await request(path, { method: 'POST', headers, body: new URLSearchParams(input) })
    return (await answer.json()) as Answer
  }
  // `input` is spread last, so a test can replace the default limit, as the paging check does.
  const list = async <Row = Customer>(path: string, input: Record<string, string> = {}) =>
    (await get<List<Row>>(path, { limit: '300', ...input })).data
  return { get, post, list }
}

const payments = '/ajax/payment_intents_with_legacy_charges'

test('the unified list pages through the customers and guests of a period, newest first', async () => {
  const { list } = await signIn()
  const since = Math.floor(Date.now() / 1000) - 7 * 86_400
  const period = { 'created[gte]': String(since) }
  const all = await list('/v1/unified_customers_list', period)
  const customers = (await list('/v1/customers')).filter(({ created }) => created >= since)
  // `flatMap` with an empty array drops the rows that have no guest.
  const guests = (await list<PaymentRow>(payments, period)).flatMap((row) => row.guest_customer_id ?? [])

  // Both sides are sorted by id because this line checks only who is in the list; the order is
  // checked next.
  expect(all.map(({ id }) => id).sort()).toEqual([...customers.map(({ id }) => id), ...guests].sort())
  // The sort is stable, so rows created in the same second keep their places and cannot fail the
  // check.
  expect(all).toEqual([...all].sort((one, other) => other.created - one.created))
  // The cursor itself is not repeated: after the fifth row, index 4, a page of five holds indexes
  // 5 to 9.
  expect(await list('/v1/unified_customers_list', { limit: '5', starting_after: all[4]!.id })).toEqual(
    all.slice(5, 10),
  )
})

test('a customer is created and corrected; a refused change leaves it as it was', async () => {
  const { get, post } = await signIn()
  const { id } = await post('/v1/customers', { name: 'Ida', email: ' ida@example.com ' })
  const path = `/v1/customers/${id}`
  // The name is valid and only the email is not. The read that follows still finds the old name,
  // so nothing may be written before all fields are checked.
  expect(await post(path, { name: 'Eve', email: 'ida@a..b' })).toMatchObject({
    error: { code: 'email_invalid' },
  })
  expect(await get(path)).toMatchObject({ name: 'Ida', email: 'ida@example.com', currency: null })
  // An empty email clears the field to null, while the name, which was not sent, stays.
  expect(await post(path, { email: '' })).toMatchObject({ name: 'Ida', email: null })

  const cardHolder = await signIn('cardHolder')
  expect(await cardHolder.post('/v1/customers', { name: 'Ida' })).toMatchObject({
    error: { code: 'forbidden' },
  })
})

test('a payment without a customer takes one, once', async () => {
  const { get, post, list } = await signIn()
  // Rows with a guest are passed over too, since the payment must have neither kind of payer
  // record.
  const payment = (await list<PaymentRow>(payments)).find(
    (row) => !row.customer_id && !row.guest_customer_id,
  )!
  const { id: customer } = await post('/v1/customers', { name: 'Ida' })
  const assign = () => post(`/v1/payment_intents/${payment.id}`, { customer })

  expect(await assign()).toMatchObject({ customer })
  // The second try is refused even though it names the same customer.
  expect(await assign()).toMatchObject({ error: { code: 'bad_request' } })
  expect(await list(payments, { customer })).toMatchObject([{ id: payment.id, customer_name: 'Ida' }])
  expect(await get(`/v1/customers/${customer}`)).toMatchObject({ spend_data: { num_payments: 1 } })
})

test('a deleted customer can be read through its payment, but not changed', async () => {
  const { get, post, list } = await signIn()
  // The id comes from a payment that outlived its customer. An id that no record names, as in the
  // last check, is an error instead of a deleted record.
  const path = `/v1/customers/${(await list<PaymentRow>(payments)).find((row) => row.customer_deleted)?.customer_id}`
  expect(await get(path)).toMatchObject({ deleted: true })
  expect(await post(path, { name: 'Ida' })).toMatchObject({ error: { code: 'resource_missing' } })
  expect(await get('/v1/customers/cus_unknown')).toMatchObject({ error: { code: 'resource_missing' } })
})

test('a setup intent saves one card, also after a decline, and only with its secret', async () => {
  const { post, list } = await signIn()
  const { id: customer } = await post('/v1/customers', { name: 'Ida' })
  const { id, client_secret } = await post<{ id: string; client_secret: string }>('/v1/setup_intents', {
    customer,
  })
  // Sent without the person's headers, so the client secret is all that gives access.
  const confirm = async (payment_method: string, secret = client_secret) => {
    const body = new URLSearchParams({ payment_method, client_secret: secret })
    return (await request(`/v1/setup_intents/${id}/confirm`, { method: 'POST', body })).status
  }

  expect(await confirm('pm_sample_accepted', 'guessed')).toBe(404)
  // A decline must leave the intent open, or the accepted card below could not be saved.
  expect(await confirm('pm_sample_declined')).toBe(402)
  expect(await list('/v1/payment_methods', { customer })).toEqual([])
  // The elements are awaited one after the other. Repeating a successful confirmation answers 200
  // again but must not add a second card.
  expect([await confirm('pm_sample_accepted'), await confirm('pm_sample_accepted')]).toEqual([200, 200])
  expect(await list('/v1/payment_methods', { customer })).toHaveLength(1)
})

test("a customer's invoices are counted across pages, and the paid ones name that customer's payments", async () => {
  const { get, list } = await signIn()
  const customer = (await list('/v1/customers')).find(({ name }) => name === 'Marta Lindqvist')!.id
  type Invoice = { paid: boolean; total: number; payment_intent: { amount: number; customer: string } }
  const all = await list<Invoice>('/v1/invoices', { customer, 'expand[]': 'data.payment_intent' })
  const paid = all.filter((invoice) => invoice.paid)

  // The count covers all the invoices, not just the three on this page.
  expect(await get('/v1/invoices', { customer, limit: '3' })).toMatchObject({
    has_more: true,
    total_count: all.length,
  })
  // Makes sure that the comparison below has invoices to work on.
  expect(paid.length).toBeGreaterThan(3)
  // Compared by position, so each paid invoice must match its own payment in both amount and
  // customer.
  expect(paid.map(({ payment_intent }) => payment_intent)).toMatchObject(
    paid.map(({ total }) => ({ amount: total, customer })),
  )
})

// The first path carries an encoded `<b>`, which has to appear on the page as text and not as
// markup.
test.each([
  ['/acct_Bakery/id/%3Cb%3E', '<h1>&#60;b&#62;</h1>'],
  ['/acct_Bakery/test/invoiceitems/ii_1', 'in test mode'],
])('the web page at %s names its object', async (path, text) => {
  expect(await (await fetch(getAddresses().pages + path)).text()).toContain(text)
})
