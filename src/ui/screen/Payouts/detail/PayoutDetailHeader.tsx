/*
 * Draws the top of the payout page: a status badge above the amount, both centred, or two skeleton
 * bars until there is a payout. The view reports its status under the name "header", the same one
 * given to sectionOptions where the view is attached to its data.
 */
import { StyleSheet, View } from 'react-native'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { PayoutDetailSummaryHeadless, type PayoutSummaryResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { Badge, BadgeText } from '@/ui/kit/composable/Badge'
import { getStatusLabel } from '@/ui/records/payout/payoutStatusMessages'
import { useIntl } from '@wisp/intl'
import { payoutDetailMessages as messages } from './payoutDetailMessages'
import { sectionOptions, useReportSection } from './payoutDetailSections'

/**
 * Translates the badge types of the payout data into variants of the Badge component. Only
 * "neutral" has another name there, "default".
 */
const badgeTypeToLabelVariant = {
  positive: 'positive',
  negative: 'negative',
  neutral: 'default',
  info: 'info',
} as const

/**
 * The amount is shown as it arrives, and a long one is shrunk to fit its single line instead of
 * being cut off.
 */
function PayoutDetailHeaderUi({ status, payout }: PayoutSummaryResult) {
  const intl = useIntl()
  useReportSection('header', status)
  if (!payout) {
    return (
      <View testID="payout-header-loading-skeleton" style={styles.column}>
        <LumoSkeleton variant="offset" width={spacing(7)} height={spacing(3)} />
        <LumoSkeleton variant="offset" width={spacing(22)} height={spacing(6)} />
      </View>
    )
  }
  // A status without a label gets no badge, so no empty one appears above the amount.
  const label = getStatusLabel(payout.badge.status, intl)
  return (
    <View style={styles.column}>
      {label ? (
        <Badge testID="payout-header-status-badge" variant={badgeTypeToLabelVariant[payout.badge.type]}>
          <BadgeText>{label}</BadgeText>
        </Badge>
      ) : null}
      <LumoText
        testID="payout-header-amount"
        typography="display.medium"
        color="color.text"
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {payout.amount}
      </LumoText>
    </View>
  )
}

export const PayoutDetailHeader = attach(PayoutDetailSummaryHeadless, PayoutDetailHeaderUi, {
  ...sectionOptions('header', messages.headerError),
  uuid: '00HVC28X',
  component: 'PayoutDetailHeader',
  headlessComponent: 'PayoutDetailSummaryHeadless',
})

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: spacing(1), paddingTop: spacing(3), paddingBottom: spacing(1) },
})
