/*
 * Draws a section's title row with an optional count, leading accessory and right slot. With
 * `onPress`, the title part becomes a button with a chevron; without it, the same part is plain
 * and the title takes the heading role. The right slot stays outside the button in both cases, so
 * controls in it can be pressed on their own.
 */
import type { ReactNode } from 'react'
import { Pressable, type PressableProps, StyleSheet, Text, View } from 'react-native'
import { useIntl } from '@wisp/intl'
import { FullChevron } from '../icons/FullChevron'
import { useRowStacking } from '../row/rowLayout'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSSectionHeaderProps = {
  title: string
  count?: number
  emphasizeCount?: boolean
  leadingAccessory?: ReactNode
  rightSlot?: ReactNode
  onPress?: PressableProps['onPress']
}

export function DSSectionHeader({
  title,
  count,
  emphasizeCount = false,
  leadingAccessory,
  rightSlot,
  onPress,
}: DSSectionHeaderProps) {
  const intl = useIntl()
  const { icons, text } = useSemanticColors()
  // Lets the right slot drop below the title at large text sizes instead of squeezing it.
  const wraps = useRowStacking().stackAccessories
  // Only a missing count is hidden: 0 gives "(0)", and 1234 gives "(1,234)" in English.
  const countText = count === undefined ? undefined : `(${intl.formatNumber(count)})`
  // Built once, then used bare or inside the button. A pressable title drops its heading role
  // because the button's own label speaks for the texts within it.
  const left = (
    <View style={styles.left}>
      {leadingAccessory}
      <View style={styles.titleGroup}>
        <Text
          role={onPress ? undefined : 'heading'}
          style={[TYPOGRAPHY.headingHeading, styles.shrinks, { color: text.primary }]}
        >
          {title}
        </Text>
        {countText && (
          <Text
            numberOfLines={1}
            style={[
              TYPOGRAPHY.headingSubdued,
              styles.count,
              { color: emphasizeCount ? text.primary : text.secondary },
            ]}
          >
            {countText}
          </Text>
        )}
      </View>
      {onPress && <FullChevron size={12} fill={icons.secondary} />}
    </View>
  )
  return (
    <View style={[styles.row, wraps && styles.wraps]}>
      {onPress ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={countText ? `${title} ${countText}` : title}
          onPress={onPress}
          style={({ pressed }) => [styles.shrinks, pressed && styles.pressed]}
        >
          {left}
        </Pressable>
      ) : (
        left
      )}
      {rightSlot}
    </View>
  )
}

const { padding } = dsSizes

/**
 * The title may shrink but the count has `flexShrink: 0`, so a long title gives way before the
 * number is cut.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: padding.spacing6,
  },
  left: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: padding.spacing3,
    paddingVertical: padding.spacing4,
  },
  titleGroup: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: padding.spacing2 },
  wraps: { flexWrap: 'wrap', columnGap: padding.spacing3 },
  shrinks: { flexShrink: 1 },
  count: { flexShrink: 0 },
  pressed: { opacity: 0.5 },
})
