/*
 * Drives ErrorBoundary through a failed render, a failed retry and a successful one. Each sink is
 * replaced by a recorder that writes to one shared list, so the test checks the order of the calls
 * as well as their arguments.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { ErrorBoundary, type ErrorViewProps } from './ErrorBoundary'

/**
 * Read on each render of Fragile, so the test can repair the component between two retries.
 */
let isBroken = true

function Fragile() {
  // The leading space and the excess length show that the stack is trimmed first and then cut to
  // 500 characters.
  if (isBroken) throw Object.assign(new Error('No card'), { stack: ` ${'x'.repeat(2000)}` })
  return <Text>All is well</Text>
}

const ErrorView = ({ reset }: ErrorViewProps) => <Text onPress={reset}>Try again</Text>

test('a render error is sent as report, event and metric, then to onError, and can be retried', () => {
  jest.spyOn(console, 'error').mockImplementation()
  const calls: [string, ...unknown[]][] = []
  const note =
    (sink: string) =>
    (...args: unknown[]) =>
      void calls.push([sink, ...args])
  render(
    <ErrorBoundary
      uuid="E6F1ZA00"
      component="Cards"
      project="qoz"
      service="shop"
      errorView={ErrorView}
      reportError={note('report')}
      analyticsTrack={note('event')}
      metricIncrement={note('metric')}
      onError={note('owner')}
    >
      <Fragile />
    </ErrorBoundary>,
  )
  const place = { service: 'shop', project: 'qoz', component: 'Cards', uuid: 'E6F1ZA00-WISPROOT' }
  expect(calls).toEqual([
    [
      'report',
      "ErrorBoundary error 'No card'",
      {
        tags: { errorBoundaryUuid: 'E6F1ZA00-WISPROOT' },
        extras: { ...place, componentStack: expect.stringContaining('Fragile'), jsStack: 'x'.repeat(500) },
      },
    ],
    ['event', 'frontend.observability.error_boundary', place],
    ['metric', 'frontend.observability.error_boundary', place],
    ['owner', expect.any(Error), expect.anything()],
  ])

  fireEvent.press(screen.getByText('Try again'))
  // The retry fails again and is reported again: 4 calls for each of 2 errors.
  expect(calls).toHaveLength(8)
  isBroken = false
  fireEvent.press(screen.getByText('Try again'))
  expect(screen.getByText('All is well')).toBeTruthy()
})
