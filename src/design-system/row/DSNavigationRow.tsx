/*
 * Wraps a `DSItemRow` in a bordered card and takes over its pressing and its accessibility. The
 * inner row gets no `onPress` and no divider, so it only draws, while the card is either a button
 * or a plain view. The inner texts are hidden from screen readers, so the card's own label has to
 * contain all that should be read.
 */
import type { ReactNode } from 'react'
import { type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { LumoPressable } from '../modal/LumoPressable'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'
import { DSDisclosureChevron } from './DSDisclosureChevron'
import { DSItemRow } from './DSItemRow'
import type { DSRowState } from './DSListRow'

export type DSNavigationRowProps = {
  label: string
  /**
   * Shown as the item row's `tertiary` text, below the label, and read after it.
   */
  value?: string
  leadingAccessory?: ReactNode
  /** Replaces the chevron. */
  accessory?: ReactNode
  showTrailing?: boolean
  state?: DSRowState
  onPress?: PressableProps['onPress']
  loadingAccessibilityLabel?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A single-row card that navigates. */
export function DSNavigationRow({
  label,
  value,
  leadingAccessory,
  accessory,
  showTrailing = true,
  state = 'default',
  onPress,
  loadingAccessibilityLabel,
  style,
  testID = 'ds-navigation-row',
}: DSNavigationRowProps) {
  const { background, stroke } = useSemanticColors()
  const isLoading = state === 'loading'
  const isDisabled = state === 'disabled'
  // `style` comes last, so a caller can override the border and even the background that marks a
  // disabled card.
  const card = [
    styles.card,
    {
      borderColor: stroke.default.primary,
      backgroundColor: isDisabled ? background.fill : background.surface,
    },
    style,
  ]
  // `DSItemRow` knows no disabled state, so it draws such a row as usual and only the card's
  // background differs. While loading, it still gets the label and value, to count its placeholder
  // bars: two with a value, one without.
  const content = (
    // Not `aria-hidden`: on web, screen readers read these texts instead of the label.
    <View accessibilityElementsHidden importantForAccessibility="no-hide-descendants">
      <DSItemRow
        primary={label}
        tertiary={value}
        leadingAccessory={leadingAccessory}
        accessory={
          showTrailing && <View testID={`${testID}-trailing`}>{accessory ?? <DSDisclosureChevron />}</View>
        }
        state={isLoading ? 'loading' : 'default'}
        showDivider={false}
      />
    </View>
  )

  if (onPress && state === 'default') {
    return (
      <LumoPressable
        accessibilityRole="button"
        {...rowLabelProps(label, value)}
        clipAndroidRipple
        testID={testID}
        onPress={onPress}
        style={card}
      >
        {content}
      </LumoPressable>
    )
  }
  // `accessible` makes the card one element, which it needs because its contents are hidden. A
  // loading card without a loading label falls back to `label`, so that it still has something to
  // announce.
  return (
    <View
      accessible
      {...(isLoading
        ? { role: 'group', accessibilityLabel: loadingAccessibilityLabel || label }
        : rowLabelProps(label, value))}
      aria-busy={isLoading}
      aria-disabled={isDisabled}
      testID={testID}
      style={card}
    >
      {content}
    </View>
  )
}

const { padding, borderRadius } = dsSizes

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderRadius: borderRadius.medium,
    paddingHorizontal: padding.spacing6,
    overflow: 'hidden',
  },
})
