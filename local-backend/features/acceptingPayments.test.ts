/*
 * Runs whole payment flows through the HTTP endpoints: card confirmation, a payment in a foreign
 * currency, and a paper check that pays part of an invoice. Each test signs in through a helper
 * that returns the person together with a JSON `post`, then creates an intent, confirms it and
 * reads the result back from a listing or the balance. The order of calls matters throughout,
 * since the later expectations depend on the state that earlier calls left in the ledger.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Intent = { id: string; client_secret: string; status: string; error?: { code: string } }

async function signIn(as?: string) {
  const person = await addPerson(as)
  const post = async <Answer = Intent>(path: string, input: object, secret?: string) => {
    // A secret replaces the person's own headers instead of joining them, so a call that passes
    // one proves that the secret alone is enough.
    const headers = secret ? { authorization: `Bearer ${secret}` } : person.headers
    const answer = await request(path, { method: 'POST', headers, body: JSON.stringify(input) })
    return (await answer.json()) as Answer
  }
  return { ...person, post }
}

test('a payment is made once, by whoever holds its secret, and the card decides', async () => {
  const { post, get } = await signIn()
  const intent = await post('/v1/payment_intents', { amount: 12_50, currency: 'usd' })
  const confirm = (payment_method: string) =>
    post(`/v1/payment_intents/${intent.id}/confirm`, { payment_method }, intent.client_secret)

  // The declined card goes first: a failed payment stays open, so the same intent can still take
  // the accepted card. After that success both another confirmation and a cancellation are
  // refused.
  expect(await confirm('pm_sample_declined')).toMatchObject({ error: { code: 'card_declined' } })
  expect(await confirm('pm_sample_accepted')).toMatchObject({ status: 'succeeded' })
  const closed = { error: { code: 'payment_intent_unexpected_state' } }
  expect(await confirm('pm_sample_accepted')).toMatchObject(closed)
  expect(await post(`/v1/payment_intents/${intent.id}/cancel`, {})).toMatchObject(closed)

  // With a limit of 1 this expects the payment just made, and sees it as the account's listing
  // shows it, not as the confirm call returned it.
  const { data } = await get<{ data: object[] }>('/ajax/payment_intents_with_legacy_charges', { limit: '1' })
  expect(data).toMatchObject([{ id: intent.id, amount: 12_50, display_status: 'succeeded' }])
})

test('yen arrive as dollars', async () => {
  const { post, get } = await signIn()
  type Balance = { currency: string; available_soon: number }
  const pending = async () => (await get<{ data: Balance[] }>('/v1/balance/summary')).data
  // The balance is read before and after, because the account may already hold pending money; only
  // the difference belongs to this payment.
  const before = await pending()
  const intent = await post('/v1/payment_intents', { amount: 10_000, currency: 'jpy' })
  await post(`/v1/payment_intents/${intent.id}/confirm`, { payment_method: 'pm_sample_accepted' })
  const after = await pending()
  // The payment must not open a yen balance: the list of currencies stays as it was, in the same
  // order, which also makes index 0 comparable below.
  expect(after.map(({ currency }) => currency)).toEqual(before.map(({ currency }) => currency))
  // The 10,000 yen become 6,700 cents. The fee is 194 cents (2.9% of 6,700, rounded) plus a fixed
  // 30, so the balance grows by 6,476.
  expect((after[0]?.available_soon ?? 0) - (before[0]?.available_soon ?? 0)).toBe(67_00 - (1_94 + 30))
})

test('a check is verified at its third read, pays part of an invoice, and pays only once', async () => {
  const { post, get, headers } = await signIn()
  const upload = async () => {
    const body = new FormData()
    body.append('file', new Blob(['image']), 'check.jpg')
    body.append('purpose', 'check')
    const answer = await request('/v1/files', { method: 'POST', headers, body })
    return ((await answer.json()) as { id: string }).id
  }
  const { data: customers } = await get<{ data: { id: string }[] }>('/v1/customers', { limit: '1' })
  const invoice = await post('/ajax/invoices/create_invoice_payment', {
    customer: customers[0]?.id,
    amount: 100_00,
    currency: 'usd',
    days_until_due: 30,
  })
  const images = { front_image: await upload(), back_image: await upload() }
  const check = await post('/v1/us_paper_checks', { amount: 40_00, currency: 'usd', ...images })
  // The reads run one after another because the status depends on how often the check has been
  // read: two reads still see it processing, and the third sees it verified. Only then does the
  // test try to pay with it.
  const statuses = []
  for (let read = 0; read < 3; read++) {
    statuses.push((await get<Intent>(`/v1/us_paper_checks/${check.id}`)).status)
  }
  expect(statuses).toEqual(['processing', 'processing', 'verified'])

  // Every call makes a new intent for the same check and invoice, so a refusal of the second
  // cannot come from an intent that is closed already.
  const pay = async () => {
    const intent = await post('/v1/payment_intents', {
      amount: 40_00,
      currency: 'usd',
      payment_method_types: ['check_scan'],
    })
    // The invoice is attached before the confirmation, since confirming is the step that looks up
    // the attached invoice and credits it.
    await post(`/v1/invoices/${invoice.id}/attach_payment`, { payment_intent: intent.id })
    const payment_method_data = { type: 'check_scan', check_scan: { token: check.id } }
    return post(`/v1/payment_intents/${intent.id}/confirm`, { payment_method_data })
  }
  expect(await pay()).toMatchObject({ status: 'succeeded' })
  // The invoice still has room for another 40.00, so attaching succeeds and the refusal comes from
  // the check. The remainder below is 100.00 - 40.00 = 60.00, which shows that the refused payment
  // was not counted.
  expect(await pay()).toMatchObject({ error: { code: 'check_already_deposited' } })
  const { data: invoices } = await get<{ data: object[] }>('/v1/invoices', { limit: '1' })
  expect(invoices).toMatchObject([{ id: invoice.id, amount_remaining: 60_00, status: 'open' }])
})
