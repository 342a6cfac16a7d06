/*
 * Checks how hits and facet counts become sections in both looks, with hits reduced to their
 * `object` and an `intl` that returns the default message.
 */
import type { IntlObject, MessageDescriptor } from '@wisp/intl'
import { getClassicSections, getResultSections } from './sections'

const intl = { locale: 'en', formatMessage: (text: MessageDescriptor) => text.defaultMessage } as IntlObject
const hits = (object: string, count: number) => Array.from({ length: count }, () => ({ object }))

test('sections follow the order of the tabs, then come the kinds without a tab', () => {
  // The kinds come in the reverse of the expected order, so the sort has to do the work.
  // `customers: 0` falls back to the three hits that came.
  const found = [...hits('v2_billing_meter', 1), ...hits('guest_customer', 3), ...hits('payment_intent', 7)]
  const sections = getResultSections(intl, found, { payments: 120, customers: 0 })
  expect(sections).toMatchObject([
    { id: 'payments', count: 120, hasMoreResults: true, data: { length: 5 } },
    { id: 'customers', count: 3, hasMoreResults: false },
    { id: 'object:v2_billing_meter', tabKey: undefined, title: 'V2 Billing Meter' },
  ])
})

// A total replaces its parts: with `payments` at 40, the 10 charges are not added. Customers have
// no total, so 3 + 4 = 7.
test.each([
  ['charge', { payments: 40, charges: 10 }, 40],
  ['charge', { charges: 10 }, 10],
  ['customer', { customers: 3, guest_customers: 4, invoices: 9 }, 7],
])('the section of a %s counts the facets %j as %i', (object, facets, count) => {
  expect(getResultSections(intl, hits(object, 1), facets)).toMatchObject([{ count }])
})

test('the classic look shows three hits of a type, and counts the matching types that sent none', () => {
  // Payment intents and charges share a section, whose four hits are cut to three.
  const found = [...hits('payment_intent', 3), ...hits('charge', 1), ...hits('guest_customer', 2)]
  expect(
    getClassicSections(found, { all: 50, payments: 40, refunds: 6, coupons: 0, quote: 2 }),
  ).toMatchObject({
    sections: [
      { object: 'charge', count: 40, data: { length: 3 } },
      { object: 'customer', count: 2 },
    ],
    others: [
      { object: 'refund', count: 6 },
      { object: 'quote', count: 2 },
    ],
  })
})
