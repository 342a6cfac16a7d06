/*
 * Draws one spending limit of a card: its name and amount and, when the spending is in the limit's
 * currency, a usage bar, the spent and remaining figures and a warning once nothing is left. The
 * spent amount, limit amount and progress belong to the headless component's result, while the
 * caller passes the currency, the selector and the spending record; attach joins the two halves
 * into the exported component. Nothing is kept in state here, so what is drawn follows from the
 * props alone.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { type WispColorToken, wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { formatServerValue } from '@/intl/formatServerValue'
import { CardSpendUtilizationHeadless, type SpendUtilizationResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import { getUsedPercentage } from './limitUsage'
import { utilizationLimitMessages, utilizationMessages as messages } from './spendControlMessages'
import { UsageBar } from './UsageBar'

type Props = SpendUtilizationResult & {
  /** The limit's currency. */
  currency: string
  /**
   * SpendControlScreen passes the limit's interval here; in this component it only picks the
   * label.
   */
  selector: string
  /**
   * Only the currency is read. If the record or its currency is missing, the comparison below
   * fails, and the block shows the limit without any usage.
   */
  spendUtilization: { currency: string | null } | null | undefined
}

function CardSpendUtilizationUi({
  spentAmount,
  limitAmount,
  progress,
  currency,
  selector,
  spendUtilization,
}: Props) {
  const intl = useIntl()
  const { isDark } = useTheme()
  // Without a limit there is nothing to draw. The check comes after the hooks, so that they run in
  // the same order on each render, and it narrows the amount to a number for the sums below.
  if (limitAmount === null) return null
  // Each amount is formatted in the limit's currency. For the spent amount that holds only because
  // its figures are drawn behind isKnown.
  const format = (amount: number) => intl.formatCurrency(amount, { currency })
  // Serves twice: as the visible heading and as the accessible name of the bar.
  const label = formatServerValue(intl, utilizationLimitMessages, selector)
  // Spending in another currency says nothing about the limit.
  const isKnown = progress !== null && spendUtilization?.currency === currency
  // Spending exactly the limit counts as reached: 500 of 500 leaves 0 and shows the warning. At
  // 620 of 500 the difference is -120, which is raised to 0 before it is formatted. The flag is
  // used only inside the isKnown branch, so spending in another currency can't raise the warning.
  const isReached = spentAmount >= limitAmount
  return (
    <View
      testID="card-spend-utilization"
      style={[styles.block, { backgroundColor: wispColor('color.background.offset', isDark) }]}
    >
      <View>
        <LumoText typography="body.small" color="color.text.subdued">
          {label}
        </LumoText>
        <LumoText typography="heading.medium" color="color.text" style={tabularFigures}>
          {format(limitAmount)}
        </LumoText>
      </View>
      {isKnown && (
        <>
          <UsageBar
            label={label}
            percentage={getUsedPercentage(spentAmount, limitAmount)}
            color={wispColor('color.brand.500', isDark)}
            trackColor={wispColor('color.neutral.100', isDark)}
          />
          <View style={styles.figures}>
            <Figure caption={intl.formatMessage(messages.spent)} amount={format(spentAmount)} />
            <Figure
              isRight
              caption={intl.formatMessage(messages.left)}
              amount={format(Math.max(0, limitAmount - spentAmount))}
              color={isReached ? 'color.text.feedback.attention' : 'color.text.onFeedback.success'}
            />
          </View>
          {isReached && (
            <View style={[styles.warning, { borderTopColor: wispColor('color.border', isDark) }]}>
              <LumoText typography="body.small" color="color.text.feedback.attention">
                {intl.formatMessage(messages.limitReached)}
              </LumoText>
            </View>
          )}
        </>
      )}
    </View>
  )
}

/**
 * The amount arrives as formatted text, so the currency is settled before it gets here.
 */
type FigureProps = { caption: string; amount: string; color?: WispColorToken; isRight?: boolean }

const Figure = ({ caption, amount, color = 'color.text', isRight = false }: FigureProps) => (
  <View style={isRight && styles.right}>
    <LumoText typography="body.small" color="color.text.subdued">
      {caption}
    </LumoText>
    <LumoText typography="body.medium.emphasized" color={color} style={tabularFigures}>
      {amount}
    </LumoText>
  </View>
)

/** One limit of a card: how much of it is spent, and how much is left. */
export const CardSpendUtilization = attach(CardSpendUtilizationHeadless, CardSpendUtilizationUi, {
  uuid: '00ORY5TX',
  project: 'plinthar',
  component: 'CardSpendUtilization',
  headlessComponent: 'CardSpendUtilizationHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
})

/**
 * The automatic start margin keeps the second figure at the end edge, even when large text wraps
 * it onto a line of its own.
 */
const styles = StyleSheet.create({
  block: { gap: spacing(1.5), padding: spacing(2), borderRadius: spacing(1) },
  figures: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing(1) },
  right: { alignItems: 'flex-end', marginStart: 'auto' },
  warning: { paddingTop: spacing(1.5), borderTopWidth: StyleSheet.hairlineWidth },
})
