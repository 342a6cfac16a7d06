/*
 * Works out the messages of a transfer's last step and whether to offer canceling it, and passes
 * them to a render function. Everything comes from the confirmation part of the shared flow, which
 * throws unless a pair, an amount and an active flow are set. The kind of flow selects both
 * messages: one tells the amounts or the destination, the other the arrival where there is one to
 * tell. The callbacks are passed on as they came.
 */
import { type IntlObject, useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import type { EnteredAmount } from '../state/TransferFlowContext'
import { useTransferFlowContext } from '../state/useTransferFlowContext'
import { confirmationMessages as messages } from './confirmationMessages'

type Props = {
  onNext: () => void
  canCancelOutboundTransfer?: boolean
  onCancelTransfer?: () => void
  children: (result: TransferConfirmationResult) => ReactNode
}

export type TransferConfirmationResult = Pick<Props, 'onNext' | 'onCancelTransfer'> & {
  confirmationMessage: string
  /**
   * Null for kinds without an arrival message, and for a conversion whose time is not known.
   */
  arrivalMessage: string | null
  showCancelButton: boolean
}

type FinishedTransfer = ReturnType<typeof useTransferFlowContext<'confirmation'>>

/** Says what has moved, and when it arrives. */
export function TransferConfirmationHeadless({
  onNext,
  canCancelOutboundTransfer = false,
  onCancelTransfer,
  children,
}: Props) {
  const intl = useIntl()
  const transfer = useTransferFlowContext('confirmation')
  return children({
    confirmationMessage: getConfirmationMessage(intl, transfer),
    arrivalMessage: getArrivalMessage(intl, transfer),
    showCancelButton:
      canCancelOutboundTransfer &&
      transfer.activeFlow.flow === 'v2.outbound-transfer' &&
      transfer.outboundTransferResult?.cancelable === true,
    onCancelTransfer,
    onNext,
  })
}

function getConfirmationMessage(intl: IntlObject, transfer: FinishedTransfer): string {
  const { destination, activeFlow } = transfer
  const format = ({ value, currency }: EnteredAmount) => intl.formatCurrency(value, { currency })
  const amount = format(transfer.amount)
  switch (activeFlow.flow) {
    case 'v2.financial-account-transfer': {
      // Another type of destination gives false and an account may lack a name; both become
      // undefined, so the message never receives false or an empty string as its destination.
      const name = destination.type === 'financial-account' && destination.financialAccount.displayName
      return intl.formatMessage(messages.financialAccount, { amount, destination: name || undefined })
    }
    case 'v1v2.balance-transfer':
      return intl.formatMessage(messages.toFinancialAccount, { amount })
    case 'v2v1.balance-transfer':
      return intl.formatMessage(messages.toPaymentsBalance, { amount })
    case 'v1.currency-conversion':
    case 'v2.currency-conversion': {
      const { currencyConversionResult: result, destinationAmount } = transfer
      // Used only without a recorded result. If there is no amount to receive either, the source
      // amount is shown on both sides.
      const received = typeof destinationAmount?.value === 'number' ? format(destinationAmount) : amount
      return intl.formatMessage(messages.conversion, {
        sourceAmount: result
          ? format({ value: result.sourceAmount, currency: result.sourceCurrency })
          : amount,
        destinationAmount: result
          ? format({ value: result.destinationAmount, currency: result.destinationCurrency })
          : received,
      })
    }
    default: {
      // Title "Hudson" and subtitle "•••• 6789" give "Hudson •••• 6789". Without a subtitle the
      // title stands alone, with no trailing space.
      const { title, subtitle } = destination
      return intl.formatMessage(activeFlow.flow === 'v1.payout' ? messages.payout : messages.outbound, {
        amount,
        destination: subtitle === undefined ? title : `${title} ${subtitle}`,
      })
    }
  }
}

function getArrivalMessage(intl: IntlObject, transfer: FinishedTransfer): string | null {
  // In UTC, so that a date near midnight is the one that the server means.
  const formatDate = (time: string | number) =>
    intl.formatDateTime(new Date(time), { style: 'long-year-month-day', timeZone: 'UTC' })
  switch (transfer.activeFlow.flow) {
    case 'v1.currency-conversion':
    case 'v2.currency-conversion': {
      // The time is in epoch seconds and Date counts milliseconds, so 86,400 becomes 86,400,000. A
      // missing time becomes 0 and ends in no message.
      const availableOn = (transfer.currencyConversionResult?.destinationAvailableOn ?? 0) * 1000
      if (!availableOn) return null
      // Compared at render time, so a waiting message turns into the "now available" one only when
      // something renders it again.
      return availableOn <= Date.now()
        ? intl.formatMessage(messages.fundsNowAvailable)
        : intl.formatMessage(messages.fundsAvailableByDate, { date: formatDate(availableOn) })
    }
    case 'v2.outbound-transfer':
    case 'v1.payout':
      // Money for a bank gets a message either way; without a date it is one that takes none.
      return transfer.expectedArrivalDate
        ? intl.formatMessage(messages.estimatedArrivalDate, {
            date: formatDate(transfer.expectedArrivalDate),
          })
        : intl.formatMessage(messages.estimatedArrival)
    // Transfers between financial accounts and balances say nothing about arrival.
    default:
      return null
  }
}
