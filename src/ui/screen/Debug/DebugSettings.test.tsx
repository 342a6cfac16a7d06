/*
 * Presses rows of the debug settings screen and checks the toasts, the scheduling calls and the
 * stored settings that follow. The notification scheduler is mocked, so no real notification is
 * scheduled.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { scheduleTestNotificationWithDeepLink } from '@/navigation/pushNotifications/testNotifications'
import { todayWidget } from '@/platform/todayWidget'
import { getDebugSettings, setDebugSettings } from '@/session/access/debugSettings'
import { renderScreen } from '@/testing/renderScreen'

jest.mock('@/navigation/pushNotifications/testNotifications', () => ({
  scheduleTestNotificationWithDeepLink: jest.fn(),
}))

// Each case gives the row's label, the expected number of scheduling calls and the toasts in
// order. The two-customer row still makes its second attempt after the first is denied, and each
// attempt has its own toast. The other rows stop before scheduling.
test.each([
  [
    'Notify about two new customers',
    2,
    ['Notification permissions not granted', 'Tom Reed notification permissions not granted'],
  ],
  ['Notify with this URL', 0, ['Enter a URL first']],
  ['Spotlight tour', 0, ['Enable the new Tillbook UI to view the Spotlight tour']],
])('"%s" says why nothing will happen', async (row, attempts, toasts) => {
  // The mock is shared by the cases, so it is reset to start each count from zero.
  const schedule = jest
    .mocked(scheduleTestNotificationWithDeepLink)
    .mockReset()
    .mockResolvedValue('permission_denied')
  const app = await renderScreen('/settings/debug')
  fireEvent.press(await screen.findByText(row))
  await waitFor(() => expect(app.toasts()).toEqual(toasts))
  expect(schedule).toHaveBeenCalledTimes(attempts)
})

test('deleting the widget data says so when only the refresh fails', async () => {
  // Only the refresh throws. The deletion itself goes through, and the toast has to tell the two
  // apart.
  jest.spyOn(todayWidget, 'triggerUpdateAllWidgets').mockImplementation(() => {
    throw new Error('No launcher')
  })
  const app = await renderScreen('/settings/debug')
  fireEvent.press(await screen.findByText('Delete widget data'))
  await waitFor(() => expect(app.toasts()).toEqual(['Widget data deleted, but widgets failed to refresh']))
})

test('turning the new UI off also turns its assistant tab off', async () => {
  // Both settings start as true, so the tab's false below can only come from flipping the switch.
  await setDebugSettings({ useNewUI: true, useNewUIMirrelTab: true })
  await renderScreen('/settings/debug')
  fireEvent(await screen.findByLabelText('New UI'), 'valueChange', false)
  expect(getDebugSettings()).toMatchObject({ useNewUI: false, useNewUIMirrelTab: false })
})
