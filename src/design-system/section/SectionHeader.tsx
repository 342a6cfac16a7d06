/*
 * Draws a section heading with an optional count and right slot, and turns the title part into a
 * button with a chevron when `onPress` is given. The caller's `style` is applied last, so it can
 * replace the row's own paddings.
 */
import type { ReactNode, Ref } from 'react'
import { type PressableProps, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { FullChevron } from '../icons/FullChevron'
import { LumoPressable } from '../modal/LumoPressable'
import { useRowStacking } from '../row/rowLayout'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'

export type SectionHeaderProps = {
  title: string
  /**
   * Reaches the title's text node whether or not the header is pressable.
   */
  titleRef?: Ref<Text>
  /** Shown unformatted; hidden when 0. */
  count?: number | string
  rightSlot?: ReactNode
  onPress?: PressableProps['onPress']
  style?: StyleProp<ViewStyle>
}

export function SectionHeader({ title, titleRef, count, rightSlot, onPress, style }: SectionHeaderProps) {
  const { icons, text } = useSemanticColors()
  const wraps = useRowStacking().stackAccessories
  // The title is cut to one line only while it shares an unwrapped row with a right slot; once the
  // row may wrap, the limit is lifted too. The count is tested by truthiness, so an empty string
  // hides it like 0 does, but the string "0" is shown.
  const titlePart = (
    <View style={[styles.titlePart, styles.shrinks]}>
      <Text
        ref={titleRef}
        role={onPress ? undefined : 'heading'}
        numberOfLines={rightSlot && !wraps ? 1 : undefined}
        style={[TYPOGRAPHY.headingHeading, { color: text.primary }, styles.shrinks]}
      >
        {title}
      </Text>
      {count ? <Text style={[TYPOGRAPHY.headingSubdued, { color: text.primary }]}>{count}</Text> : null}
      {onPress && <FullChevron size={10} fill={icons.secondary} />}
    </View>
  )
  // The label uses the same count test as the visible text, so both agree: "9+" is announced as
  // "Payouts 9+", and 0 as just "Payouts".
  return (
    <View style={[styles.row, wraps && styles.wraps, style]}>
      {onPress ? (
        <LumoPressable
          accessibilityRole="button"
          accessibilityLabel={count ? `${title} ${count}` : title}
          onPress={onPress}
          style={[styles.pressable, styles.shrinks]}
        >
          {({ pressed }) => <View style={pressed && styles.pressed}>{titlePart}</View>}
        </LumoPressable>
      ) : (
        titlePart
      )}
      {rightSlot}
    </View>
  )
}

const { padding } = dsSizes

/**
 * Only the pressable form has a minimum height, so a header can become taller when `onPress` is
 * added.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: padding.spacing5,
    paddingTop: padding.spacing7,
    paddingBottom: padding.spacing3,
  },
  titlePart: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing2 },
  wraps: { flexWrap: 'wrap', columnGap: padding.spacing3 },
  shrinks: { flexShrink: 1 },
  pressable: { minHeight: padding.spacing7 + padding.spacing6, justifyContent: 'center' },
  pressed: { opacity: 0.5 },
})
