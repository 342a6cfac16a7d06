/*
 * Draws the body of a payout review that has loaded: where the money comes from, where it goes,
 * the fees, and the switches that apply. Notices about the exchange rate come first, above the
 * cards. The figures come ready-made from the review state, and this code chooses which rows to
 * show and how to write them. The choices made with the switches belong to the parent, which sends
 * them with the payout.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { CancelCircleFilledIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import {
  feeMessages,
  feeUiMessages,
  GENERIC_NETWORK_LABEL_KEY,
  type OutboundDestination,
  type Purpose,
  type ReadyPayoutReview,
  REVIEW_PAYOUT_ROW_PAYOUT_AMOUNT,
  REVIEW_PAYOUT_ROW_TAX_ON_FEE,
  REVIEW_PAYOUT_ROW_TAX_ON_FEES,
  REVIEW_PAYOUT_ROW_THEYLL_RECEIVE,
  REVIEW_PAYOUT_ROW_YOULL_PAY,
  type ReviewPayoutFeeRow,
  taxMessages,
} from '@/money-management'
import { formatBankAccount, formatCard } from '@/intl/displayFormatters'
import { LiveRegion } from '@/platform/liveRegion'
import { LumoNotice } from '@/ui/detail/LumoNotice'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { DetailCard, type DetailCardRow } from '@/ui/money/DetailCard'
import { formatExchangeRate } from '@/ui/money/formatExchangeRate'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, type MessageDescriptor, useIntl } from '@wisp/intl'
import { useMethodDetails } from '../method/useMethodDetails'
import { ExchangeRateUpdateBanner } from './ExchangeRateUpdateBanner'
import { NotifyRecipientControl, PayrollPurposeControl } from './ReviewControls'
import { rateUpdateMessages, reviewMessages as messages } from './reviewMessages'

type Props = ReadyPayoutReview & {
  purpose: Purpose | undefined
  setPurpose: (purpose: Purpose | undefined) => void
  notifyRecipient: boolean
  onNotifyRecipientChange: (isOn: boolean) => void
}

export function ReviewPayoutContent({ purpose, setPurpose, ...review }: Props) {
  const intl = useIntl()
  const { formatMessage } = intl
  // `Date.now` is passed and not called, so React runs it once, on mount. The date then stays the
  // same through later renders, even if the review is left open past midnight.
  const [openedAt] = useState(Date.now)
  const { payoutDetails, recipient, recipientLegalEntity, rateUpdate, isOutcomeUnknown } = review
  const { amount, destinationAmount, estimatedRate, payoutMethod } = payoutDetails
  const method = useMethodDetails(payoutDetails.network)
  // Undefined without a payout method, or when the method has no last digits to show. The account
  // row is then left out.
  const account = payoutMethod && formatDestination(payoutMethod)
  // Amounts are in minor units with lower-case currency codes: a value of 10000 with `usd` is
  // written as $100.00.
  const format = ({ value, currency }: typeof amount) =>
    intl.formatCurrency(value, { currency: currency.toUpperCase() })
  // Purpose and notice are part of the payment request. They are frozen while it is under way, and
  // also once its outcome is unknown, because a retry then has to repeat the first request
  // exactly.
  const isLocked = review.submitting || isOutcomeUnknown
  const rateProblem = formatMessage(messages.rateValidationError)

  // Optional rows are spread in as a list of one or none, so a missing account, method or rate
  // leaves no blank row. The recipient's name falls back from the legal entity to the recipient's
  // own name, then the email, then the id, and `||` passes over empty names as well as missing
  // ones. Without a conversion the currency row shows the source currency, and the rows for the
  // rate and the received amount are absent.
  return (
    <>
      {review.rateValidationError && !isOutcomeUnknown && (
        <LiveRegion text={rateProblem} style={styles.notice}>
          <LumoNotice type="critical" icon={CancelCircleFilledIcon} messageText={rateProblem} />
        </LiveRegion>
      )}
      {rateUpdate && <ExchangeRateUpdateBanner payoutDetails={payoutDetails} rateUpdate={rateUpdate} />}
      <DetailCard
        label={formatMessage(messages.from)}
        rows={[
          {
            label: formatMessage(messages.payFrom),
            value: payoutDetails.financialAccountDisplayName || formatMessage(messages.unnamedAccount),
          },
          { label: formatMessage(messages.payoutAmount), value: format(amount) },
          {
            label: formatMessage(messages.initiatedOn),
            value: intl.formatDateTime(openedAt, { style: 'medium-year-month-day' }),
          },
        ]}
      />
      <DetailCard
        label={formatMessage(messages.to)}
        rows={[
          {
            label: formatMessage(messages.recipient),
            value: recipientLegalEntity.name || recipient.name || recipient.email || recipient.id,
          },
          ...(account ? [{ label: formatMessage(messages.account), value: account }] : []),
          ...(method ? [{ label: formatMessage(messages.method), value: method.title }] : []),
          {
            label: formatMessage(messages.currency),
            value: (destinationAmount ?? amount).currency.toUpperCase(),
          },
          ...(destinationAmount && estimatedRate
            ? [
                {
                  label: formatMessage(messages.exchangeRate),
                  value: formatExchangeRate(intl, amount.currency, destinationAmount.currency, estimatedRate),
                },
              ]
            : []),
          ...(destinationAmount
            ? [
                {
                  label: formatMessage(rateUpdateMessages.recipientReceives),
                  value: format(destinationAmount),
                  emphasized: true,
                },
              ]
            : []),
        ]}
      />
      <DetailCard label={formatMessage(messages.fees)} rows={getFeeRows(intl, review.fees.rows ?? [])} />
      {review.isInNachaScope && (
        <PayrollPurposeControl purpose={purpose} setPurpose={setPurpose} isDisabled={isLocked} />
      )}
      {review.canNotifyRecipient && (
        <NotifyRecipientControl
          email={review.recipientNotificationEmail}
          isOn={review.notifyRecipient}
          onChange={review.onNotifyRecipientChange}
          isDisabled={isLocked}
        />
      )}
    </>
  )
}

/**
 * A card comes before Apple Pay, and either comes before a bank account. Apple Pay is looked at
 * only if there is no card object at all; a card without last digits goes straight on to the bank
 * account.
 */
