import type { OpenDatePicker } from './DatePickerOptions'
import { datePickerRequest } from './DatePickerHost'

/** iOS has the calendar only as a view, so `DatePickerHost` shows it. */
export const openDatePicker: OpenDatePicker = (options) =>
  new Promise((resolve) => {
    datePickerRequest.getState()?.resolve(null)
    datePickerRequest.set({ options, resolve })
  })
