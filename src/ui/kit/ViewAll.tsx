/*
 * Draws a pressable row with a "View all" label, an optional total and a chevron, in one of two
 * looks. The visible label is the same for each list, so the spoken name is built separately and
 * can include the section. The variant changes the text, the chevron, the layout and the press
 * feedback, while the total and the accessibility props are shared.
 */
import { StyleSheet, Text, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { ChevronRightIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { DSDisclosureChevron } from '@/design-system/row/DSDisclosureChevron'
import { spacing } from '@/design-system/theme/spacing'
import { useSemanticColors, useTheme } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { message, useIntl } from '@wisp/intl'

export type ViewAllProps = {
  onPress: () => void
  /**
   * Null and undefined leave the total out, while 0 is shown as "0 total".
   */
  totalCount?: number | null
  /** The section's name, added to the accessibility label for screen reader users. */
  accessibilitySection?: string
  /**
   * Replaces the whole built name, including the section; a total is still passed along with it.
   */
  accessibilityLabel?: string
  variant?: 'classic' | '2026'
  testID?: string
}

const messages = {
  viewAll: message({ id: 'tillbook_app.common.viewAll', defaultMessage: 'View all' }),
  viewAllOf: message({ id: 'tillbook_app.common.viewAll.section', defaultMessage: 'View all {section}' }),
  total: message({
    id: 'tillbook_app.common.viewAll.totalCount',
    defaultMessage: '{count, number} total',
  }),
}

/** A row that links from a short list to the full one. */
export function ViewAll({
  onPress,
  totalCount,
  accessibilitySection,
  accessibilityLabel,
  variant = 'classic',
  testID,
}: ViewAllProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const colors = useSemanticColors()
  const is2026 = variant === '2026'
  const label = intl.formatMessage(messages.viewAll)
  // With the section "Orders" the English name is "View all Orders", while the row still shows
  // "View all".
  const spoken = accessibilitySection
    ? intl.formatMessage(messages.viewAllOf, { section: accessibilitySection })
    : label
  const name = accessibilityLabel ?? spoken
  // Checks the type and not truthiness, so that a count of 0 is kept. The formatted text is a
  // non-empty string even then, so the later checks on `total` hold. In English, 1234 becomes
  // "1,234 total".
  const total =
    typeof totalCount === 'number' ? intl.formatMessage(messages.total, { count: totalCount }) : undefined
  return (
    <LumoPressable
      accessibilityRole="button"
      {...(total ? rowLabelProps(name, total) : { accessibilityLabel: name })}
      testID={testID}
      onPress={() => onPress()}
      ios_pressedColor={is2026 ? undefined : 'color.background.form.pressed'}
      android_ripple={is2026 ? noRipple : undefined}
      style={({ pressed }) => (is2026 ? [styles.row2026, pressed && styles.pressed] : styles.row)}
    >
      <View style={is2026 && styles.shrinks}>
        {is2026 ? (
          <Text numberOfLines={1} style={[TYPOGRAPHY.headingSubdued, { color: colors.text.secondary }]}>
            {label}
          </Text>
        ) : (
          <LumoText typography="label.medium.emphasized" color="color.text">
            {label}
          </LumoText>
        )}
        {total !== undefined && (
          <LumoText typography="body.small" color="color.text.subdued">
            {total}
          </LumoText>
        )}
      </View>
      {is2026 ? (
        <View style={styles.chevron2026}>
          <DSDisclosureChevron size={padding.spacing4} color={colors.icons.secondary} />
        </View>
      ) : (
        <ChevronRightIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
      )}
    </LumoPressable>
  )
}

/**
 * The 2026 row shows a press by its opacity, so its ripple is made transparent. This constant and
 * the ones below are read only when the component renders, by which time the module has finished
 * loading.
 */
const noRipple = { color: 'transparent' }
const { padding } = dsSizes

/**
 * `shrinks` lets the text column give way, so that a long 2026 label is cut to its single line and
 * does not push the chevron out of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spacing(2),
  },
  row2026: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing2,
    minHeight: padding.spacing8 + padding.spacing4,
  },
  pressed: { opacity: 0.5 },
  shrinks: { flexShrink: 1 },
  chevron2026: {
    width: padding.spacing4,
    height: padding.spacing4,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
