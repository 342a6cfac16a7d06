/*
 * Lists the sample activities under a heading, one pressable row for each. Every row formats its
 * own amount and chooses between a side-by-side and a stacked layout from the system font scale.
 * The theme name selects the colours from the token tables.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { useFontScale } from '@/platform/accessibility'
import { useTheme } from '@/design-system/theme/useTheme'
import { TEXT, TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSemanticColors } from '@/design-system/tokens2026/dsSemanticColors'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { type Activity, activities } from './measureData'
import { formatCents } from './formatCents'

const { padding } = dsSizes
/**
 * Gives the width, the height and, halved, the corner radius, so the icon's background stays a
 * circle when this changes.
 */
const iconCircle = 40

/**
 * Rows are keyed by title, so titles in the sample data must be unique. The index serves only to
 * find the last row, which has no divider.
 */
export function MeasureActivity() {
  const { theme } = useTheme()
  return (
    <View>
      <View style={styles.header}>
        <Text role="heading" style={[TYPOGRAPHY.headingSemiBold, { color: TEXT[theme].primary }]}>
          Recent activity
        </Text>
        <Pressable role="button" hitSlop={12} style={({ pressed }) => pressed && styles.pressed}>
          <Text style={[TYPOGRAPHY.bodyMediumEmphasized, { color: dsSemanticColors[theme].text.active }]}>
            See all
          </Text>
        </Pressable>
      </View>
      {activities.map((activity, index) => (
        <ActivityRow key={activity.title} activity={activity} isLast={index === activities.length - 1} />
      ))}
    </View>
  )
}

/**
 * The divider is a border of the body, not of the row, so it starts beside the icon circle instead
 * of beneath it. The right padding belongs to the body too, which lets the line run on to the
 * row's right edge.
 */
function ActivityRow({ activity, isLast }: { activity: Activity; isLast: boolean }) {
  const { theme } = useTheme()
  const colors = dsSemanticColors[theme]
  const { icon: RowIcon, title, detail, amount } = activity
  // From a font scale of 1.3 the amount moves below the texts, since large type would leave too
  // little width for both on one line.
  const isStacked = useFontScale() >= 1.3
  // The row's label joins title, detail and amount into one phrase, such as 'Payout to bank,
  // Arrives tomorrow, −$18,420.75'.
  return (
    <Pressable
      role="button"
      {...rowLabelProps(`${title}, ${detail}, ${formatCents(amount)}`)}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: colors.background.fill }]}
    >
      <View style={[styles.icon, { backgroundColor: colors.background.fill }]}>
        <RowIcon width={20} fill={colors.icons.primary} />
      </View>
      <View
        style={[
          styles.body,
          isStacked && styles.stacked,
          !isLast && { borderColor: colors.stroke.default.secondary, borderBottomWidth: 1 },
        ]}
      >
        <View style={isStacked ? styles.wideTexts : styles.texts}>
          <Text style={[TYPOGRAPHY.rowPrimaryLabel, { color: colors.text.primary }]} numberOfLines={1}>
            {title}
          </Text>
          <Text style={[TYPOGRAPHY.bodySmall, { color: colors.text.secondary }]} numberOfLines={1}>
            {detail}
          </Text>
        </View>
        <Text style={[TYPOGRAPHY.bodyMediumEmphasized, tabularFigures, { color: colors.text.primary }]}>
          {formatCents(amount)}
        </Text>
      </View>
    </Pressable>
  )
}

/**
 * The texts need a different style in each layout. In a row, flex: 1 takes the width the amount
 * leaves free. In the stacked column it would act on the height instead, so wideTexts stretches
 * across the width.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: padding.spacing6,
    marginBottom: padding.spacing3,
  },
  pressed: { opacity: 0.7 },
  row: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing4, paddingLeft: padding.spacing6 },
  icon: {
    width: iconCircle,
    height: iconCircle,
    borderRadius: iconCircle / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  body: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing4,
    paddingVertical: padding.spacing4,
    paddingRight: padding.spacing6,
  },
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: padding.spacing1 },
  texts: { flex: 1 },
  wideTexts: { alignSelf: 'stretch' },
})
