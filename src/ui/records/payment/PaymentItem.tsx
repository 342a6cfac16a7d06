import { pathToDetail } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import { ListItem } from '@/ui/kit/ListItem'
import { useIntl } from '@wisp/intl'
import { type CustomerLabelMode, getPayerTexts } from './getPayerTexts'
import type { PaymentRow } from './PaymentRow'
import { getPaymentBadgeType } from './status/getPaymentBadgeType'
import { usePaymentStatusLabel } from './status/usePaymentStatusLabel'

export type PaymentItemProps = {
  item: PaymentRow
  /** Runs on a tap, before the payment opens. */
  beforeNavigate?: () => void
  variant?: 'classic' | '2026'
  customerLabelMode?: CustomerLabelMode
  truncateText?: boolean
  hideDivider?: boolean
}

/** A payment's list row: amount, payer, date and status. */
export function PaymentItem({
  item,
  beforeNavigate,
  variant = 'classic',
  customerLabelMode = 'name-and-email',
  truncateText = false,
  hideDivider = false,
}: PaymentItemProps) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const statusLabel = usePaymentStatusLabel(item.displayStatus)
  const { id, amount, currency, created, description, displayStatus, guestCustomerId } = item
  const date = formatRowDate(intl, created)

  return (
    <ListItem
      variant={variant}
      primaryText={intl.formatCurrency(amount, { currency })}
      {...getPayerTexts(item, customerLabelMode)}
      tertiaryText={description ? `${description} · ${date}` : date}
      badge={{ type: getPaymentBadgeType(displayStatus), label: statusLabel }}
      copyValue={id}
      truncateText={truncateText}
      hideDivider={hideDivider}
      onPress={() => {
        beforeNavigate?.()
        router.push({
          pathname: pathToDetail(owner, 'payment'),
          params: { paymentId: id, amount, currency, ...(guestCustomerId && { guestCustomerId }) },
        })
      }}
    />
  )
}
