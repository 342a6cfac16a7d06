/*
 * Draws one dispute as a row, in either look. Both components turn the same record into finished
 * strings and share the status texts and useFormatDate, but they tell different things. The
 * classic row names the merchant and shows a negative amount; the 2026 row leads with a positive
 * amount and the reason. Statuses and reasons go through lookups that leave room for values
 * missing from the tables.
 */
import { UNKNOWN_VALUE, useIntl } from '@wisp/intl'
import { StyleSheet } from 'react-native'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { StatusBadge } from '@/design-system/section/StatusBadge'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { formatServerValue } from '@/intl/formatServerValue'
import type { CardDisputeRecord } from '@/money-management'
import { useSession } from '@/session/records/useSession'
import { lookUp } from '@/utils/lookUp'
import { ActivityRow } from './ActivityRow'
import { disputesMessages as messages } from './cardActivityMessages'
import {
  disputeBadgeType,
  disputeBadgeVariant,
  disputeReasonMessages,
  disputeStatusMessages,
} from './disputeStatus'

/** The classic row. It shows the amount as the money that is missing: negative. */
export function CardDisputeItem({ dispute }: { dispute: CardDisputeRecord }) {
  const intl = useIntl()
  const formatDate = useFormatDate()
  const { transaction, status, created, amount, currency } = dispute
  // `||` replaces an empty merchant name as well as a missing one. An amount of 2500 in usd is
  // formatted from -2500 and reads "-$25.00".
  return (
    <ActivityRow
      logo={transaction?.authorization?.enrichedMerchantData?.merchant?.logo}
      merchant={transaction?.merchantData?.name || UNKNOWN_VALUE}
      date={formatDate(created, 'medium-year?-month-day-time')}
      // Not "-amount": zero would read as "-$0.00".
      amount={intl.formatCurrency(0 - amount, { currency })}
      badge={{
        text: formatServerValue(intl, disputeStatusMessages, status),
        variant: lookUp(disputeBadgeVariant, status),
      }}
    />
  )
}

type NewCardDisputeItemProps = { dispute: CardDisputeRecord; isLast: boolean }

export function NewCardDisputeItem({ dispute, isLast }: NewCardDisputeItemProps) {
  const intl = useIntl()
  const formatDate = useFormatDate()
  const { amount, currency, status, created, submitBefore, evidenceReason } = dispute
  // A reason that the table lacks gives undefined, and the secondary text is then left out instead
  // of showing the raw code.
  const reason = lookUp(disputeReasonMessages, evidenceReason)
  // An unsubmitted dispute shows its deadline as a day without a time; any other status shows when
  // the dispute was created. A status without a badge type becomes neutral.
  return (
    <DSItemRow
      primary={intl.formatCurrency(amount, { currency })}
      secondary={reason && intl.formatMessage(reason)}
      tertiary={
        status === 'unsubmitted'
          ? intl.formatMessage(messages.submitBy, {
              date: formatDate(submitBefore, 'medium-year?-month-day'),
            })
          : intl.formatMessage(messages.created, {
              date: formatDate(created, 'medium-year?-month-day-time'),
            })
      }
      accessory={
        <StatusBadge
          type={lookUp(disputeBadgeType, status) ?? 'neutral'}
          label={formatServerValue(intl, disputeStatusMessages, status)}
        />
      }
      showDivider={!isLast}
      style={styles.inset}
    />
  )
}

function useFormatDate() {
  const intl = useIntl()
  // Dates follow the account's time zone, not the device's; without session info no zone is passed
  // on.
  const timeZone = useSession().sessionInfo?.account.timezone
  // The record counts in seconds and the formatter in milliseconds, so 1 becomes 1000. Only null
  // reads as unknown: 0 is a valid time and is formatted.
  return (seconds: number | null, style: 'medium-year?-month-day' | 'medium-year?-month-day-time') =>
    seconds === null ? UNKNOWN_VALUE : intl.formatDateTime(seconds * 1000, { style, timeZone })
}

const styles = StyleSheet.create({ inset: { paddingHorizontal: dsSizes.padding.spacing6 } })
