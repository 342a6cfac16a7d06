/*
 * Checks the payment list and refunds through whole requests to a test backend. Each test signs in
 * a new person and gets a function that sends a GET, or a POST when it is given a key and an
 * input.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Row = { id: string; created_ts: number; display_status: string }
type Page = { data: Row[]; has_more: boolean }
type Charge = { id: string; amount: number; amount_refunded: number; customer: unknown }

async function signIn() {
  const person = await addPerson()
  return async <Answer>(path: string, change?: { key: string; input: object }) => {
    const headers = { ...person.headers, 'idempotency-key': change?.key ?? '' }
    const sent = change && { method: 'POST', body: JSON.stringify(change.input) }
    const answer = await request(path, { ...sent, headers })
    return (await answer.json()) as Answer
  }
}

const listPath = '/ajax/payment_intents_with_legacy_charges'

test('the list pages through every payment of two years once, newest first', async () => {
  const ask = await signIn()
  const rows: Row[] = []
  // `page` is undefined at first, so at least one request is sent. Later rounds continue from the
  // timestamp of the last row.
  for (let page: Page | undefined; !page || page.has_more;) {
    const cursor = rows.at(-1)?.created_ts ?? ''
    page = await ask<Page>(`${listPath}?limit=1000&starting_after_ts=${cursor}`)
    rows.push(...page.data)
  }
  expect(rows.length).toBeGreaterThan(4000)
  // A cursor that let a row through twice would make the set smaller than the list.
  expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length)
  expect(rows.map((row) => row.created_ts)).toEqual(
    rows.map((row) => row.created_ts).sort((one, other) => other - one),
  )
  const failed = await ask<Page>(`${listPath}?limit=1000&status[]=failed`)
  // Filtering must not change the cursor values either, since whole rows are compared.
  expect(failed.data).toEqual(rows.filter((row) => row.display_status === 'failed'))
})

test('a refund that is sent again under its key gives the money back once', async () => {
  const ask = await signIn()
  const { data } = await ask<Page>(`${listPath}?limit=1&status[]=successful`)
  const intent = await ask<{ latest_charge: Charge }>(
    `/v1/payment_intents/${data[0]?.id}?expand[]=latest_charge`,
  )
  const { id: charge, amount } = intent.latest_charge
  const send = (key: string, part: number) =>
    ask<{ id?: string; error?: object }>('/v1/refunds', { key, input: { charge, amount: part } })

  expect(await send('too much', amount + 1)).toMatchObject({ error: { code: 'amount_invalid' } })
  // Sent together, so the second can arrive before the first is finished.
  const [first, again] = await Promise.all([send('one', 100), send('one', 100)])
  expect(again.id).toBe(first.id)
  // The same key with another amount is an error, not a repeat.
  expect(await send('one', 200)).toMatchObject({ error: { error_type: 'idempotency_error' } })
  // 100 and not 200 shows that the pair was booked once.
  expect(await ask<Charge>(`/v1/charges/${charge}`)).toMatchObject({ amount_refunded: 100 })
  await send('two', 100)
  expect(await ask<Charge>(`/v1/charges/${charge}`)).toMatchObject({ amount_refunded: 200 })
})
