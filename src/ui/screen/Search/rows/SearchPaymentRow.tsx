/*
 * Renders one payment as a list item and opens its detail on a tap. Callers flatten their own kind
 * of record into these props, so nothing here depends on its shape. The status serves twice: as
 * the source of the badge's label, and as the key to its colour.
 */
import { openDetail } from '@/navigation/openDetail'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import { ListItem } from '@/ui/kit/ListItem'
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import { usePaymentStatusLabel } from '@/ui/records/payment/status/usePaymentStatusLabel'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import { lookUp } from '@/utils/lookUp'
import { useIntl } from '@wisp/intl'

export type BadgeTypes = Readonly<Record<string, BadgeSpec['type']>>

type SearchPaymentRowProps = Omit<RecordRowProps<unknown>, 'item'> & {
  id: string
  amount: number
  currency: string
  payer: string
  description: string | null
  created: number
  status: string | null | undefined
  /** Statuses missing from this map get a neutral badge. */
  badgeTypes: BadgeTypes
}

/** A payment's search result row, for any kind of payment record. */
export function SearchPaymentRow({
  id,
  amount,
  currency,
  payer,
  description,
  created,
  status,
  badgeTypes,
  beforeNavigate,
  ...look
}: SearchPaymentRowProps) {
  const intl = useIntl()
  const label = usePaymentStatusLabel(status)
  const date = formatRowDate(intl, created)
  // An empty description counts as none: the third line is then the date alone, without a leading
  // separator.
  return (
    <ListItem
      {...look}
      primaryText={intl.formatCurrency(amount, { currency })}
      secondaryText={payer}
      tertiaryText={description ? `${description} · ${date}` : date}
      badge={{ type: lookUp(badgeTypes, status) ?? 'neutral', label }}
      onPress={() => {
        // Runs before the route changes, so the caller can still act on the screen in front.
        beforeNavigate?.()
        openDetail('payment', { paymentId: id, amount, currency })
      }}
    />
  )
}
