/*
 * Resolves the colours of the classic line chart from design tokens, once for each theme, when the
 * module loads. The main and the comparison line have the same set of keys, so drawing code can
 * treat them alike.
 */
import { wispColor } from '@/design-system/classic/wispColor'
import { getThemeStyles } from '@/design-system/theme/useThemeStyles'

export const lineChartColors = getThemeStyles((isDark) => ({
  grid: wispColor('color.border', isDark),
  highlight: wispColor('color.background.action.primary', isDark),
  labelBorder: wispColor('color.background.surface', isDark),
  primary: {
    line: wispColor('color.text.action.primary', isDark),
    label: wispColor('color.background.action.primary', isDark),
    labelText: wispColor('color.text.onAction.primary', isDark),
  },
  secondary: {
    line: wispColor('color.border.feedback.neutral', isDark),
    label: wispColor('color.background.feedback.neutral.emphasized', isDark),
    labelText: wispColor('color.text.onFeedback.neutral.emphasized', isDark),
  },
}))

/**
 * Derived from the light palette; the dark one comes from the same function and so has the same
 * shape.
 */
export type LineChartColors = (typeof lineChartColors)['light']
