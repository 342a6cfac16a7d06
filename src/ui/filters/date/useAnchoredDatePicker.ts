import { useRef } from 'react'
import type { View } from 'react-native'
import { useTheme } from '@/design-system/theme/useTheme'
import { AppLogger } from '@/observability/AppLogger'
import type { DatePickerOptions } from './DatePickerOptions'
import { openDatePicker } from './openDatePicker'
import { pickerDateToTzDay, tzDayToPickerDate } from './pickerDays'

type Dates = Pick<DatePickerOptions, 'initialDate' | 'minimumDate' | 'maximumDate'>

/**
 * Opens the date picker for the view that holds `anchor`, with calendar days of the given zone or else the device's.
 * A picker that fails answers like one that was left. Over a native sheet, views have no place in the window that a
 * picker could stand beside: then it stands by itself.
 */
export function useAnchoredDatePicker(timeZone?: string, isOverNativeSheet = false) {
  const anchor = useRef<View>(null)
  const { theme } = useTheme()

  const toPicker = (day: Date | undefined) => (day && timeZone ? tzDayToPickerDate(day, timeZone) : day)
  const fromPicker = (date: Date | null) => (date && timeZone ? pickerDateToTzDay(date, timeZone) : date)

  const pickDate = ({ initialDate, minimumDate, maximumDate }: Dates) =>
    new Promise<Date | null>((resolve) => {
      anchor.current?.measureInWindow((x, y, width, height) => {
        openDatePicker({
          initialDate: toPicker(initialDate),
          minimumDate: toPicker(minimumDate),
          maximumDate: toPicker(maximumDate),
          ...(!isOverNativeSheet && { sourceRect: { x, y, width, height } }),
          colorScheme: theme,
        }).then(
          (date) => resolve(fromPicker(date)),
          (error: unknown) => {
            AppLogger.warn('[Filters] The date picker failed', error)
            resolve(null)
          },
        )
      })
    })

  return { anchor, pickDate }
}
