import { useRef } from 'react'
import type { View } from 'react-native'
import { useTheme } from '@/design-system/theme/useTheme'
import { AppLogger } from '@/observability/AppLogger'
import type { DatePickerOptions } from './DatePickerOptions'
import { openDatePicker } from './openDatePicker'
import { pickerDateToTzDay, tzDayToPickerDate } from './pickerDays'

type Dates = Pick<DatePickerOptions, 'initialDate' | 'minimumDate' | 'maximumDate'>

/**
 * Opens the date picker next to the view that has the `anchor` ref, with days in `timeZone` or else the device's zone.
 * `pickDate` resolves with null when the picker is dismissed or fails. Inside a native sheet, window coordinates are
 * not reliable, so the picker opens without an anchor.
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
