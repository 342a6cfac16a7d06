/*
 * Turns one payment into a list row and opens the payment's detail when it is pressed. The payer's
 * texts come from `getPayerTexts` according to the label mode, and the badge takes its type and
 * its label from the same display status.
 */
import { openDetail } from '@/navigation/openDetail'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import { ListItem } from '@/ui/kit/ListItem'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import { useIntl } from '@wisp/intl'
import { type CustomerLabelMode, getPayerTexts } from './getPayerTexts'
import type { PaymentRow } from './PaymentRow'
import { getPaymentBadgeType } from './status/getPaymentBadgeType'
import { usePaymentStatusLabel } from './status/usePaymentStatusLabel'

export type PaymentItemProps = RecordRowProps<PaymentRow> & {
  customerLabelMode?: CustomerLabelMode
  hideDivider?: boolean
}

/** A payment's list row: amount, payer, date and status. */
export function PaymentItem({
  item,
  beforeNavigate,
  customerLabelMode = 'name-and-email',
  ...look
}: PaymentItemProps) {
  const intl = useIntl()
  const statusLabel = usePaymentStatusLabel(item.displayStatus)
  const { id, amount, currency, created, description, displayStatus, guestCustomerId } = item
  const date = formatRowDate(intl, created)

  // The look props are spread first, so the row's own texts, badge and press handler win over any
  // of the same name.
  return (
    <ListItem
      {...look}
      primaryText={intl.formatCurrency(amount, { currency })}
      {...getPayerTexts(item, customerLabelMode)}
      tertiaryText={description ? `${description} · ${date}` : date}
      badge={{ type: getPaymentBadgeType(displayStatus), label: statusLabel }}
      copyValue={id}
      onPress={() => {
        beforeNavigate?.()
        // Spreading a null or empty guest id adds nothing, so the key is passed only for a payment
        // that has a guest.
        openDetail('payment', {
          paymentId: id,
          amount,
          currency,
          ...(guestCustomerId && { guestCustomerId }),
        })
      }}
    />
  )
}
