/*
 * Checks the offer's title, the way back home for a URL that is absent or not accepted, and the
 * page's retry, cookies and messages. Navigation, analytics and native modules are mocked. The web
 * page becomes a bare element, so the tests fire its events by hand and read the props it was
 * given.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { createIntlObject } from '@wisp/intl'
import { testIntlConfig } from '@wisp/intl/testIntlConfig'
import { TestPhone } from '@/design-system/testing'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { closeRoute } from '@/navigation/useFlow'
import { links } from '@/platform/links'
import { FundryOfferScreen } from './FundryOfferScreen'
import { getOfferTitle } from './getOfferTitle'
import { OfferPage } from './OfferPage'

/**
 * The mocked hook reads this on each call, so a test can set it just before rendering. Jest moves
 * jest.mock above the declarations and lets a factory use an outer variable only if its name
 * starts with mock.
 */
let mockOffer = {}
jest.mock('@/navigation/useRouteParams', () => ({ useRouteParams: () => mockOffer }))
jest.mock('expo-router', () => ({ useNavigation: () => ({ addListener: () => () => {} }) }))
jest.mock('@/navigation/useFlow', () => ({ closeRoute: jest.fn(), useFlow: jest.fn() }))
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: jest.fn() }) }))
jest.mock('@/platform/links', () => ({ links: { open: jest.fn(async () => {}) } }))
/**
 * The cookies are ready at once, so the page is mounted on the first render.
 */
const mockCookies = { cookies: [{ name: 'session', value: 's' }], isLoading: false }
jest.mock('@/transport/http/useWebViewCookies', () => ({ useWebViewCookies: () => mockCookies }))
// React renders a string as a host element, which keeps its props and can be found by that name.
jest.mock('@/platform/webPage', () => ({ WebPage: 'WebPage' }))

const silent = { error: jest.fn(), warning: jest.fn() }
const intl = createIntlObject(testIntlConfig('en-US'), silent, { track: jest.fn() })

// The first row is 5,000,000 cents, so $50,000. The others lack a usable amount or a currency and
// fall back to the plain title.
test.each([
  [{ offerAmount: '5000000', offerCurrency: 'usd' }, "You're eligible for up to $50,000 in financing"],
  [{ offerAmount: 'abc', offerCurrency: 'usd' }, "You're eligible for financing"],
  [{ offerAmount: '', offerCurrency: 'usd' }, "You're eligible for financing"],
  [{ offerAmount: '5000000' }, "You're eligible for financing"],
])('%j reads "%s"', (offer, title) => {
  expect(getOfferTitle(intl, offer)).toBe(title)
})

test.each([{}, { offerUrl: 'https://evil.com/fundry' }])('%j leads back home', (offer) => {
  mockOffer = offer
  // Both rows share this mock, so its calls are cleared to count those of one render.
  jest.mocked(closeRoute).mockClear()
  render(<FundryOfferScreen />, { wrapper: ThemeProvider })
  // Exactly one call also shows that the effect which leaves the screen does not run again.
  expect(closeRoute).toHaveBeenCalledTimes(1)
  expect(screen.toJSON()).toBeNull()
})

test('a page that fails to load can be loaded again', () => {
  render(<OfferPage url="https://zorvak.com/fundry" />, { wrapper: TestPhone })
  fireEvent(screen.UNSAFE_getByType('WebPage' as never), 'error', {
    code: -2,
    url: 'https://zorvak.com/fundry',
  })
  // The spinner must be gone after the failure, although the page never reported that it had
  // loaded.
  expect(screen.queryByLabelText('Loading')).toBeNull()
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }))
  expect(screen.UNSAFE_queryByType('WebPage' as never)).not.toBeNull()
})

test('the page gets the session cookies, and may open only web URLs', () => {
  render(<OfferPage url="https://zorvak.com/fundry" />, { wrapper: ThemeProvider })
  const page = screen.UNSAFE_getByType('WebPage' as never)
  expect(page.props).toMatchObject({ cookies: mockCookies.cookies, cookieDomain: 'zorvak.com' })
  // Two addresses that must be dropped and one that may open, all under the name that asks for
  // navigation.
  for (const message of ['tel:911', 'javascript:alert(1)', 'https://a.b/terms']) {
    fireEvent(page, 'message', { name: 'manuallyHandleNavigation', message, cookies: [] })
  }
  // The address would be acceptable, so only the other name can be the reason that it is ignored.
  fireEvent(page, 'message', { name: 'other', message: 'https://a.b/other', cookies: [] })
  expect(jest.mocked(links.open).mock.calls).toEqual([['https://a.b/terms']])
})
