/*
 * Renders a button with an optional label and icon, in three sizes and two types. The size selects
 * the measures, while the type and the pressed state select the colours, both from tables built
 * outside the component. The outer view takes the caller's `style`, and the Pressable inside it
 * carries the button's own box. A disabled or loading button accepts no presses.
 */
import { useEffect } from 'react'
import {
  type GestureResponderEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispTypography } from '@/design-system/classic/wispTypography'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'
import { AppLogger } from '@/observability/AppLogger'
import { useFontScale } from '@/platform/accessibility'
import LumoSpinner, { type LumoSpinnerVariant } from './LumoSpinner'

export type LumoButtonProps = {
  label?: string
  icon?: IconComponent
  iconPosition?: 'left' | 'right'
  type?: 'primary' | 'secondary'
  size: 'small' | 'medium' | 'large'
  enabled?: boolean
  /**
   * Blocks presses as `enabled={false}` does, but keeps the button at full opacity.
   */
  isLoading?: boolean
  /**
   * Changes just the border, which takes the colour of the primary action for either type.
   */
  selected?: boolean
  /** Forces the pressed appearance. */
  active?: boolean
  /** For the wrapper around the button: margins, flex, width. */
  style?: StyleProp<ViewStyle>
  /**
   * Applied after the measures and before the colours, so it can change the padding or the radius,
   * but the look still sets the background and border colours.
   */
  pressableStyle?: StyleProp<ViewStyle>
  labelNumberOfLines?: number
  maxFontSizeMultiplier?: number
  /** Called without the event, which would fill the optional arguments of functions such as `refetch`. */
  onPress?: () => void
  /** For callers that need the press event. */
  onPressEvent?: (event: GestureResponderEvent) => void
  testID?: string
  /** For a button without a label. */
  accessibilityLabel?: string
}

export default function LumoButton({
  label,
  icon: Icon,
  iconPosition = 'left',
  type = 'primary',
  size,
  enabled = true,
  isLoading = false,
  selected = false,
  active = false,
  style,
  pressableStyle,
  labelNumberOfLines = 1,
  maxFontSizeMultiplier,
  onPress,
  onPressEvent,
  testID,
  accessibilityLabel = label,
}: LumoButtonProps) {
  const theme = useThemeStyles(themes)
  const fontScale = useFontScale()
  // A size missing from the table can still arrive at run time. The button then renders nothing.
  const measures: Measures | undefined = sizes[size]
  const isEmpty = measures && !label && !Icon

  // With no dependency list, the warning repeats after each render for as long as both label and
  // icon are missing. The effect stands above the early return because hooks must run in the same
  // order on every render.
  useEffect(() => {
    if (isEmpty) AppLogger.warn('LumoButton: no label or icon provided')
  })

  if (!measures) return null
  // Any type other than `primary` gets the secondary look.
  const looks = theme[type === 'primary' ? 'primary' : 'secondary']
  // A testID of "save" gives "save-label" for the label; without a testID the parts get none
  // either.
  const idOf = (part: string) => testID && `${testID}-${part}`
  // A cap on the font size also sets the line height: at a font scale of 2 and a cap of 1.5, a
  // line height of 20 becomes 20 * 1.5 = 30. Without a cap, the line height of the measures
  // stands.
  const labelStyle = [
    styles.label,
    measures.label,
    maxFontSizeMultiplier !== undefined && {
      lineHeight: measures.label.lineHeight * Math.min(fontScale, maxFontSizeMultiplier),
    },
  ]

  return (
    <View style={style}>
      {!enabled && (
        // A disabled button is translucent; this backing keeps the screen from showing through.
        <View testID={idOf('disabled-background')} style={[styles.backing, measures.box, theme.backing]} />
      )}
      <Pressable
        testID={testID}
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        aria-disabled={!enabled || isLoading}
        aria-busy={isLoading}
        disabled={!enabled || isLoading}
        hitSlop={measures.hitSlop}
        onPress={(event) => {
          // With both handlers set, the one that takes the event runs first.
          onPressEvent?.(event)
          onPress?.()
        }}
        style={({ pressed }) => [
          styles.base,
          measures.box,
          pressableStyle,
          looks[pressed || active ? 'pressed' : 'rest'].box,
          !enabled && styles.disabled,
          selected && theme.selected,
          styles.shadow,
        ]}
      >
        {({ pressed }) => {
          // The same choice as for the box above, so the box, label, icon and spinner change
          // colour together.
          const look = looks[pressed || active ? 'pressed' : 'rest']
          const glyph = Icon && (
            <Icon
              width={measures.icon}
              height={measures.icon}
              fill={enabled ? look.icon : look.disabledIcon}
            />
          )
          // While loading, the content turns transparent but stays in the layout, so the button
          // keeps its size. The spinner lies over it.
          return (
            <View style={styles.container}>
              <View
                collapsable={false}
                testID={idOf('content')}
                style={[styles.content, isLoading && styles.hidden]}
              >
                {iconPosition === 'left' && glyph}
                {label ? (
                  <Text
                    testID={idOf('label')}
                    numberOfLines={labelNumberOfLines}
                    ellipsizeMode={labelNumberOfLines === 1 ? 'tail' : undefined}
                    maxFontSizeMultiplier={maxFontSizeMultiplier}
                    style={[look.label, labelStyle]}
                  >
                    {label}
                  </Text>
                ) : null}
                {iconPosition === 'right' && glyph}
              </View>
              {isLoading && (
                <View style={styles.spinner}>
                  <LumoSpinner size="small" variant={look.spinner} />
                </View>
              )}
            </View>
          )
        }}
      </Pressable>
    </View>
  )
}

