/*
 * Renders the hook with chosen permissions and a chosen place, then reads the menu and presses its
 * items. Permissions, analytics, the router and the focused route are mocked, while the stores
 * that receive the origin are real, so the tests read the result from them. The titles are the
 * default texts of the messages.
 */
import { renderHook } from '@testing-library/react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useCanCreatePayout } from '@/money-management/payouts/useCanCreatePayout'
import { customerFlowState } from '@/navigation/customerFlowState'
import { getFocusedSegments } from '@/navigation/getFocusedSegments'
import { router } from '@/navigation/router'
import { useEnablement } from '@/session/access/enablements'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { useRootTabCreateActions } from './useRootTabCreateActions'

// Jest lifts these calls above the imports, so the hook under test already loads the mocked
// modules.
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: jest.fn() }))
jest.mock('@/money-management/payouts/useCanCreatePayout', () => ({ useCanCreatePayout: jest.fn() }))
jest.mock('@/navigation/getFocusedSegments', () => ({ getFocusedSegments: jest.fn() }))
jest.mock('@/navigation/router', () => ({ router: { push: jest.fn() } }))
jest.mock('@/session/access/enablements', () => ({ useEnablement: jest.fn() }))

const root = '/(signedIn)/(merchant_root)'
const track = jest.fn()

/**
 * Each field left out falls back to an account with no optional permission, standing on the home
 * tab.
 */
type Situation = { enabled?: string[]; payoutCurrency?: string | null; place?: string[] }

/**
 * Sets all mocks before it renders, because the hook reads permissions during render. The place
 * stays mocked afterwards for the presses, which read it only then. A currency of null means that
 * no payout can be created.
 */
function openMenu({ enabled = [], payoutCurrency = null, place = ['(root)', 'home'] }: Situation) {
  jest.mocked(getFocusedSegments).mockReturnValue(['(signedIn)', '(merchant_root)', ...place])
  jest.mocked(useAnalytics).mockReturnValue({ track })
  jest.mocked(useCanCreatePayout).mockReturnValue(payoutCurrency)
  // `as never` lets the mock return just `isEnabled`, the one field that the hook reads.
  jest.mocked(useEnablement).mockImplementation((name) => ({ isEnabled: enabled.includes(name) }) as never)
  return renderHook(() => useRootTabCreateActions()).result.current
}

// Forgets the calls of earlier tests but keeps the mocks; without it, a `track` call from one test
// would fail the check in another that none was made.
beforeEach(() => jest.clearAllMocks())

test.each<[string, Situation, string[]]>([
  ['nothing else', {}, ['Create customer']],
  ['invoices', { enabled: ['CreateInvoice'] }, ['Send invoice', 'Create customer']],
  [
    'everything',
    { enabled: ['CreatePayment', 'CreateInvoice', 'CreatePaymentLink', 'CheckScan'], payoutCurrency: 'usd' },
    [
      'Charge card or send invoice',
      'Create payment link',
      'Create customer',
      'Pay out funds',
      'Submit check',
    ],
  ],
])('an account that may create %s is offered exactly that', (_what, situation, titles) => {
  // Compares the whole list, so the order counts, and an extra item fails as well as a missing
  // one.
  expect(openMenu(situation).map(({ title }) => title)).toEqual(titles)
})

test('each flow opens with its params and its origin', () => {
  // The gap skips the customer item, which is offered to every account and stands between these
  // two.
  const [payment, , payout] = openMenu({ enabled: ['CreatePayment'], payoutCurrency: 'eur' })
  payment!.onPress()
  payout!.onPress()
  expect(jest.mocked(router.push).mock.calls).toEqual([
    [{ pathname: `${root}/createPayment`, params: { source: 'uab' } }],
    [{ pathname: `${root}/createPayout`, params: { currency: 'eur', source: 'uab' } }],
  ])
  // The payout was pressed last but prepares nothing, so the origin set by the payment is still
  // there.
  expect(createPaymentStore.getOriginRoute()).toBe(`${root}/(root)/home`)
  // Payment and payout both track from the home tab; this checks that the payment's event is among
  // the calls.
  expect(track).toHaveBeenCalledWith('home.quick_action.tapped', {
    action: 'create_payment',
    ui_component: 'header_button',
    root_tab: 'home_tab',
  })
})

test.each([
  [['(root)', 'payments'], '/(root)/payments'],
  [['recentActivity'], '/recentActivity'],
  // This tab shows no customers.
  [['(root)', 'notifications'], '/(root)/home'],
])('from %j, a new customer opens in %s and no home event is tracked', (place, origin) => {
  // With nothing enabled the customer item is the only one, hence index 0.
  openMenu({ place })[0]!.onPress()
  // From notifications the origin is home, while payments and recent activity are kept as they
  // are.
  expect(customerFlowState.getOriginRoute()).toBe(`${root}${origin}`)
  expect(track).not.toHaveBeenCalled()
})
