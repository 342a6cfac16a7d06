/*
 * Checks that a `track` function kept from the first render still reports the user and page that
 * are current when it is called. The queue is mocked, so the test inspects the events handed to
 * it.
 */
import { renderHook } from '@testing-library/react-native'
import { useSessionData } from '@/session/records/useSession'
import { queueEvent } from './eventQueue'
import { useAnalytics } from './useAnalytics'

/**
 * Jest lets a hoisted mock factory refer to outer variables only if their names start with `mock`.
 */
let mockSegments: string[]
jest.mock('@/navigation/getFocusedSegments', () => ({ getFocusedSegments: () => mockSegments }))
jest.mock('@/session/records/useSession')
jest.mock('@/session/access/useFeatureFlagV2', () => ({
  useFeatureFlagV2: () => ({ enabledFlags: ['a', 'b'] }),
}))
jest.mock('@/session/access/useNewUI', () => ({ useNewUI: () => true }))
jest.mock('./eventQueue')

test('`track` keeps its identity and uses the current user and page', async () => {
  const signIn = (token: string) =>
    jest.mocked(useSessionData).mockReturnValue({
      sessionInfo: { user: { token }, account: { token: 'acct_1' } },
    } as ReturnType<typeof useSessionData>)
  signIn('usr_1')
  // A lone route group leaves no segments, hence the undefined page below.
  mockSegments = ['(signedIn)']
  const { result, rerender } = renderHook(() => useAnalytics())
  const { track } = result.current
  await track('opened')

  signIn('usr_2')
  mockSegments = ['(signedIn)', 'settings', '(inner)', 'team']
  // The user reaches `track` through a render, whereas the segments are read on each call.
  rerender({})
  expect(result.current.track).toBe(track)
  await track('opened')
  await track('opened', { page_name: 'mine' })

  const events = jest.mocked(queueEvent).mock.calls.map(([event]) => event)
  expect(events.map(({ user, page_name: page }) => [user, page])).toEqual([
    ['usr_1', undefined],
    ['usr_2', '/settings/team'],
    ['usr_2', 'mine'],
  ])
  expect(events[0]).toMatchObject({ merchant: 'acct_1', flags: 'a,b', experience_variant: 'new_2026' })
})
