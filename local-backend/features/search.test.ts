/*
 * Runs searches through the REST route against seeded data and checks matching, facets, filters,
 * paging and dates. Each test signs in a person of its own, and its `find` asks for prefix
 * matching, facets and up to 50 hits unless the test overrides them. Many expectations compare two
 * searches with each other rather than with fixed numbers. They still rely on the seed for some
 * things, such as the customer Marta Lindqvist and the invoice INV-1003.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Hit = { id: string; object: string; created: number; [field: string]: unknown }
type Found = { count: number; data: Hit[]; facets: Record<string, number> }

async function signIn() {
  const person = await addPerson()
  const find = (query: string, more: Record<string, string> = {}) =>
    person.get<Found>('/v1/tillbook_search', { query, prefix: 'true', facets: 'true', count: '50', ...more })
  return { ...person, find }
}

/**
 * The distinct values of one field, sorted, so that the order of the hits does not matter to the
 * expectation.
 */
const valuesOf = ({ data }: Found, field: string) =>
  [...new Set(data.map((hit) => String(hit[field])))].sort()

test('a name finds the customer on the first page, beside hundreds of their payments', async () => {
  const { find } = await signIn()
  const found = await find('LINDQ mart', { count: '10' })
  // More than 100 payments match while the page holds 10, so a list by date alone could push the
  // customer off it.
  expect(found.facets['payments']).toBeGreaterThan(100)
  expect(valuesOf(found, 'object')).toEqual(expect.arrayContaining(['customer', 'invoice', 'payment_intent']))
  // Without prefix matching a word must be complete. The next two searches show that a match
  // cannot start inside a word, and that pattern characters are taken literally.
  expect((await find('lindq', { prefix: 'false' })).count).toBe(0)
  expect((await find('indqvist')).count).toBe(0)
  expect((await find('(.*')).count).toBe(0)
})

test('an id is found, but its prefix does not match a word', async () => {
  const { find } = await signIn()
  const [invoice] = (await find('INV-1003')).data
  expect((await find(invoice!.id)).data).toMatchObject([{ number: 'INV-1003' }])
  // "cus" has no underscore, so ids are left out of the texts that it is compared with.
  expect((await find('is:customers cus')).count).toBe(0)
})

test('a text is found in quotes, and an amount as the rows show it', async () => {
  const { find } = await signIn()
  const typed = { '"Marta Lindqvist"': 'marta lindqvist', '“ marta ”': 'marta', '$12.50': '12.50' }
  for (const [text, plain] of Object.entries(typed)) {
    // The text is part of both pairs so that a failure shows which spelling caused it.
    const { count } = await find(plain)
    expect(count).toBeGreaterThan(0)
    expect([text, (await find(text)).count]).toEqual([text, count])
  }
})

test('a typed kind cannot add other objects to a category', async () => {
  const { find } = await signIn()
  expect((await find('is:customers is:payments')).count).toBe(0)
})

test('every kind has a facet that agrees with its own list, and the rest are refunds', async () => {
  const { find } = await signIn()
  // A count of 0 returns no hits, yet the facets still count all the matches.
  const { facets, data } = await find('', { count: '0' })
  expect(data).toEqual([])
  const kinds =
    'payments customers invoices subscriptions payment_links payouts products prices coupons invoiceitems'.split(
      ' ',
    )
  for (const kind of kinds) {
    // Guests have a facet of their own but answer to the same `is:customers` term, so the list's
    // count is the sum of the two.
    const guests = kind === 'customers' ? facets['guest_customers']! : 0
    const { count } = await find(`is:${kind}`, { count: '1' })
    expect([kind, count]).toEqual([kind, facets[kind]! + guests])
    expect(count).toBeGreaterThan(0)
  }
  expect(valuesOf(await find(kinds.map((kind) => `-is:${kind}`).join(' ')), 'object')).toEqual(['refund'])
  expect(Object.keys((await find('', { type: 'prices,coupons' })).facets)).toEqual([
    'all',
    'prices',
    'coupons',
  ])
})

test('statuses and currencies narrow the hits, and pages do not overlap', async () => {
  const { find } = await signIn()
  expect(valuesOf(await find('is:invoices is:paid'), 'status')).toEqual(['paid'])
  // Repeated statuses widen the choice: an invoice needs to have one of them, not both.
  expect(valuesOf(await find('is:invoices status:void status:draft'), 'status')).toEqual(['draft', 'void'])
  expect((await find('is:prices currency:usd')).count).toBeGreaterThan(0)
  expect((await find('is:prices currency:gbp')).count).toBe(0)

  const failed = { type: 'unified_payment_intents_and_charges', 'filters[statuses][]': 'failed' }
  const both = await find('coffee', { ...failed, count: '4' })
  expect(valuesOf(both, 'display_status')).toEqual(['failed'])
  // Skipping two hits must give the third and fourth of the longer page, which fails if the order
  // changes between requests.
  expect((await find('coffee', { ...failed, count: '2', offset: '2' })).data).toEqual(both.data.slice(2))
})

test("date terms include the day that they name, by the business's calendar", async () => {
  const { find } = await signIn()
  const [invoice] = (await find('INV-1003')).data
  const { created } = invoice!
  // The en-CA locale writes a date as year-month-day, the form that the search terms use.
  const dayOf = (time: number) =>
    new Date(time * 1000).toLocaleDateString('en-CA', { timeZone: 'America/New_York' })
  // Two days on either side keep the neighbours clearly apart from the invoice's own day, whatever
  // hour it was created.
  const [before, same, after] = [-2, 0, 2].map((days) => dayOf(created + days * 86_400))
  // Each term maps to the number of hits expected. A day counts as a whole, so both `>` and `<`
  // with the invoice's own day still find it. A time in seconds is exact: a range from `created`
  // to itself finds the invoice, and one second later does not.
  const terms = {
    [`created:>${same}`]: 1,
    [`created:<${same}`]: 1,
    [`created:${same}`]: 1,
    [`created:>=${after}`]: 0,
    [`created:<=${before}`]: 0,
    [`created:${before}..${same}`]: 1,
    [`created:${created}..${created}`]: 1,
    [`created:>=${created + 1}`]: 0,
    [`due_date:<=${after}`]: 0,
    [`due_date:>=${after}`]: 1,
  }
  for (const [term, count] of Object.entries(terms)) {
    expect([term, (await find(`INV-1003 ${term}`)).count]).toEqual([term, count])
  }
})

test('a refund is found as soon as it is made', async () => {
  const { find, headers } = await signIn()
  const [payment] = (await find('is:payments status:succeeded')).data
  const body = JSON.stringify({ charge: payment!['latest_charge'] })
  const { id } = (await (await request('/v1/refunds', { method: 'POST', headers, body })).json()) as Hit
  // The id contains an underscore, so this search does look at ids.
  expect((await find(`is:refunded ${id}`)).data).toMatchObject([{ id, object: 'refund' }])
})
