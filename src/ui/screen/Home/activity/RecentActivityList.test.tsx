import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createTestData, loseConnection, type TestAnswers } from '@wisp/data/testing'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { router } from '@/navigation/router'
import { AppLogger } from '@/observability/AppLogger'
import { RecentActivityList } from './RecentActivityList'

const mockTrack = jest.fn()
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }))
jest.mock('@/navigation/useNavigationRouteOwner', () => ({
  useNavigationRouteOwner: () => 'recentActivity',
}))
jest.mock('@/navigation/router', () => ({ router: { push: jest.fn() } }))

beforeEach(() => {
  jest.spyOn(AppLogger, 'debug').mockImplementation()
  jest.spyOn(AppLogger, 'warn').mockImplementation()
})

const now = Math.floor(Date.now() / 1000)
const event = (id: string, type: string, object: object, created = now) => ({
  id,
  type,
  created,
  customer_email: null,
  data: { object },
})

type Data = ReturnType<typeof createTestData>
const draw = (data: Data, visit = 1) => (
  <data.Provider>
    <ThemeProvider>
      <RecentActivityList key={visit} />
    </ThemeProvider>
  </data.Provider>
)

function open(answers: TestAnswers) {
  const data = createTestData(answers)
  render(draw(data))
  return data
}

test('a row opens its object and tracks its position', async () => {
  const data = open({
    'GET /v1/events': {
      data: [
        event('evt_1', 'customer.updated', { id: 'cus_1' }),
        event('evt_2', 'charge.succeeded', { id: 'ch_1', amount: 500, currency: 'usd' }, now - 3 * 86_400),
      ],
      has_more: false,
    },
  })
  fireEvent.press(await screen.findByText('$5.00 payment received'))
  expect(mockTrack).toHaveBeenCalledWith('recent_activity.item.tapped', {
    source: 'full_list',
    item_type: 'charge',
    position: 1,
  })
  expect(router.push).toHaveBeenCalledWith({
    pathname: '/(signedIn)/(merchant_root)/recentActivity/payment/[paymentId]',
    params: { paymentId: 'ch_1', amount: 500, currency: 'usd' },
  })
  expect(screen.getAllByRole('button')).toHaveLength(1)
  expect(data.requests[0]?.input).toMatchObject({
    limit: '20',
    types: expect.arrayContaining(['payout.paid']),
  })
})

test('a broken event costs only itself', async () => {
  const events = [null, {}, 'charge.refunded', 'payout.paid'].map((type, index) => ({
    ...event(`evt_${index}`, 'payout.paid', { amount: 500, currency: 'usd' }),
    type,
    ...(index < 3 && { created: null, data: null }),
  }))
  open({ 'GET /v1/events': { data: events, has_more: false } })
  expect(await screen.findByText('$5.00 payout arrived')).toBeOnTheScreen()
  expect(screen.getByText('Refund issued')).toBeOnTheScreen()
  expect(screen.queryByText(/NaN|null/)).toBeNull()
  expect(screen.getAllByTestId('ds-item-row')).toHaveLength(2)
})

test('a failure offers a retry, and a business without events sees the empty state', async () => {
  const data = open({ 'GET /v1/events': loseConnection })
  expect(screen.getAllByTestId('recent-activity-placeholder', { includeHiddenElements: true })).toHaveLength(
    6,
  )
  const retry = await screen.findByText('Try again')
  data.serve({ 'GET /v1/events': { data: [], has_more: false } })
  await act(async () => fireEvent.press(retry))
  expect(await screen.findByText('No recent activity')).toBeOnTheScreen()
})

test('returning to the list shows new events', async () => {
  const data = open({ 'GET /v1/events': { data: [], has_more: false } })
  await screen.findByText('No recent activity')
  const refunded = event('evt_1', 'charge.refunded', { amount_refunded: 500, currency: 'usd' })
  data.serve({ 'GET /v1/events': { data: [refunded], has_more: false } })
  screen.rerender(draw(data, 2))
  expect(await screen.findByText('$5.00 refund issued')).toBeOnTheScreen()
})
