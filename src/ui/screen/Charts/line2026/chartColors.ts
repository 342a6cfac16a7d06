/*
 * Picks the line chart's colours from the design tokens, once for each theme, so that a theme name
 * is enough to look them up.
 */
import { dsSemanticColors, type DSSemanticColors } from '@/design-system/tokens2026/dsSemanticColors'

const pick = ({ chart, stroke, background }: DSSemanticColors) => ({
  primary: chart[1],
  comparison: chart[10],
  grid: stroke.default.primary,
  /** The colour of the ring around each dot. */
  surface: background.surface,
})

export const CHART_COLORS = { light: pick(dsSemanticColors.light), dark: pick(dsSemanticColors.dark) }

export type ChartColors = ReturnType<typeof pick>