function formatDestination({ bankAccount, card, applePay }: OutboundDestination): string | undefined {
  const { last4, brandName } = card ?? applePay ?? {}
  // The brand may be missing, so the result is trimmed of any space left at its ends.
  if (last4) return formatCard({ brand: brandName ?? '', last4 }).trim()
  // `last4` is set again after the spread because TypeScript doesn't carry the check on it over to
  // the copied object.
  return bankAccount?.last4 ? formatBankAccount({ ...bankAccount, last4: bankAccount.last4 }) : undefined
}

/** These have their own place on the screen. */
const amountRows: readonly string[] = [
  REVIEW_PAYOUT_ROW_PAYOUT_AMOUNT,
  REVIEW_PAYOUT_ROW_YOULL_PAY,
  REVIEW_PAYOUT_ROW_THEYLL_RECEIVE,
]

/**
 * Later entries win, so the four listed here would replace entries of `feeMessages` with the same
 * key.
 */
const feeLabels: Readonly<Record<string, MessageDescriptor>> = {
  ...feeMessages,
  [GENERIC_NETWORK_LABEL_KEY]: feeUiMessages.genericNetworkLabel,
  [REVIEW_PAYOUT_ROW_TAX_ON_FEE]: taxMessages.taxOnFee,
  [REVIEW_PAYOUT_ROW_TAX_ON_FEES]: taxMessages.taxOnFees,
}

/**
 * Turns each fee row into one card row or none. For example, the payout amount is dropped, a fee
 * of 150 in `usd` becomes $1.50, and a fee still loading gets a spinner.
 */
function getFeeRows(intl: IntlObject, rows: readonly ReviewPayoutFeeRow[]): DetailCardRow[] {
  return rows.flatMap<DetailCardRow>(({ id, labelKey, amount, loading, networkFeeRange }) => {
    // A row that is neither loading nor priced has nothing to show and is skipped.
    if (amountRows.includes(id) || (!loading && !amount)) return []
    const label = intl.formatMessage(lookUp(feeLabels, labelKey) ?? feeMessages.fallback)
    // A loading row shows the spinner even if it still has an earlier amount. After the check
    // above, a missing amount can only mean loading; testing it again lets TypeScript treat the
    // amount as present below.
    if (loading || !amount) return [{ label, value: <LumoSpinner size="small" /> }]
    // For a fee known as a range, this amount is its upper end and goes into the message as `max`.
    const value = intl.formatCurrency(amount.value, { currency: amount.currency.toUpperCase() })
    return [
      { label, value: networkFeeRange ? intl.formatMessage(feeUiMessages.feeRange, { max: value }) : value },
    ]
  })
}

const styles = StyleSheet.create({
  // The notice has a margin of its own.
  notice: { marginBottom: -spacing(2) },
})
