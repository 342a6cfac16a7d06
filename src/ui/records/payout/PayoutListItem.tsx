/*
 * Renders one payout as a list row from either of two shapes: the display object of the payouts
 * lists or a raw record such as a search hit. `readPayout` brings both to one set of destination,
 * arrival, speed and badge colour, which the row then formats. A press opens the payout's detail
 * and hands over the amount and currency already known here.
 */
import { formatBankAccount, formatBrandName, formatCard } from '@/intl/displayFormatters'
import type { PayoutDisplay } from '@/money-management/payouts/list/PayoutDisplay'
import type { PayoutDestinationSummary } from '@/money-management/payouts/payoutDestination'
import { useOpenDetail } from '@/navigation/openDetail'
import { ListItem, type ListItemProps } from '@/ui/kit/ListItem'
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, useIntl } from '@wisp/intl'
import { formatArrivalDate } from './formatArrivalDate'
import { payoutItemMessages as messages } from './payoutItemMessages'
import { getStatusLabel } from './payoutStatusMessages'

/** A payout as `PayoutFragment` selects it, such as a search hit. */
export type RawPayout = {
  id: string
  amount: number
  currency: string
  /**
   * In seconds, since `formatArrivalDate` multiplies it by 1000.
   */
  arrivalDate: number
  status: string
  method?: string | null
  automatic?: boolean | null
  bankAccount?: { bankName: string | null; last4: string | null } | null
}

export type PayoutListItemProps = Pick<
  ListItemProps,
  'variant' | 'truncateText' | 'showDivider' | 'horizontalInset' | 'testID'
> & {
  payout: PayoutDisplay | RawPayout
  /** Runs on a tap, before the payout opens. */
  beforeNavigate?: () => void
  /**
   * Leaves the row without a press handler, as also happens when `useOpenDetail` gives no
   * function.
   */
  disablePress?: boolean
}

/** A payout's list row: amount, destination, arrival date and status. */
export function PayoutListItem({
  payout,
  beforeNavigate,
  disablePress = false,
  variant = 'classic',
  ...look
}: PayoutListItemProps) {
  const intl = useIntl()
  const openDetail = useOpenDetail()
  const { id, amount, currency, status } = payout
  const { destination, arrival, isInstant, badgeType, automatic } = readPayout(payout, intl)
  // Empty for a status without a label, such as 'out_of_band_transfer', and the row then has no
  // badge.
  const label = getStatusLabel(status, intl)

  function open() {
    beforeNavigate?.()
    // The amount and the flag travel as strings. `automatic` is left out when it is null or
    // absent, so that unknown is not reported as 'false'.
    openDetail?.('payout', {
      payoutId: id,
      amount: String(amount),
      currency,
      ...(typeof automatic === 'boolean' && { automatic: automatic ? 'true' : 'false' }),
    })
  }

  return (
    <ListItem
      {...look}
      variant={variant}
      primaryText={intl.formatCurrency(amount, { currency })}
      secondaryText={destination ? intl.formatMessage(messages.destination, { destination }) : undefined}
      secondaryTextEmphasized
      tertiaryText={formatArrivalDate(intl, arrival, isInstant)}
      badge={label ? { type: badgeType, label } : null}
      hideDivider={variant === '2026'}
      onPress={disablePress || !openDetail ? undefined : open}
    />
  )
}

/**
 * For a search hit, which has only the API's status. These colours differ on purpose from those of the payouts lists
 * (`getBadgeTypeForStatus`): among results of all kinds, a canceled payout is red.
 */
const rawBadgeTypes: Record<string, BadgeSpec['type']> = {
  paid: 'positive',
  failed: 'negative',
  canceled: 'negative',
  delayed: 'warning',
  in_transit: 'info',
}

function readPayout(payout: PayoutDisplay | RawPayout, intl: IntlObject) {
  // `arriveBy` is what tells the shapes apart, so `RawPayout` must not gain a field of that name.
  // This branch returns no `automatic`, and the detail is then opened without it.
  if ('arriveBy' in payout) {
    const { destination, arriveBy, isInstant, badgeType } = payout
    return {
      destination: destination && describeDestination(destination, intl),
      arrival: arriveBy,
      isInstant,
      badgeType,
    }
  }
  // A raw record states no speed or colour, so they are derived: `method` 'instant' sets the flag,
  // and a status missing from `rawBadgeTypes`, such as 'pending', becomes 'neutral'. Without a
  // bank account the destination is empty and the row drops its secondary text.
  const { bankAccount, arrivalDate, method, status, automatic } = payout
  return {
    destination:
      bankAccount && formatBankAccount({ bankName: bankAccount.bankName, last4: bankAccount.last4 ?? '' }),
    arrival: arrivalDate,
    isInstant: method === 'instant',
    badgeType: lookUp(rawBadgeTypes, status) ?? 'neutral',
    automatic,
  }
}

/**
 * Without the last four digits, the bank's name or the card's brand stands alone.
 */
function describeDestination(destination: PayoutDestinationSummary, intl: IntlObject): string {
  switch (destination.type) {
    case 'bank_account':
      // `||` also catches an empty bank name, which `??` would let through as a blank.
      return destination.last4 ? formatBankAccount(destination) : destination.bankName || '—'
    case 'card':
      return destination.last4 ? formatCard(destination) : formatBrandName(destination.brand)
    case 'financial_account':
      return intl.formatMessage(messages.financialAccount)
    default:
      // A type not handled above still gives a readable line, 'Payout to —'.
      return '—'
  }
}
