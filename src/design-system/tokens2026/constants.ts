/*
 * Gives the design system's colors, text styles, shadows, corner radii and tab bar geometry short
 * role names. The color groups take their values from dsSemanticColors through forBothThemes, so a
 * caller picks the theme first and the role second, as in COLORS.dark.surface. Radii and some tab
 * bar spacings come from dsSizes, and these do not vary by theme. Everything is computed once,
 * when the module loads, so a theme switch means reading the other branch, not waiting for a value
 * to change.
 */
import type { TextStyle } from 'react-native'
import { dsSemanticColors, type DSSemanticColors } from './dsSemanticColors'
import { dsSizes } from './dsSizes'

/**
 * Runs `pick` once per palette, so both themes come from the same mapping and have the same keys.
 * For example, a pick of `colors.text.primary` gives '#1A2C44' under `light` and '#ECEEF1' under
 * `dark`.
 */
function forBothThemes<T>(pick: (colors: DSSemanticColors) => T): { readonly light: T; readonly dark: T } {
  return { light: pick(dsSemanticColors.light), dark: pick(dsSemanticColors.dark) }
}

/**
 * `card` reads the same source as `surface`, not the palette's `cardFill`. In dark both are
 * therefore '#14171D', while `cardFill` is '#21252C'.
 */
export const COLORS = forBothThemes((colors) => ({
  surface: colors.background.surface,
  fill: colors.background.fill,
  border: colors.stroke.default.primary,
  icon: colors.icons.primary,
  card: colors.background.surface,
  cardBrandPurple: colors.text.active,
}))

export const TYPE = forBothThemes((colors) => ({
  defaultPrimary: colors.text.primary,
  defaultActive: colors.text.active,
}))

/**
 * `subdued` is the palette's `secondary` text: '#667691' in light, '#8C99AD' in dark.
 */
export const TEXT = forBothThemes((colors) => ({
  primary: colors.text.primary,
  subdued: colors.text.secondary,
}))

export const ICON = forBothThemes((colors) => ({ primary: colors.icons.primary }))

/**
 * The value is a background color for the resting state only; the palette keeps pressed and
 * disabled colors separately.
 */
export const BUTTON = forBothThemes((colors) => ({ secondary: colors.button.secondary.background.default }))

/**
 * Both roles come to the same color today, '#533AFD' in light and '#9289FE' in dark, but through
 * different palette entries, so a change to the stroke alone moves only the border.
 */
export const CHIP = forBothThemes((colors) => ({
  activeBorder: colors.stroke.default.active,
  activeText: colors.text.active,
}))

/**
 * In the feedback palettes used here, `primary` is the background and `tertiary` the text on it.
 * `criticalText` and `negativeText` share one source, so they change together.
 */
export const FEEDBACK = forBothThemes(({ feedback }) => ({
  positiveBackground: feedback.positive.primary,
  positiveText: feedback.positive.tertiary,
  criticalText: feedback.critical.tertiary,
  negativeBackground: feedback.critical.primary,
  negativeText: feedback.critical.tertiary,
  neutralBackground: feedback.default.primary,
  neutralText: feedback.default.tertiary,
}))

/** The names under which the root layout registers the five font files. */
export const NEW_UI_2026_FONT_FAMILY = {
  regular: 'Inter_18pt-Regular',
  medium: 'Inter_18pt-Medium',
  semiBold: 'Inter_18pt-SemiBold',
  bold: 'Inter_18pt-Bold',
  displayBold: 'Inter_28pt-Bold',
} as const

/**
 * fontFiles uses the same constant for its keys, so a family named in a style below is also one
 * handed to the font loader.
 */
const family = NEW_UI_2026_FONT_FAMILY

