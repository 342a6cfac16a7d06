import { useRef } from 'react'
import type { View } from 'react-native'
import { useTheme } from '@/design-system/theme/useTheme'
import { AppLogger } from '@/observability/AppLogger'
import type { DatePickerOptions } from './DatePickerOptions'
import { openDatePicker } from './openDatePicker'

type Dates = Pick<DatePickerOptions, 'initialDate' | 'minimumDate' | 'maximumDate'>

/** Opens the date picker for the view that holds `anchor`. A picker that fails answers like one that was left. */
export function useAnchoredDatePicker() {
  const anchor = useRef<View>(null)
  const { theme } = useTheme()

  const pickDate = (dates: Dates) =>
    new Promise<Date | null>((resolve) => {
      anchor.current?.measureInWindow((x, y, width, height) => {
        const sourceRect = { x, y, width, height }
        openDatePicker({ ...dates, sourceRect, colorScheme: theme }).then(resolve, (error: unknown) => {
          AppLogger.warn('[Filters] The date picker failed', error)
          resolve(null)
        })
      })
    })

  return { anchor, pickDate }
}
