/*
 * Draws a search row with a title, subtitles, an optional leading visual and a closing icon, in
 * either of two looks. `SearchListItem` only picks the look and passes the other props on. The
 * 2026 row hands its layout to `DSItemRow`, while the classic one builds its own and ends with a
 * divider. The 2026 row has no divider, so lists place `SearchItemSeparator` between rows.
 * `StatusIcon` can serve as the leading visual.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronRightIcon, type IconComponent } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { spacing } from '@/design-system/theme/spacing'
import { useSemanticColors, useTheme } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { listItemColors, listItemTypography } from '@/ui/kit/listItemTexts'

export type SearchListItemProps = {
  title: string
  /**
   * The first entry is the secondary text and the rest are tertiary. Null and undefined are
   * allowed, so callers can pass optional fields without filtering them.
   */
  subtitles?: readonly (string | null | undefined)[]
  onPress: () => void
  leadingVisual?: ReactNode
  /** Defaults to a chevron. */
  accessoryIcon?: IconComponent
  /** Rendered just before the accessory icon. */
  children?: ReactNode
  variant?: 'classic' | '2026'
  /** In the 2026 look only. */
  truncateText?: boolean
  testID?: string
}

/** A search row that ends in an icon instead of a badge. */
export function SearchListItem({ variant = 'classic', ...props }: SearchListItemProps) {
  return variant === '2026' ? <Row2026 {...props} /> : <ClassicRow {...props} />
}

/**
 * Shared by the closing icons and `StatusIcon`, where it is half the width of the 32-point tile.
 */
const iconSize = 16

/**
 * Splits the subtitles for the two text slots of `DSItemRow`: 'A', 'B', null, 'C' gives 'A' as
 * secondary and 'B · C' as tertiary. `onPress`, `testID` and `truncateText` pass through in the
 * spread.
 */
function Row2026({
  title,
  subtitles: [first, ...others] = [],
  leadingVisual,
  accessoryIcon: Icon = ChevronRightIcon,
  children,
  ...props
}: SearchListItemProps) {
  // The default chevron takes the secondary colour and a custom icon the primary one. The two are
  // told apart by comparing the component itself, so passing the chevron explicitly looks the same
  // as leaving it out.
  const { icons } = useSemanticColors()
  return (
    <DSItemRow
      {...props}
      primary={title}
      secondary={first ?? undefined}
      tertiary={others.filter((text) => typeof text === 'string').join(' · ')}
      leadingAccessory={leadingVisual}
      accessory={
        <>
          {children}
          <Icon width={iconSize} fill={Icon === ChevronRightIcon ? icons.secondary : icons.primary} />
        </>
      }
      showDivider={false}
      style={styles.row2026}
    />
  )
}

/**
 * Does not read `truncateText`, which has no effect in this look.
 */
function ClassicRow({
  title,
  subtitles = [],
  onPress,
  leadingVisual,
  accessoryIcon: Icon = ChevronRightIcon,
  children,
  testID,
}: SearchListItemProps) {
  const { isDark } = useTheme()
  return (
    <LumoPressable
      accessibilityRole="button"
      ios_pressedColor="color.background.form.pressed"
      testID={testID}
      onPress={() => onPress()}
      style={[styles.row, { backgroundColor: wispColor('color.background.surface', isDark) }]}
    >
      {leadingVisual}
      <View style={styles.grows}>
        <View style={styles.content}>
          <View style={styles.grows}>
            <LumoText typography={listItemTypography.title} color={listItemColors.title}>
              {title}
            </LumoText>
            {subtitles.map((text, position) => {
              // Depends on the place in the list, not on how many texts are shown. With null first
              // and 'Bread' second, 'Bread' stays tertiary, as it does in the 2026 row.
              const level = position === 0 ? 'secondary' : 'tertiary'
              return text ? (
                <LumoText key={position} typography={listItemTypography[level]} color={listItemColors[level]}>
                  {text}
                </LumoText>
              ) : null
            })}
          </View>
          {children}
          <Icon width={iconSize} fill={wispColor('color.icon', isDark)} />
        </View>
        <HorizontalDivider />
      </View>
    </LumoPressable>
  )
}

/**
 * The keys are the statuses that `StatusIcon` accepts. `as const` keeps the hue names as literal
 * types for the token name built there.
 */
const hues = { neutral: 'gray', info: 'blue', positive: 'green', negative: 'red', warning: 'orange' } as const

/** An icon on a tinted tile, as a row's leading visual. */
export function StatusIcon({ status, icon: Icon }: { status: keyof typeof hues; icon: IconComponent }) {
  const { isDark } = useTheme()
  // Looks up one step of the status's hue for the current theme. The tile uses 50, its border 100
  // and the icon 700, so a positive icon takes 'color.hue.green.700'.
  const shade = (step: 50 | 100 | 700) => wispColor(`color.hue.${hues[status]}.${step}`, isDark)
  return (
    <View style={[styles.tile, { backgroundColor: shade(50), borderColor: shade(100) }]}>
      <Icon width={iconSize} fill={shade(700)} />
    </View>
  )
}

/** The line between two rows of the 2026 look. */
export function SearchItemSeparator({ testID = 'search-item-separator' }: { testID?: string }) {
  const { feedback } = useSemanticColors()
  return <View testID={testID} style={[styles.separator, { backgroundColor: feedback.default.secondary }]} />
}

/**
 * The 2026 row and the separator share the same side spacing, so the line begins where the row's
 * content does; change both together. In `grows`, `minWidth: 0` lets the text column shrink below
 * the width of its content, so a long title does not push the closing icon out of the row. The
 * negative `outlineOffset` draws an outline inside the row's edges.
 */
const styles = StyleSheet.create({
  row2026: { paddingHorizontal: dsSizes.padding.spacing6 },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing(2), outlineOffset: -2 },
  content: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5), paddingVertical: spacing(1.5) },
  grows: { flex: 1, minWidth: 0 },
  tile: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: spacing(1.5),
    borderRadius: 7,
    borderWidth: 1,
  },
  separator: { height: StyleSheet.hairlineWidth, marginHorizontal: dsSizes.padding.spacing6 },
})
