/*
 * Runs the lifecycle hook against the real foreground session code, with tracking and the
 * notification permission mocked. The listener that the hook registers is captured in `change`,
 * and `go` plays app states through it.
 */
import { act, renderHook } from '@testing-library/react-native'
import { AppState, type AppStateStatus } from 'react-native'
import { notifications } from '@/platform/notifications'
import { resetLifecycleAnalytics, useAppLifecycleAnalytics } from './useAppLifecycleAnalytics'

const mockTrack = jest.fn(async (_name: string, _metadata: Record<string, unknown>) => true)
jest.mock('./useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }))
jest.mock('@/platform/notifications', () => ({ notifications: { getPermission: jest.fn() } }))

let change: (state: AppStateStatus) => void
beforeEach(() => {
  // The session and the reported flag live in module variables, which would otherwise carry over
  // between tests.
  resetLifecycleAnalytics()
  mockTrack.mockClear()
  AppState.currentState = 'active'
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    change = listener as typeof change
    return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>
  })
})

async function go(...states: AppStateStatus[]) {
  for (const state of states) await act(async () => change(state))
}
const reported = () =>
  mockTrack.mock.calls.map(([name, metadata]) => [name, metadata['foreground_session_id']])

test('each foreground session has its own id, and an interruption does not start a new one', async () => {
  jest.mocked(notifications.getPermission).mockRejectedValueOnce(new Error('no answer'))
  const first = renderHook(() => useAppLifecycleAnalytics())
  // Mounting sends the first event, and the return from `inactive` sends another with the same id.
  // The first `background` ends the session, the second sends nothing, and the last `active`
  // starts a new id.
  await go('inactive', 'active', 'background', 'background', 'active')
  first.unmount()
  // Mounting again stands for a new sign-in and must not add a fifth event.
  renderHook(() => useAppLifecycleAnalytics())
  await act(async () => undefined)

  const ids = reported().map(([, id]) => id)
  const [stay, next] = [ids[0], ids.at(-1)]
  expect(stay).not.toBe(next)
  expect(reported()).toEqual([
    ['became_active.viewed', stay],
    ['became_active.viewed', stay],
    ['entered_background.viewed', stay],
    ['became_active.viewed', next],
  ])
  expect(mockTrack.mock.calls[0]?.[1]).toMatchObject({ notification_status: 'unknown' })
})
