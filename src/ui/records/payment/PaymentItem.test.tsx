/*
 * Tests how a payment's payer is named in both label modes, and what a rendered payment row shows
 * and opens. Navigation is mocked, so a press is checked by the arguments it passes on, and the
 * row tests start from one shared payment.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { openDetail } from '@/navigation/openDetail'
import { AppLogger } from '@/observability/AppLogger'
import { getPayerTexts } from './getPayerTexts'
import { PaymentItem } from './PaymentItem'
import type { PaymentRow } from './PaymentRow'

// The automatic mock records the calls without navigating.
jest.mock('@/navigation/openDetail')

// Each row holds the payer, the texts in `name-and-email` mode and those in `email-first` mode. An
// empty name counts as missing, so the third payer goes on to the guest's name.
test.each([
  [{ customerEmail: 'a@b.c' }, { secondaryText: 'a@b.c' }, { secondaryText: 'a@b.c' }],
  [
    { customerName: 'Ada', customerEmail: 'a@b.c' },
    { secondaryText: 'Ada', subtitleText: 'a@b.c' },
    { secondaryText: 'a@b.c' },
  ],
  [
    { customerName: '', guestCustomerName: 'Gil', sourceName: 'G. I.' },
    { secondaryText: 'Gil', subtitleText: 'G. I.' },
    { secondaryText: 'Gil' },
  ],
  [{ customerId: 'cus_1' }, { secondaryText: 'cus_1' }, { secondaryText: 'cus_1' }],
  [{}, {}, {}],
])('the payer %j is named %j, or by e-mail first %j', (payer, named, byEmail) => {
  expect(getPayerTexts(payer, 'name-and-email')).toEqual(named)
  expect(getPayerTexts(payer, 'email-first')).toEqual(byEmail)
})

/**
 * The amount is in cents, so 1250 reads $12.50. The creation time is in seconds and falls on 13
 * September 2020 in UTC.
 */
const row: PaymentRow = {
  id: 'pi_1',
  amount: 1250,
  currency: 'usd',
  created: 1_600_000_000,
  createdTs: null,
  description: 'Cake',
  displayStatus: 'partial_refund',
  customerDeleted: null,
  customerEmail: null,
  customerId: null,
  customerName: null,
  guestCustomerEmail: null,
  guestCustomerId: null,
  guestCustomerName: null,
  sourceName: null,
}

test('a row shows amount, time and status, and opens its payment', () => {
  const beforeNavigate = jest.fn()
  render(<PaymentItem item={row} beforeNavigate={beforeNavigate} />, { wrapper: ThemeProvider })
  expect(screen.getByText('Partially Refunded')).toBeOnTheScreen()
  // The month and day are joined by a no-break space. `String` as the normalizer keeps it, whereas
  // the library's default would turn it into a plain space.
  expect(screen.getByText(/^Cake · Sep\u00A013,/, { normalizer: String })).toBeOnTheScreen()
  fireEvent.press(screen.getByText('$12.50'))
  expect(beforeNavigate).toHaveBeenCalled()
  // The row has no guest id, so the expected parameters have no `guestCustomerId` key.
  expect(openDetail).toHaveBeenCalledWith('payment', { paymentId: 'pi_1', amount: 1250, currency: 'usd' })
})

test('an unknown status is shown as is', () => {
  // Keeps the expected error out of the real logger and lets the test check its text.
  const error = jest.spyOn(AppLogger, 'error').mockImplementation()
  render(<PaymentItem item={{ ...row, displayStatus: 'on_hold' }} />, { wrapper: ThemeProvider })
  expect(screen.getByText('on_hold')).toBeOnTheScreen()
  expect(error).toHaveBeenCalledWith('Unknown payment status: on_hold')
})
