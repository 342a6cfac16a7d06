import type { ThemeName } from '@/design-system/theme/useTheme'

export type DatePickerOptions = {
  /** Defaults to today. */
  initialDate?: Date
  /** The first and the last day that can be picked. */
  minimumDate?: Date
  maximumDate?: Date
  /** The triggering control, in window coordinates. A picker that supports it opens next to it. */
  sourceRect?: { x: number; y: number; width: number; height: number }
  colorScheme: ThemeName
}

/** Resolves with a time on the picked day in the device's time zone, or null when the picker is dismissed. */
export type OpenDatePicker = (options: DatePickerOptions) => Promise<Date | null>
