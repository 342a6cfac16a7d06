/*
 * Renders the online refund with canned server answers and presses its button twice before React
 * renders again. The test passes only if a single POST was sent and the screen shows the outcome
 * of that refund.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { ApprovalModalProvider } from '@/money-management/approvals/ApprovalModalProvider'
import { createTestData } from '@wisp/data/testing'
import { OnlineRefund } from './OnlineRefund'
import { RefundOperationProvider } from './RefundOperationProvider'

jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: jest.fn() }) }))
// The guard is replaced with an empty result, so it can't swallow the second press and the refund
// code itself has to cope with it.
jest.mock('@/ui/flow/useDoubleTapGuard', () => ({ useDoubleTapGuard: () => ({}) }))
jest.mock('@/ui/flow/useNavigationOptions', () => ({ useNavigationOptions: jest.fn() }))
jest.mock('@/navigation/useRouterSafeModalDismiss', () => ({ useRouterSafeModalDismiss: jest.fn() }))

const refund = { id: 're_1', object: 'refund', amount: 1000, currency: 'usd', status: 'succeeded' }

test('a double tap shows the outcome of the refund that was sent', async () => {
  const data = createTestData({
    'GET /v1/charges/:charge': { id: 'ch_1', object: 'charge', amount: 1000, amount_refunded: 0 },
    'POST /v1/refunds': refund,
  })
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <ThemeProvider>
        <data.Provider>
          <ApprovalModalProvider modal={null}>
            <RefundOperationProvider>
              <OnlineRefund params={{ chargeId: 'ch_1', amount: 1000, amountRefunded: 0, currency: 'usd' }} />
            </RefundOperationProvider>
          </ApprovalModalProvider>
        </data.Provider>
      </ThemeProvider>
    </SafeAreaInsetsContext>,
  )
  const button = screen.getByRole('button', { name: 'Refund' })
  // Both presses share one `act`, so updates are flushed after the second and both run the handler
  // of the same render. In separate calls, the first press would already have replaced the form
  // with the outcome.
  act(() => {
    fireEvent.press(button)
    fireEvent.press(button)
  })
  expect(await screen.findByText('Refund successful')).toBeOnTheScreen()
  // Only POSTs are counted, because loading the charge may add GET requests to the list.
  expect(data.requests.filter(({ method }) => method === 'POST')).toHaveLength(1)
})
