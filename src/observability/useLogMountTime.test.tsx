/*
 * Checks `useLogMountTime` against a fake clock that moves only when `Slow` renders.
 */
import { render } from '@testing-library/react-native'
import { ObservabilityApiContext } from './ObservabilityApiContext'
import { useLogMountTime } from './useLogMountTime'

test('the time from the first render to the mount is rounded up and recorded once', () => {
  const gauge = jest.fn()
  let now = 100
  jest.spyOn(performance, 'now').mockImplementation(() => now)
  function Screen() {
    useLogMountTime('Screen')
    return <Slow />
  }
  const Slow = () => {
    // The first render starts at 100 and the effect runs at 103.4, so the difference of 3.4 is
    // recorded as 4.
    now += 3.4
    return null
  }
  const tree = () => (
    <ObservabilityApiContext value={{ metrics: { gauge } } as never}>
      <Screen />
    </ObservabilityApiContext>
  )
  // The second render moves the clock again, but must not add a second gauge call.
  render(tree()).rerender(tree())
  expect(gauge.mock.calls).toEqual([
    ['frontend.observability.component_mount_time', { duration: 4 }, { component: 'Screen' }],
  ])
})
