/*
 * Checks that the promise of the iOS date picker settles once, with the right result, for each way
 * of leaving the dialog. Each case opens the picker, picks two days and then leaves by Done, by
 * Cancel or by closing all modals.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { closeOpenModals, ModalPresentationProvider } from '@/design-system/modal/modalPresentation'
import { TestPhone } from '@/design-system/testing'
import { DatePickerHost } from './DatePickerHost'
import { openDatePicker } from './openDatePicker.ios'

// A plain string as the component leaves an element whose props can be read and whose events can
// be fired.
jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default: 'DateTimePicker',
}))

/**
 * Months count from zero, so 2 is March.
 */
const day = (number: number) => new Date(2026, 2, number, 12)
const calendar = () => screen.getByTestId('date-picker')
const pick = (date: Date) => fireEvent(calendar(), 'valueChange', {}, date)

test.each<[does: string, leave: () => void, picked: Date | null]>([
  ['the last day chosen', () => fireEvent.press(screen.getByText('Done')), day(9)],
  ['nothing when cancelled', () => fireEvent.press(screen.getByText('Cancel')), null],
  ['nothing when a link closes it', () => act(closeOpenModals), null],
])('on iOS, the date picker gives %s', async (_, leave, picked) => {
  render(<DatePickerHost />, {
    wrapper: ({ children }) => (
      <TestPhone>
        <ModalPresentationProvider>{children}</ModalPresentationProvider>
      </TestPhone>
    ),
  })
  const resolve = jest.fn()
  act(() => {
    void openDatePicker({ initialDate: day(1), minimumDate: day(5), colorScheme: 'dark' }).then(resolve)
  })
  // The requested 1 March lies before the minimum, so the calendar starts on the 5th.
  expect(calendar().props.value).toEqual(day(5))
  pick(day(7))
  pick(day(9))
  leave()
  // Comparing all calls also proves that the promise resolved only once.
  await waitFor(() => expect(resolve.mock.calls).toEqual([[picked]]))
  expect(screen.queryByTestId('date-picker')).toBeNull()
})
