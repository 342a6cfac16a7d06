/*
 * Shows one spending limit as a card, with the amount spent and a usage bar if the spending is
 * known. `getSpent` decides that, and its result steers the layout: undefined leaves out the whole
 * usage part, while zero still shows it. The card becomes a button only when the caller passes
 * `onPress`.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { DSCard } from '@/design-system/card/DSCard'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { formatServerValue } from '@/intl/formatServerValue'
import { type CardDetailsRecord, utilizationFieldByInterval } from '@/money-management'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { lookUp } from '@/utils/lookUp'
import { useIntl } from '@wisp/intl'
import { limitMessages } from './amountLimitsMessages'
import { getLimitsCurrency, getUsedPercentage } from './limitUsage'
import { UsageBar } from './UsageBar'

type Limit = { amount: number; interval: string }

/**
 * The part of a card record that the limits need. Limits can have a currency of their own besides
 * the card's, which is why the spending's currency is compared before use.
 */
export type CardWithLimits = {
  id: string
  currency: string
  authorizationControls: {
    spendingLimits: readonly Limit[] | null
    spendingLimitsCurrency: string | null
  } | null
  spendUtilization: CardDetailsRecord['spendUtilization']
}

type Props = {
  card: CardWithLimits
  limit: Limit
  fullWidth?: boolean
  onPress?: ((interval: string) => void) | undefined
}

/** One limit, with the part of it that is spent where that is known. */
export function AmountLimitCard({ card, limit: { amount, interval }, fullWidth = false, onPress }: Props) {
  const intl = useIntl()
  const colors = useSemanticColors()
  const currency = getLimitsCurrency(card)
  const label = formatServerValue(intl, limitMessages, interval)
  const limitText = intl.formatCurrency(amount, { currency })
  const spent = getSpent(card, interval)

  const title = <Text style={[TYPOGRAPHY.labelMedium, { color: colors.text.primary }]}>{label}</Text>
  const limitFigure = (
    <Text style={[TYPOGRAPHY.labelMedium, tabularFigures, { color: colors.text.secondary }]}>
      {limitText}
    </Text>
  )
  // Compared with undefined rather than tested for truth, because a spending of 0 is known and has
  // to be shown.
  const spentFigure = spent !== undefined && (
    <Text style={[TYPOGRAPHY.headingHeading, tabularFigures, { color: colors.text.primary }]}>
      {intl.formatCurrency(spent, { currency })}
    </Text>
  )
  // With full width and known spending, the limit moves from below the title to the row of the
  // spent amount. The two conditions in `content` complement each other, so the limit is drawn
  // exactly once.
  const isInOneLine = fullWidth && spent !== undefined
  const content = (
    <DSCard style={styles.card}>
      <View style={styles.texts}>
        {title}
        {!isInOneLine && limitFigure}
      </View>
      {spent !== undefined && (
        <View style={styles.usage}>
          {isInOneLine ? (
            <View style={styles.figures}>
              {spentFigure}
              {limitFigure}
            </View>
          ) : (
            spentFigure
          )}
          <UsageBar
            label={label}
            percentage={getUsedPercentage(spent, amount)}
            color={colors.icons.active}
            trackColor={colors.background.disabled}
          />
        </View>
      )}
    </DSCard>
  )
  // Without a handler there is nothing to press, so no button is announced. The tile style is the
  // same in both cases.
  if (!onPress) return <View style={styles.tile}>{content}</View>
  return (
    <Pressable
      accessibilityRole="button"
      {...rowLabelProps(`${label}, ${limitText}`)}
      onPress={() => onPress(interval)}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  )
}

/** Undefined for a limit per transaction, and when the spending is in another currency than the limits. */
function getSpent(card: CardWithLimits, interval: string): number | undefined {
  // `utilizationFieldByInterval` names the total that belongs to an interval. An interval without
  // one has no spending to show.
  const field = lookUp(utilizationFieldByInterval, interval)
  // Null utilization ends here too, since its currency reads as undefined. Once the currencies
  // match, a missing total counts as 0, so the bar is shown empty rather than left out.
  if (!field || card.spendUtilization?.currency !== getLimitsCurrency(card)) return undefined
  // After refunds the total can be negative.
  return Math.max(0, card.spendUtilization[field]?.total ?? 0)
}

const { padding } = dsSizes

/**
 * The card grows to fill its tile. In `figures` the limit wraps below the spent amount when the
 * two don't fit side by side.
 */
const styles = StyleSheet.create({
  tile: { flex: 1 },
  pressed: { opacity: 0.7 },
  card: { flexGrow: 1, gap: padding.spacing5, padding: padding.spacing5 },
  texts: { gap: padding.spacing1 },
  usage: { gap: padding.spacing3 },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: padding.spacing3,
  },
})
