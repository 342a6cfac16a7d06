/*
 * Renders a list row in one of two designs inside a CopyableRow, which receives the press handler
 * and the value to copy. ListItem keeps these wrapper props apart and passes the rest to the
 * content of the chosen variant. The 2026 content maps them onto DSItemRow, while the classic
 * content lays out its own texts, badge and divider. Both take the same props, but each reads just
 * the options that its design supports.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { CopyableRow } from './CopyableRow'
import HorizontalDivider from './HorizontalDivider'
import { listItemColors, listItemTypography } from './listItemTexts'
import LumoBadge, { type BadgeSpec } from './LumoBadge'

export type ListItemProps = {
  variant?: 'classic' | '2026'
  primaryText: string
  secondaryText?: string | null
  /**
   * Read by the classic row only. It gives the secondary text the typography of the title, but its
   * colour stays the secondary one.
   */
  secondaryTextEmphasized?: boolean
  subtitleText?: string | null
  tertiaryText?: string | null
  badge?: BadgeSpec | null
  /** A long press copies it. */
  copyValue?: string | null
  onPress?: () => void
  /** Keeps each text to one line. */
  truncateText?: boolean
  /** The classic row has a divider unless this is set. */
  hideDivider?: boolean
  /** The 2026 row has a divider only when this is set, since its lists render their own. */
  showDivider?: boolean
  /** Set to false when the row's container already has side padding. */
  horizontalInset?: boolean
  testID?: string
}

/** The standard list row: primary text, secondary texts and a status badge. */
export function ListItem({ variant = 'classic', onPress, copyValue, testID, ...content }: ListItemProps) {
  return (
    <CopyableRow
      onPress={onPress}
      copyValue={copyValue}
      ios_pressedColor="color.background.form.pressed"
      testID={testID}
    >
      {variant === '2026' ? <Content2026 {...content} /> : <ClassicContent {...content} />}
    </CopyableRow>
  )
}

type ContentProps = Omit<ListItemProps, 'variant' | 'onPress' | 'copyValue' | 'testID'>

function Content2026({
  primaryText,
  secondaryText,
  subtitleText,
  tertiaryText,
  badge,
  truncateText,
  showDivider = false,
  horizontalInset = true,
}: ContentProps) {
  // The secondary text and the subtitle share one string: "Paid" and "Today" become "Paid ·
  // Today". Missing ones are filtered out before the join, so a single text has no stray
  // separator.
  return (
    <DSItemRow
      primary={primaryText}
      secondary={[secondaryText, subtitleText].filter(Boolean).join(' · ')}
      tertiary={tertiaryText ?? undefined}
      accessory={badge && <LumoBadge {...badge} />}
      truncateText={truncateText}
      showDivider={showDivider}
      style={horizontalInset && styles.inset2026}
    />
  )
}

function ClassicContent({
  primaryText,
  secondaryText,
  secondaryTextEmphasized = false,
  subtitleText,
  tertiaryText,
  badge,
  truncateText = false,
  hideDivider = false,
  horizontalInset = true,
}: ContentProps) {
  // When the accessories stack, the row turns into a column with the badge below the texts. The
  // texts then stretch to the full width instead of using `flex: 1`, which would act on the height
  // in a column.
  const { stackAccessories } = useRowStacking()
  // Listed from top to bottom. The filter drops null, undefined and empty texts, so a row with
  // just a primary and a tertiary text renders two lines and leaves no gap between them.
  const lines = [
    { text: primaryText, typography: listItemTypography.title, color: listItemColors.title },
    {
      text: secondaryText,
      typography: listItemTypography[secondaryTextEmphasized ? 'title' : 'secondary'],
      color: listItemColors.secondary,
    },
    { text: subtitleText, typography: listItemTypography.tertiary, color: listItemColors.tertiary },
    { text: tertiaryText, typography: listItemTypography.tertiary, color: listItemColors.tertiary },
  ].filter(({ text }) => text)
  return (
    <>
      <View style={[styles.row, stackAccessories && styles.stacked, horizontalInset && styles.inset]}>
        <View style={stackAccessories ? styles.wideTexts : styles.texts}>
          {lines.map(({ text, ...look }, index) => (
            <LumoText
              key={index}
              {...look}
              numberOfLines={truncateText ? 1 : undefined}
              style={tabularFigures}
            >
              {text}
            </LumoText>
          ))}
        </View>
        {badge && <LumoBadge {...badge} />}
      </View>
      {!hideDivider && <HorizontalDivider style={horizontalInset && styles.insetDivider} />}
    </>
  )
}

/**
 * `stacked` follows `row` in the style list, so it replaces the direction, alignment and gap but
 * keeps the vertical padding. The divider lies outside the padded row and needs a margin of its
 * own, equal to `inset`, to line up with the texts.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5), paddingVertical: spacing(1.5) },
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: spacing(0.5) },
  inset: { paddingHorizontal: spacing(2) },
  insetDivider: { marginHorizontal: spacing(2) },
  inset2026: { paddingHorizontal: dsSizes.padding.spacing6 },
  texts: { flex: 1, minWidth: 0 },
  wideTexts: { alignSelf: 'stretch' },
})
