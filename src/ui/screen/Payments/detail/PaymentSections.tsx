/*
 * Draws the dispute, invoice and card sections of a payment, each as a title with one row.
 * Pressing a row opens the matching detail screen, and each row has a value to copy. The caller
 * decides whether there is a dispute, an invoice or a charge; only the card section may still
 * render nothing.
 */
import { formatCardExpiry, formatLast4, isCardExpired } from '@/intl/displayFormatters'
import { openDetail } from '@/navigation/openDetail'
import { useNow } from '@/platform/useNow'
import { GenericRow } from '@/ui/kit/GenericRow'
import { ListItem } from '@/ui/kit/ListItem'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import type { PaymentInvoiceFragment } from '@/ui/records/payment/queries/paymentInvoiceFragment.generated'
import type { PaymentCharge } from '@/ui/records/payment/queries/paymentTypes'
import { lookUp } from '@/utils/lookUp'
import { useIntl } from '@wisp/intl'
import { getDisputeStatusLabel, getInvoiceDisplayStatusBadgeType, getProperCardName } from './paymentLabels'
import { paymentInvoiceStatusMessages, paymentMessages as messages } from './paymentMessages'

/**
 * `NonNullable` leaves the test for a missing dispute to the caller.
 */
export function DisputeSection({ dispute }: { dispute: NonNullable<PaymentCharge['dispute']> }) {
  const intl = useIntl()
  const { id, status, amount, currency } = dispute
  return (
    <>
      <SectionTitle title={intl.formatMessage(messages.dispute)} />
      <GenericRow
        title={getDisputeStatusLabel(intl, status)}
        copyValue={id}
        onPress={() => openDetail('dispute', { disputeId: id, amount, currency })}
      />
    </>
  )
}

/**
 * `created` is in seconds and is multiplied by 1000 for the formatter, so 1,600,000,000 becomes
 * 1,600,000,000,000 milliseconds. An invoice without a status gets no badge.
 */
export function InvoiceSection({ invoice }: { invoice: PaymentInvoiceFragment }) {
  const intl = useIntl()
  const { id, total, currency, number, created, status } = invoice
  // A status without a text of its own gives nothing here, and the badge then shows the raw
  // status.
  const statusText = lookUp(paymentInvoiceStatusMessages, status)
  return (
    <>
      <SectionTitle title={intl.formatMessage(messages.invoice)} />
      <ListItem
        primaryText={intl.formatCurrency(total, { currency })}
        secondaryText={number}
        tertiaryText={intl.formatDateTime(created * 1000, { style: 'medium-year?-month-day-time' })}
        badge={
          status
            ? {
                type: getInvoiceDisplayStatusBadgeType(status),
                label: statusText ? intl.formatMessage(statusText) : status,
              }
            : null
        }
        copyValue={id}
        onPress={() => openDetail('invoice', { invoiceId: id, amount: total, currency })}
      />
    </>
  )
}

type Card = { brand: string | null; last4: string | null; expMonth?: number | null; expYear?: number | null }

/** A card-present payment shows no expiry date. */
export function CardSection({ charge }: { charge: PaymentCharge }) {
  const intl = useIntl()
  const { card, cardPresent } = charge.paymentMethodDetails ?? {}
  // `card` wins over `cardPresent`, and the final `{}` covers other payment methods. `Partial`
  // allows for the fields that are then missing.
  const { brand, last4, expMonth, expYear }: Partial<Card> = card ?? cardPresent ?? {}
  // Must stay above the early return, because React needs the same hooks in the same order on each
  // render. Reading the clock through `useNow` lets the badge follow the time instead of being
  // fixed at the first render.
  const isExpired = useNow((now) => isCardExpired(expMonth, expYear, new Date(now)))
  const paymentMethodId = charge.paymentMethod
  // Without a brand or last digits there is no card to name, so the whole section is left out.
  if (!brand || !last4) return null
  const expiry = formatCardExpiry(expMonth, expYear)
  // An empty expiry leaves out the second line. What gets copied is the card's last digits, not an
  // id as in the other sections, and the row can be pressed only if the charge has a payment
  // method.
  return (
    <>
      <SectionTitle title={intl.formatMessage(messages.card)} />
      <ListItem
        primaryText={`${getProperCardName(brand)} ${formatLast4(last4)}`}
        secondaryText={expiry && intl.formatMessage(messages.cardExpires, { expiry })}
        badge={isExpired ? { type: 'negative', label: intl.formatMessage(messages.cardExpired) } : null}
        copyValue={last4}
        onPress={paymentMethodId ? () => openDetail('paymentMethod', { paymentMethodId }) : undefined}
      />
    </>
  )
}