// No `fontWeight`: the font file sets the weight, and Android would apply bold a second time.
export const TYPOGRAPHY = {
  displayLarge: { fontFamily: family.displayBold, fontSize: 35, lineHeight: 40, letterSpacing: -0.7 },
  displayMedium: { fontFamily: family.displayBold, fontSize: 27, lineHeight: 32, letterSpacing: -0.54 },
  displayMediumTall: { fontFamily: family.semiBold, fontSize: 27, lineHeight: 36, letterSpacing: -0.54 },
  headingSemiBold: { fontFamily: family.semiBold, fontSize: 17, lineHeight: 24, letterSpacing: 0 },
  headingHeading: { fontFamily: family.bold, fontSize: 17, lineHeight: 24, letterSpacing: 0 },
  headingSubdued: { fontFamily: family.regular, fontSize: 17, lineHeight: 24, letterSpacing: 0 },
  labelMediumEmphasized: { fontFamily: family.semiBold, fontSize: 15, lineHeight: 22, letterSpacing: 0 },
  labelMediumEmphasized550: {
    fontFamily: family.semiBold,
    fontSize: 15,
    lineHeight: 22,
    letterSpacing: 0,
    fontStyle: 'normal',
  },
  rowPrimaryLabel: {
    fontFamily: family.semiBold,
    fontSize: 15,
    lineHeight: 22,
    letterSpacing: 0,
    fontStyle: 'normal',
  },
  rowSecondaryLabel: {
    fontFamily: family.medium,
    fontSize: 17,
    lineHeight: 24,
    letterSpacing: 0,
    fontStyle: 'normal',
  },
  labelMedium: { fontFamily: family.regular, fontSize: 15, lineHeight: 22, letterSpacing: 0 },
  labelSmall: {
    fontFamily: family.medium,
    fontSize: 13,
    lineHeight: 18,
    letterSpacing: 0,
    fontStyle: 'normal',
  },
  bodyMediumEmphasized: { fontFamily: family.semiBold, fontSize: 15, lineHeight: 22, letterSpacing: 0 },
  bodyMedium: { fontFamily: family.regular, fontSize: 15, lineHeight: 22, letterSpacing: 0 },
  bodySmallEmphasized: { fontFamily: family.medium, fontSize: 13, lineHeight: 18, letterSpacing: 0 },
  bodySmall: { fontFamily: family.regular, fontSize: 13, lineHeight: 18, letterSpacing: 0 },
  tabBarLabel: { fontFamily: family.semiBold, fontSize: 11, lineHeight: 13, letterSpacing: 0 },
} as const satisfies Record<string, TextStyle>

/**
 * This color and the accent below are plain strings, not light and dark pairs, so they stay the
 * same in both themes.
 */
export const NOTIFICATION_BADGE_COLOR = '#FF3B30'
export const INSIGHTS_ACCENT_COLOR = '#f5a623'

/** Geometry of the floating tab bar. */
export const TAB_BAR = {
  PILL_HEIGHT: 60,
  CIRCLE_SIZE: 60,
  TAB_HEIGHT: 52,
  TAB_WIDTH: 68,
  TAB_HORIZONTAL_PADDING: dsSizes.padding.spacing2,
  ICON_LABEL_GAP: dsSizes.padding.spacing1,
  PILL_PADDING: 4,
  INNER_TAB_GAP: 0,
  OUTER_GAP: 8,
} as const

/**
 * iOS draws from the `shadow*` values and Android from `elevation`, so adjust both to keep the
 * platforms alike.
 */
export const SHADOW_PILL = {
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 4 },
  shadowOpacity: 0.1,
  shadowRadius: 12,
  elevation: 4,
} as const

/**
 * The spread comes first so that the radius and elevation after it win; color, offset and opacity
 * follow SHADOW_PILL.
 */
export const SHADOW_CIRCLE = { ...SHADOW_PILL, shadowRadius: 16, elevation: 5 } as const

/**
 * The last names are roles that reuse a size: a button gets 16, a card or chip 20. `pill` is 9999,
 * far more than half the height of a tab bar pill (30 of 60), so the ends become full half
 * circles.
 */
export const BORDER_RADIUS = {
  small: dsSizes.borderRadius.small,
  medium: dsSizes.borderRadius.medium,
  large: dsSizes.borderRadius.large,
  pill: dsSizes.borderRadius.rounded,
  button: dsSizes.borderRadius.medium,
  card: dsSizes.borderRadius.large,
  chip: dsSizes.borderRadius.large,
} as const

export const SURFACE_BORDER_RADIUS = dsSizes.borderRadius.medium
