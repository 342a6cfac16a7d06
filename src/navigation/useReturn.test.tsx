import { act } from '@testing-library/react-native'
import { Tabs } from 'expo-router'
import { renderRouter } from 'expo-router/testing-library'
import { AppState } from 'react-native'
import { router } from '@/navigation/router'
import { useReturn } from './useReturn'

beforeEach(() => {
  AppState.currentState = 'active'
})

test('onReturn is called after a long enough absence, but not when the screen first opens', () => {
  const onReturn = jest.fn()
  function Payments() {
    useReturn(onReturn)
    return null
  }
  renderRouter({ _layout: () => <Tabs />, payments: Payments, home: () => null }, { initialUrl: '/payments' })
  const returns = [4999, 5000].map((absence) => {
    act(() => router.navigate('/home'))
    jest.setSystemTime(Date.now() + absence)
    act(() => router.navigate('/payments'))
    return onReturn.mock.calls.length
  })
  expect(returns).toEqual([0, 1])
})
