/*
 * Mounts home in real tabs with a nested stack and records, at each focus, whether it counts as a
 * return. The first focus and coming back from `/home/reports`, which is in home's own stack, give
 * false; the two trips to `/payments` give true.
 */
import { act, screen } from '@testing-library/react-native'
import { Stack, Tabs, useFocusEffect } from 'expo-router'
import { renderRouter } from 'expo-router/testing-library'
import { useCallback } from 'react'
import { Text } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { router } from '@/navigation/router'
import { useHomeVisit } from './useHomeVisit'

jest.mock('@/analytics/useAnalytics')

const returns: boolean[] = []

function Home() {
  const { isScreenFocused, takeReturn } = useHomeVisit()
  useFocusEffect(useCallback(() => void returns.push(takeReturn()), [takeReturn]))
  return <Text>{isScreenFocused ? 'looked at' : 'left'}</Text>
}

test('only coming back from another tab counts as a return', () => {
  // One mock serves all renders: the hook's focus effect depends on `track`, so a new function
  // each time would log extra views.
  const track = jest.fn()
  jest.mocked(useAnalytics).mockReturnValue({ track })
  const screens = { 'home/index': Home, 'home/reports': () => null, payments: () => null }
  renderRouter(
    { _layout: () => <Tabs />, 'home/_layout': () => <Stack />, ...screens },
    { initialUrl: '/home' },
  )
  for (const tab of ['/home/reports', '/payments', '/payments'] as const) {
    act(() => router.push(tab))
    act(() => router.navigate('/home'))
  }
  expect(screen.getByText('looked at')).toBeTruthy()
  expect(returns).toEqual([false, false, true, true])
  expect(track.mock.calls).toEqual(Array(4).fill(['home.viewed']))
})
