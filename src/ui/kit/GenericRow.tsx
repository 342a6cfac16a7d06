/*
 * Lays out a general list row: titles on the left, a detail and badge on the right, and a chevron
 * when the row can be pressed. Pressing and copying are left to the copyable row that wraps it.
 * When the row layout hook asks for stacking, the right column moves below the left one.
 */
import type { ReactElement, ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronRightIcon } from '@/design-system/icons/icons'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { CopyableRow } from './CopyableRow'
import LumoBadge, { type BadgeSpec } from './LumoBadge'

export type GenericRowProps = {
  /**
   * Null, undefined and empty texts are skipped, so that no blank line takes up a gap in the
   * column.
   */
  title?: string | null
  /** Shown only when there is a title. */
  titleBadge?: BadgeSpec | null
  subtitle1?: string | null
  extraSubtitles?: ReactNode
  lastSubtitle?: string | null
  /**
   * A string gets the row's own text style; an element is rendered as given and must style itself.
   */
  detail?: string | ReactElement | null
  badge?: BadgeSpec | null
  onPress?: () => void
  copyValue?: string | null
  /**
   * Matters only together with onPress, since a row without a press action has no chevron anyway.
   */
  noAccessoryIcon?: boolean
  /** Replaces the row's bottom border. */
  borderBottomStyle?: StyleProp<ViewStyle>
}

export function GenericRow({
  title,
  titleBadge,
  subtitle1,
  extraSubtitles,
  lastSubtitle,
  detail,
  badge,
  onPress,
  copyValue,
  noAccessoryIcon = false,
  borderBottomStyle,
}: GenericRowProps) {
  const { isDark } = useTheme()
  const { stackAccessories } = useRowStacking()
  // Used just when no replacement is passed. The fallback tests for null or undefined, so passing
  // false or an empty style removes the border altogether.
  const border = { borderBottomWidth: 1, borderBottomColor: wispColor('color.border', isDark) }
  // The chevron sits outside the columns, so it stays centred at the end of the row even when they
  // are stacked.
  return (
    <CopyableRow
      onPress={onPress}
      copyValue={copyValue}
      ios_pressedColor="color.background.form.pressed"
      style={[styles.row, borderBottomStyle ?? border]}
    >
      <View style={[styles.columns, stackAccessories && styles.stacked]}>
        <View style={stackAccessories ? styles.gap : styles.left}>
          {title ? (
            <View style={styles.title}>
              <LumoText typography="body.medium.emphasized" color="color.text" style={styles.shrinks}>
                {title}
              </LumoText>
              {titleBadge && <LumoBadge {...titleBadge} />}
            </View>
          ) : null}
          {subtitle1 ? (
            <LumoText typography="body.medium" color="color.text">
              {subtitle1}
            </LumoText>
          ) : null}
          {extraSubtitles}
          {lastSubtitle ? (
            <LumoText typography="body.small" color="color.text.subdued">
              {lastSubtitle}
            </LumoText>
          ) : null}
        </View>
        <View style={stackAccessories ? styles.gap : styles.right}>
          {typeof detail === 'string' ? (
            <LumoText typography="body.medium" color="color.text">
              {detail}
            </LumoText>
          ) : (
            detail
          )}
          {badge && <LumoBadge {...badge} />}
        </View>
      </View>
      {onPress && !noAccessoryIcon && (
        <ChevronRightIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
      )}
    </CopyableRow>
  )
}

/**
 * Side by side, the left column takes the free width. Stacked, both columns use the same style,
 * capped at the full width so long text wraps. The title may shrink, which leaves room for its
 * badge on the same line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
  },
  columns: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: 0 },
  gap: { maxWidth: '100%', alignItems: 'flex-start', gap: spacing(0.5) },
  left: { flex: 1, gap: spacing(0.5) },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  shrinks: { flexShrink: 1 },
  right: { alignItems: 'flex-end', justifyContent: 'center', gap: spacing(0.5) },
})
