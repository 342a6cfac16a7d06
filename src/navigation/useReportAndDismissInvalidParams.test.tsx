/*
 * Opens a flow over home, moves on to its result screen, and checks that valid params leave it in
 * place while invalid ones are logged and bring home back.
 */
import { Stack } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { act, renderRouter } from 'expo-router/testing-library'
import { AppLogger } from '@/observability/AppLogger'
import { uncheckedHref } from './href'
import { router } from './router'
import { FlowRouteContext } from './useFlow'
import { useReportAndDismissInvalidParams } from './useReportAndDismissInvalidParams'

/**
 * In the layout, `useRoute` gives the route that holds the whole flow, not one of its steps.
 */
const Flow = () => (
  <FlowRouteContext value={useRoute().key}>
    <Stack />
  </FlowRouteContext>
)

test.each([
  [true, '/createPayment/paymentSuccessful', []],
  [false, '/home', [['Result: invalid params']]],
])('with isValid %s the app is at %s', async (isValid, pathname, reports) => {
  const logError = jest.spyOn(AppLogger, 'error').mockImplementation().mockClear()
  function Result() {
    useReportAndDismissInvalidParams({ isValid, message: 'Result: invalid params' })
    return null
  }
  const app = renderRouter(
    {
      _layout: () => <Stack />,
      home: () => null,
      'createPayment/_layout': Flow,
      'createPayment/index': () => null,
      'createPayment/paymentSuccessful': Result,
    },
    { initialUrl: '/home' },
  )
  await act(async () => router.push('/createPayment'))
  await act(async () => router.push(uncheckedHref('/createPayment/paymentSuccessful')))
  // Closing the result alone would end at /createPayment, the step beneath it.
  expect(app.getPathname()).toBe(pathname)
  // Comparing the full list of calls also rules out a second report.
  expect(logError.mock.calls).toEqual(reports)
})