/**
 * `lineHeight` is required because the component multiplies it when the font size is capped.
 */
type Measures = { box: ViewStyle; hitSlop?: number; icon: number; label: TextStyle & { lineHeight: number } }

/**
 * Smaller buttons reach further for touches: 7 beyond each edge for small, 5 for medium and
 * nothing extra for large.
 */
const sizes: Record<LumoButtonProps['size'], Measures> = {
  small: {
    box: { paddingVertical: 6, paddingHorizontal: 8, borderRadius: 7 },
    hitSlop: 7,
    icon: 12,
    label: wispTypography['label.small.emphasized'],
  },
  medium: {
    box: { paddingVertical: 6, paddingHorizontal: 12, borderRadius: 8 },
    hitSlop: 5,
    icon: 20,
    label: wispTypography['label.medium.emphasized'],
  },
  large: {
    box: { paddingVertical: 12, paddingHorizontal: 16, borderRadius: 10 },
    icon: 24,
    label: wispTypography['label.large.emphasized'],
  },
}

/**
 * Builds the colours of one type in one state by composing token names. A pressed secondary button
 * uses `color.background.action.secondary.pressed`, and its spinner in the dark theme is
 * `secondaryPressedDark`. The border token is the same in both states.
 */
function createLook(type: 'primary' | 'secondary', isPressed: boolean, isDark: boolean) {
  const state = isPressed ? '.pressed' : ''
  const spinner: LumoSpinnerVariant = `${type}${isPressed ? 'Pressed' : ''}${isDark ? 'Dark' : 'Light'}`
  return {
    spinner,
    box: {
      backgroundColor: wispColor(`color.background.action.${type}${state}`, isDark),
      borderColor: wispColor(`color.border.action.${type}`, isDark),
    },
    label: { color: wispColor(`color.text.onAction.${type}${state}`, isDark) },
    icon: wispColor(`color.icon.onAction.${type}${state}`, isDark),
    disabledIcon: wispColor(`color.icon.onAction.${type}.disabled`, isDark),
  }
}

/**
 * Holds both states of both types for a theme, so a press just switches to another entry.
 */
const themes = getThemeStyles((isDark) => ({
  primary: { rest: createLook('primary', false, isDark), pressed: createLook('primary', true, isDark) },
  secondary: { rest: createLook('secondary', false, isDark), pressed: createLook('secondary', true, isDark) },
  selected: { borderColor: wispColor('color.border.action.primary', isDark) },
  backing: { backgroundColor: wispColor('color.background.surface', isDark) },
}))

/**
 * `backing` fills the wrapper behind the button and lets touches through. The component combines
 * it with the box of the measures, so its corners have the same default radius as the button.
 */
const styles = StyleSheet.create({
  base: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  backing: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  disabled: { opacity: 0.5 },
  shadow: { boxShadow: '0px 1px 0.5px rgba(0, 0, 0, 0.25)' },
  container: { width: '100%' },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing(1) },
  label: { textAlign: 'center' },
  hidden: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
