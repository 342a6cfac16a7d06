/*
 * Builds the list of events that tells a payout's story from its status, amount and dates.
 * `getStatusEvent` supplies the newest event, dated by arrival, and `getPayoutTimeline` puts it
 * above the steps dated by creation. Transfers to a financial account get a shorter list with
 * their own wording, and a negative amount switches most titles to those of a withdrawal. An event
 * that does not apply is undefined until a final filter removes it.
 */
import type { IntlObject } from '@wisp/intl'
import { getDestinationFromPayout } from '../payoutDestination'
import { payoutTimelineMessages as messages } from './payoutTimelineMessages'
import type { DetailedPayout } from './readPayout'

/**
 * The ids do not depend on language, while titles are translated. They do not always separate
 * payouts from withdrawals: a failure of either has the id 'final'.
 */
export const PAYOUT_TIMELINE_EVENT_INITIATED = 'initiated'
export const PAYOUT_TIMELINE_EVENT_IN_TRANSIT = 'in_transit'
export const PAYOUT_TIMELINE_EVENT_PAYOUT_SUCCESS = 'payout_success'
export const PAYOUT_TIMELINE_EVENT_WITHDRAWAL_SUCCESS = 'withdrawal_success'
export const PAYOUT_TIMELINE_EVENT_PAYOUT_FUTURE = 'payout_future'
export const PAYOUT_TIMELINE_EVENT_PAYOUT_CANCELED = 'payout_canceled'
export const PAYOUT_TIMELINE_EVENT_FINAL = 'final'
export const PAYOUT_TIMELINE_EVENT_BALANCE_TRANSFER_INITIATED = 'balance_transfer_initiated'
export const PAYOUT_TIMELINE_EVENT_BALANCE_TRANSFER_RECEIVED = 'balance_transfer_received'

export type PayoutTimelineEvent = {
  id: string
  title: string
  /** In milliseconds. */
  timestamp: number
  /** Set where the timestamp stands for a calendar day, which must not shift with the device's time zone. */
  timeZone?: 'UTC'
  description?: string
  /** Absent for a step that is still to come. */
  state?: 'completed' | 'needs-attention'
}

/**
 * Decides both that the closing event is only expected and that the transit step is not yet
 * completed, so the two cannot disagree.
 */
const isUnderWay = ({ status }: DetailedPayout) => status === 'pending' || status === 'in_transit'

/** Newest first. */
export function getPayoutTimeline(payout: DetailedPayout, intl: IntlObject): PayoutTimelineEvent[] {
  const { status, amount, automatic, created } = payout
  const atCreation = (id: string, title: keyof typeof messages): PayoutTimelineEvent => ({
    id,
    title: intl.formatMessage(messages[title]),
    timestamp: created * 1000,
    state: 'completed',
  })
  const statusEvent = getStatusEvent(payout, intl)

  // Such a transfer has no transit step. Once paid, its receipt is dated by creation, like its
  // initiation; in other states the usual status event stands in its place.
  if (getDestinationFromPayout(payout)?.type === 'financial_account') {
    return [
      status === 'paid'
        ? atCreation(PAYOUT_TIMELINE_EVENT_BALANCE_TRANSFER_RECEIVED, 'balanceTransferReceived')
        : statusEvent,
      atCreation(PAYOUT_TIMELINE_EVENT_BALANCE_TRANSFER_INITIATED, 'balanceTransferInitiated'),
    ].filter((event) => event !== undefined)
  }
  const isWithdrawal = amount < 0
  // Built as completed, since that holds once the payout has ended; the list below takes the state
  // away while it is under way.
  const inTransit = atCreation(
    PAYOUT_TIMELINE_EVENT_IN_TRANSIT,
    isWithdrawal ? 'inTransitWithdrawal' : 'inTransit',
  )
  const initiated = automatic ? 'initiatedAutomatic' : 'initiatedManual'
  // A payout under way overwrites the transit state with undefined, and a canceled one loses the
  // step. With an unknown status such as 'reversed', the transit and initiation steps are left.
  return [
    statusEvent,
    status === 'canceled' ? undefined : { ...inTransit, ...(isUnderWay(payout) && { state: undefined }) },
    atCreation(PAYOUT_TIMELINE_EVENT_INITIATED, isWithdrawal ? 'initiatedWithdrawal' : initiated),
  ].filter((event) => event !== undefined)
}

/** How the payout ended, or is expected to. None for an unknown status. */
function getStatusEvent(payout: DetailedPayout, intl: IntlObject): PayoutTimelineEvent | undefined {
  const { status, amount, method, arrivalDate, failureMessage, bankAccount } = payout
  const isWithdrawal = amount < 0
  // An arrival date of 2000 gives 2_000_000 ms. Leaving out `state` marks the event as still to
  // come.
  const atArrival = (
    id: string,
    title: keyof typeof messages,
    state?: PayoutTimelineEvent['state'],
  ): PayoutTimelineEvent => ({
    id,
    title: intl.formatMessage(messages[title]),
    timestamp: arrivalDate * 1000,
    ...(method !== 'instant' && { timeZone: 'UTC' }),
    state,
  })
  if (isUnderWay(payout)) {
    // The withdrawal wording is used only when the bank account's last digits are known; otherwise
    // a withdrawal gets the payout wording.
    return atArrival(
      PAYOUT_TIMELINE_EVENT_PAYOUT_FUTURE,
      isWithdrawal && bankAccount?.last4 ? 'withdrawalExpectedCompletion' : 'payoutExpectedCompletion',
    )
  }
  switch (status) {
    case 'paid':
      return isWithdrawal
        ? atArrival(PAYOUT_TIMELINE_EVENT_WITHDRAWAL_SUCCESS, 'withdrawal', 'completed')
        : atArrival(PAYOUT_TIMELINE_EVENT_PAYOUT_SUCCESS, 'paid', 'completed')
    case 'canceled':
      return atArrival(PAYOUT_TIMELINE_EVENT_PAYOUT_CANCELED, 'canceled', 'completed')
    case 'failed':
      // A null or empty failure message adds no `description` key, because spreading it
      // contributes nothing.
      return {
        ...atArrival(
          PAYOUT_TIMELINE_EVENT_FINAL,
          isWithdrawal ? 'failedWithdrawal' : 'failedPayout',
          'needs-attention',
        ),
        ...(failureMessage && { description: failureMessage }),
      }
    default:
      return undefined
  }
}
