import type { ThemeName } from '@/design-system/theme/useTheme'

export type DatePickerOptions = {
  /** Today, when absent. */
  initialDate?: Date
  /** The first and the last day that can be picked. */
  minimumDate?: Date
  maximumDate?: Date
  /** The control that asks, in window coordinates: a picker that can stands beside it. */
  sourceRect?: { x: number; y: number; width: number; height: number }
  colorScheme: ThemeName
}

/** Answers with a moment of the picked day, read on the device's calendar, or null when the picker is left. */
export type OpenDatePicker = (options: DatePickerOptions) => Promise<Date | null>
