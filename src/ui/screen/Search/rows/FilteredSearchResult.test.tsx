/*
 * Checks what search rows show and where a tap on them leads. Each case puts one hit into a faked
 * search response, which `Hits` fetches and draws on a screen set up by `show`. The first table
 * covers hits that open a screen of the app, the second those that open a web page.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { links } from '@/platform/links'
import { renderScreen } from '@/testing/renderScreen'
import { useTillbookSearchData } from '@/ui/search/useTillbookSearchData'
import { FilteredSearchResult } from './FilteredSearchResult'

type Variant = 'classic' | '2026'

/**
 * Fetches through the real hook, so the cases can be written in the raw form of the response and
 * its conversion is tested along with the rows.
 */
function Hits({ variant }: { variant: Variant }) {
  const { data } = useTillbookSearchData({ query: 'a' })
  return data?.map((hit) => <FilteredSearchResult key={hit.id} item={hit} variant={variant} />)
}

/**
 * Months count from 0, so this is noon UTC on 5 March 2026, in seconds. Noon keeps the date the
 * same in time zones less than twelve hours from UTC.
 */
const created = Date.UTC(2026, 2, 5, 12) / 1000

function show(hit: object, variant: Variant = 'classic') {
  // The defaults precede the hit, so a case can override them: the guest brings its own id, and
  // one coupon sets its currency to null.
  const answers = {
    'GET /v1/tillbook_search': { count: 1, data: [{ id: 'x_1', created, currency: 'usd', ...hit }] },
  }
  return renderScreen(<Hits variant={variant} />, { at: '/search', now: created * 1000, answers })
}

const guest = { id: 'gcus_1', object: 'guest_customer', contact: { email: 'guest@example.com' } }
const coupon = { object: 'coupon', times_redeemed: 2 }
const product = { id: 'prod_1', object: 'product', name: 'Bread' }
const computed = { amount_total: 900, has_one_time_price: true }

// The first text of a case is the title, which is waited for and pressed; the others only have to
// be present. Amounts are in cents, so 500 reads $5.00.
test.each<[object, Variant, string[], string]>([
  [guest, 'classic', ['gcus_1', 'Guest', 'guest@example.com'], 'customer/gcus_1'],
  [guest, '2026', ['gcus_1 (Guest)', 'guest@example.com'], 'customer/gcus_1'],
  [
    { object: 'charge', amount: 500, display_status: 'succeeded', outcome: { type: 'rerouted' } },
    'classic',
    ['$5.00', 'Rerouted'],
    'payment/x_1',
  ],
  [
    { object: 'payout', amount: 700, status: 'paid', arrival_date: created },
    'classic',
    ['$7.00', 'Paid'],
    'payout/x_1',
  ],
  [
    { object: 'payment_link', active: false, tillbook_computed: computed, automatic_tax: { enabled: false } },
    '2026',
    ['x_1', '$9.00', 'Deactivated'],
    'paymentLink/x_1',
  ],
  [
    {
      object: 'price',
      unit_amount: 900,
      recurring: { interval: 'week', interval_count: 2 },
      nickname: 'Box',
      product,
    },
    'classic',
    ['$9.00 every 2 weeks', 'Box'],
    'price/x_1',
  ],
  [{ object: 'price', product }, 'classic', ['x_1', 'Bread'], 'price/x_1'],
  [
    { ...coupon, percent_off: 12.5, duration: 'repeating', duration_in_months: 3 },
    'classic',
    ['12.5% off for 3 months', 'Redeemed 2 times', 'Mar 5'],
    'coupon/x_1',
  ],
  [{ ...coupon, currency_options: { usd: { amount_off: 250 } } }, 'classic', ['$2.50'], 'coupon/x_1'],
  [{ ...coupon, amount_off: 250, currency: null, duration: 'once' }, 'classic', ['x_1'], 'coupon/x_1'],
])('%j in the %s look reads %j and opens %s', async (hit, variant, [title = '', ...texts], path) => {
  const app = await show(hit, variant)
  // The row appears only after the response has arrived, so this waits. The remaining texts can
  // then be read at once.
  const row = await screen.findByText(title)
  for (const text of texts) screen.getByText(text)
  fireEvent.press(row)
  expect(app.pathname()).toBe(`/search/${path}`)
})

test.each([
  [product, 'Bread', '/id/prod_1'],
  [{ object: 'invoiceitem', amount: 750 }, '$7.50 invoice item', '/invoiceitems/x_1'],
  [{ object: 'quote', number: 'QT-1', number_or_placeholder: 'QT-DRAFT' }, 'QT-DRAFT', '/id/x_1'],
])('%j reads "%s" and opens the web page %s', async (hit, title, path) => {
  // Keeps the test from opening a real link, and clears calls left by an earlier case.
  const open = jest.spyOn(links, 'open').mockClear().mockResolvedValue()
  await show(hit)
  fireEvent.press(await screen.findByText(title))
  // The link may open some time after the press. Only the end of its address is compared.
  await waitFor(() => expect(open).toHaveBeenCalledWith(expect.stringMatching(`${path}$`)))
})
