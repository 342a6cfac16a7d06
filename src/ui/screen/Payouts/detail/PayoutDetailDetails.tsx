/*
 * Renders the payout's facts as a group of rows, ending with the trace ID when there is something
 * to say about it. attach joins the view to the headless component that supplies the status and
 * the payout. The view first reports its status to the screen's shared loading state, then draws a
 * skeleton or the rows. The trace row shows either the ID itself or a badge that tells how things
 * stand with it.
 */
import { StyleSheet, View } from 'react-native'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import { spacing } from '@/design-system/theme/spacing'
import { PayoutDetailDetailsHeadless, type PayoutDetailsResult, type TraceIdInfo } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { Badge, BadgeText } from '@/ui/kit/composable/Badge'
import { RowGroup } from '@/ui/kit/RowGroup'
import { RowItem, RowItemSubtitle } from '@/ui/kit/RowItem'
import { lookUp } from '@/utils/lookUp'
import { useIntl } from '@wisp/intl'
import { payoutDetailMessages as messages } from './payoutDetailMessages'
import { sectionOptions, useReportSection } from './payoutDetailSections'

/**
 * Looked up by the status of the trace ID; a status that is absent here gets no badge. The const
 * assertion keeps each variant a literal type rather than a plain string.
 */
const traceStatuses = {
  supported: { variant: 'positive', label: messages.traceSupported, tooltip: messages.traceSupportedTooltip },
  pending: { variant: 'default', label: messages.tracePending, tooltip: messages.tracePendingTooltip },
  unsupported: {
    variant: 'negative',
    label: messages.traceUnsupported,
    tooltip: messages.traceUnsupportedTooltip,
  },
} as const

function PayoutDetailDetailsUi({ status, payout }: PayoutDetailsResult) {
  const intl = useIntl()
  // Reported before the early return, so the screen hears of the loading state too.
  useReportSection('details', status)
  // The missing payout decides, not the status, so the rows are drawn whenever there is a payout
  // to show.
  if (!payout) {
    return (
      <RowGroup testID="payout-details-loading-skeleton">
        {Array.from({ length: 5 }, (_, index) => (
          <View key={index} style={styles.skeletonRow}>
            <LumoSkeleton width={spacing(10)} height={spacing(1.5)} />
            <LumoSkeleton width={spacing(20)} height={spacing(2.5)} />
          </View>
        ))}
      </RowGroup>
    )
  }
  const { arrivalDate, deliveryMethod, fee, payoutId, traceIdInfo } = payout
  // Any method other than "instant", including an unknown one, reads as Standard.
  const method = intl.formatMessage(deliveryMethod === 'instant' ? messages.instant : messages.standard)
  // Decided here: the group would put a divider above a row that then renders nothing.
  const hasTraceRow = traceIdInfo && (traceIdInfo.value || lookUp(traceStatuses, traceIdInfo.status))
  return (
    <RowGroup testID="payout-details-section">
      <RowItem
        title={intl.formatMessage(messages.arrivalDate)}
        subtitle={<RowItemSubtitle text={arrivalDate} />}
      />
      <RowItem
        title={intl.formatMessage(messages.deliveryMethod)}
        subtitle={<RowItemSubtitle text={method} />}
      />
      <RowItem title={intl.formatMessage(messages.fee)} subtitle={<RowItemSubtitle text={fee} />} />
      <RowItem
        title={intl.formatMessage(messages.payoutId)}
        subtitle={<RowItemSubtitle text={payoutId} />}
        copyToClipboardText={payoutId}
      />
      {hasTraceRow ? <TraceIdRowItem traceIdInfo={traceIdInfo} /> : null}
    </RowGroup>
  )
}

function TraceIdRowItem({ traceIdInfo: { value, status } }: { traceIdInfo: TraceIdInfo }) {
  const intl = useIntl()
  const title = intl.formatMessage(messages.traceId)
  // A value wins over the status: with an ID present the row can be copied, and the status is not
  // looked at.
  if (value) {
    return (
      <RowItem
        title={title}
        subtitle={<RowItemSubtitle text={value} />}
        tooltipText={intl.formatMessage(messages.traceIdTooltip)}
        copyToClipboardText={value}
      />
    )
  }
  // hasTraceRow makes the same test before this row is created, so the two must change together.
  // Otherwise the group could again hold a row that renders nothing.
  const known = lookUp(traceStatuses, status)
  if (!known) return null
  return (
    <RowItem
      title={title}
      tooltipText={intl.formatMessage(known.tooltip)}
      subtitle={
        <Badge testID="traceIDStatusBadge" variant={known.variant} style={styles.badge}>
          <BadgeText>{intl.formatMessage(known.label)}</BadgeText>
        </Badge>
      }
    />
  )
}

export const PayoutDetailDetails = attach(PayoutDetailDetailsHeadless, PayoutDetailDetailsUi, {
  ...sectionOptions('details', messages.detailsError),
  uuid: '004ORUHU',
  component: 'PayoutDetailDetails',
  headlessComponent: 'PayoutDetailDetailsHeadless',
})

/**
 * Aligning the badge to the start keeps it from stretching across a column parent.
 */
const styles = StyleSheet.create({
  skeletonRow: { gap: spacing(1), padding: spacing(1.5) },
  badge: { alignSelf: 'flex-start', marginTop: spacing(0.5) },
})
