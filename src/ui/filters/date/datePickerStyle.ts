/*
 * Builds the style sheet of the web date picker from the design tokens of one theme. The colours
 * are written into the text as fixed values, so a sheet belongs to the theme it was built for. The
 * selectors rely on the class names and attributes that the web picker sets on its elements.
 */
import type { ThemeName } from '@/design-system/theme/useTheme'
import { SHADOW_PILL, TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSemanticColors } from '@/design-system/tokens2026/dsSemanticColors'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'

const { padding, borderRadius } = dsSizes
/**
 * Seven columns of 44px make the grid 308px wide; the four 36px step buttons then leave 164px for
 * the title.
 */
const daySize = 44

/**
 * The CSS shorthand needs this order: size, line height, family. It also resets the weight to
 * normal.
 */
const font = ({
  fontFamily,
  fontSize,
  lineHeight,
}: (typeof TYPOGRAPHY)['bodyMedium' | 'labelMediumEmphasized' | 'bodySmall']) =>
  `${fontSize}px/${lineHeight}px ${fontFamily}`

/** CSS for the web date picker, which is rendered outside the React tree. */
export function datePickerStyle(theme: ThemeName): string {
  const { background, button, icons, stroke, text } = dsSemanticColors[theme]
  const grid = `display: grid; grid-template-columns: repeat(7, ${daySize}px); justify-items: center`
  // The order of the rules matters. Hover, pressed and disabled have equal specificity, so the
  // later disabled rule removes the background of the other two. Hidden days get `display: block`
  // back because they must still fill their grid cells.
  return `
    .date-picker { padding: 0; border: 0; border-radius: ${borderRadius.large}px; background: ${background.cardFill};
      color: ${text.primary}; box-shadow: 0 0 0 1px ${stroke.default.primary}, 0 4px 24px rgb(0 0 0/${SHADOW_PILL.shadowOpacity}) }
    .date-picker::backdrop { background: none }
    .date-picker .calendar { padding: ${padding.spacing4}px }
    .date-picker .head { display: flex; align-items: center }
    .date-picker strong { flex: 1; font: ${font(TYPOGRAPHY.labelMediumEmphasized)}; text-align: center }
    .date-picker .weekdays { ${grid}; padding: ${padding.spacing2}px 0; font: ${font(TYPOGRAPHY.bodySmall)}; color: ${text.secondary} }
    .date-picker .days { ${grid} }
    .date-picker button { width: ${daySize}px; height: ${daySize}px; padding: 0; border: 0; border-radius: 50%; cursor: pointer;
      background: none; color: inherit; font: ${font(TYPOGRAPHY.bodyMedium)}; font-variant-numeric: tabular-nums }
    .date-picker button:hover { background: ${background.fill} }
    .date-picker button[hidden] { display: block; visibility: hidden }
    .date-picker button[aria-current] { color: ${text.active}; font: ${font(TYPOGRAPHY.labelMediumEmphasized)} }
    .date-picker button[aria-pressed='true'] { background: ${button.primary.background.default}; color: ${button.primary.text.default} }
    .date-picker button:disabled { background: none; cursor: default; opacity: 0.4 }
    .date-picker .step { width: 36px }
    .date-picker svg { display: block; width: 20px; margin: auto; fill: none; stroke: ${icons.primary}; stroke-width: 1.75;
      stroke-linecap: round; stroke-linejoin: round }`
}
