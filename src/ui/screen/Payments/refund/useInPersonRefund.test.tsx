import { act, renderHook } from '@testing-library/react-native'
import { AppLogger } from '@/observability/AppLogger'
import {
  AsyncQueueCancelledError,
  TapToPayConnectionSupersededError,
} from '@/ui/screen/TapToPay/readerErrors'
import type { Reader } from '@/ui/screen/TapToPay/reader/Reader'
import { createTestData } from '@wisp/data/testing'
import type { RefundParams } from './refundParams'
import { useInPersonRefund } from './useInPersonRefund'

const mockTrack = jest.fn()
const mockReadAgain = jest.fn()
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }))
const mockShowResult = jest.fn()
jest.mock('@/navigation/useFlow', () => ({ useFlow: () => ({ showResult: mockShowResult }) }))
jest.mock('./RefundOperationContext', () => ({
  ...jest.requireActual<object>('./RefundOperationContext'),
  useRefundOperation: () => ({ readAgain: mockReadAgain }),
}))

beforeEach(() => {
  jest.clearAllMocks()
  for (const level of ['info', 'warn', 'error'] as const) jest.spyOn(AppLogger, level).mockImplementation()
})

const params: RefundParams = { chargeId: 'ch_1', amount: 900, amountRefunded: 0, currency: 'cad' }
const event = { object_id: 'ch_1', amount: 500 }
const idle = { connectToReader: null, refund: null }
const setUp = (reader: Partial<Reader>) =>
  renderHook(() => useInPersonRefund({ ...idle, ...reader }, params, 500), {
    wrapper: createTestData().Provider,
  })

test('two taps refund once, and the result replaces the form', async () => {
  const refund = jest.fn(() => Promise.resolve({ refundId: 're_1' }))
  const { result } = setUp({ refund })
  await act(async () => {
    await Promise.all([result.current.refund(), result.current.refund()])
  })
  expect(refund.mock.calls).toEqual([['ch_1', undefined, 500, 'cad']])
  expect(mockTrack).toHaveBeenLastCalledWith('refund.success', { ...event, refund_id: 're_1' })
  expect(mockShowResult).toHaveBeenCalledWith({
    pathname: '/refund/success',
    params: { amount: 500, currency: 'cad', chargeId: 'ch_1' },
  })
})

const code = (error_code: string) => ({ error_code })

test.each<[string, () => ReturnType<NonNullable<Reader['refund']>>, string, object, boolean]>([
  [
    'the customer takes the card away',
    () => Promise.resolve({ error: { code: 'CANCELED', message: 'Canceled' } }),
    'Canceled',
    { ...code('CANCELED'), error_message: 'Canceled' },
    false,
  ],
  [
    'the reader fails',
    () => Promise.resolve({ error: { code: 'BROKEN', message: 'Broken' } }),
    'Broken',
    { ...code('BROKEN'), error_message: 'Broken' },
    true,
  ],
  [
    'the queued operation is cancelled',
    () => Promise.reject(new AsyncQueueCancelledError()),
    '',
    code('QUEUE_CANCELED'),
    false,
  ],
  [
    'the reader throws',
    () => Promise.reject(new Error('Oh')),
    'Refund failed',
    { error_message: 'Oh' },
    true,
  ],
  [
    'the reader returns an empty result',
    () => Promise.resolve({}),
    'Refund failed',
    { error_message: 'Refund failed' },
    true,
  ],
])('when %s, the refund can be started again', async (_name, refund, error, details, isUnknown) => {
  const { result } = setUp({ refund })
  await act(() => result.current.refund())
  expect(result.current).toMatchObject({ error, isRefunding: false })
  expect(mockTrack).toHaveBeenLastCalledWith('refund.failure', { ...event, ...details })
  expect(mockReadAgain).toHaveBeenCalledTimes(isUnknown ? 1 : 0)
})

test('only the latest connection attempt ends the connecting state, and a superseded one is not an error', async () => {
  const ends: ((outcome: object) => void)[] = []
  const { result } = setUp({ connectToReader: () => new Promise((resolve) => ends.push(resolve)) })
  act(() => {
    void result.current.connect()
    void result.current.connect()
  })
  await act(async () => ends[0]?.({ error: new TapToPayConnectionSupersededError() }))
  expect(result.current).toMatchObject({ isConnecting: true, error: '' })
  await act(async () => ends[1]?.({ error: { message: 'No reader' } }))
  expect(result.current).toMatchObject({ isConnecting: false, error: 'No reader' })
})
