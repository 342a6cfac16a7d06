/*
 * Turns received debits, debit disputes and declined card authorizations into rows of the flows
 * list. The debit mappers narrow a flow with debitOf, return null when it is another kind, and add
 * the receiving side to sharedFields, which names the account as the sender. Disputes and
 * authorizations are members of their own, so their mappers build the whole row without
 * sharedFields. Each mapper reaches the list through a hook that passes it to useMapper.
 */
import { lookUp } from '@/utils/lookUp'
import type { CardoraSide } from '../FlowListRow'
import { simplifiedTypeMessages } from '../simplifiedTypeMessages'
import type { FlowRecord } from '../useSearchFlowsQuery'
import {
  accountOf,
  type MapFlow,
  type Member,
  memberOf,
  plainFinancialAccount,
  receivedStatuses,
  receivedStatusesAsProcessing,
  type StatusMap,
  useMapper,
} from './mapperParts'

type Debit = Member<'received_debit'>

/**
 * Only bank transfers add the scheduled status to the shared table. The other debit mappers pass a
 * table without this addition.
 */
const bankDebitStatuses: StatusMap = { ...receivedStatuses, scheduled: 'scheduled' }
/**
 * Disputes have their own status words, so a submitted one reads as pending.
 */
const disputeStatuses: StatusMap = { submitted: 'pending', succeeded: 'succeeded', failed: 'failed' }

function debitOf(flow: FlowRecord, subtype: string): Debit | null {
  const debit = memberOf(flow, 'received_debit')
  return debit?.type === subtype ? debit : null
}

/**
 * The statuses have no default here: each mapper must choose its table, since the subtypes differ
 * in how a status is shown.
 */
const sharedFields = (debit: Debit, statuses: StatusMap) => ({
  id: debit.id,
  created: debit.created,
  amount: debit.amount,
  transactionType: 'debit' as const,
  status: lookUp(statuses, debit.status),
  from: accountOf(debit.financial_account),
})

/**
 * A name made only of spaces counts as missing because of the trim, so the bank's name is used. If
 * that is empty too, the result is undefined and not an empty string.
 */
const holderOrBankOf = (bank: NonNullable<Debit['bank_transfer']>['us_bank_account'] | undefined) =>
  bank?.account_holder_name?.trim() || bank?.bank_name || undefined

const mapBankTransfer: MapFlow = (flow, intl) => {
  const debit = debitOf(flow, 'bank_transfer')
  if (!debit) return null
  return {
    ...sharedFields(debit, bankDebitStatuses),
    to: holderOrBankOf(debit.bank_transfer?.us_bank_account),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.transfer),
  }
}

/**
 * The authorization wins when there is one; otherwise the first card transaction stands for the
 * spend. The same id serves both ends of the row, and `field` says whether the card or the
 * merchant is to be shown.
 */
function cardSideOf({ card_spend }: Debit, field: 'card' | 'merchant'): CardoraSide | undefined {
  const authorizationId = card_spend?.authorization?.cardora_authorization_v1
  if (authorizationId) return { type: 'cardora-authorization', authorizationId, field }
  const transactionId = card_spend?.card_transactions?.[0]?.cardora_transaction_v1
  return transactionId ? { type: 'cardora-transaction', transactionId, field } : undefined
}

const mapCardSpend: MapFlow = (flow, intl) => {
  const debit = debitOf(flow, 'card_spend')
  if (!debit) return null
  // The card takes the place of the account as the sender. When the debit has neither an
  // authorization nor a transaction, `from` falls back to the account and `to` stays undefined.
  return {
    ...sharedFields(debit, receivedStatusesAsProcessing),
    from: cardSideOf(debit, 'card') ?? accountOf(debit.financial_account),
    to: cardSideOf(debit, 'merchant'),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.cardSpend),
  }
}

const mapBalanceTransfer: MapFlow = (flow, intl) => {
  const debit = debitOf(flow, 'balance_transfer')
  if (!debit) return null
  // The other side is fixed, as nothing from the transfer's own details is read.
  return {
    ...sharedFields(debit, receivedStatusesAsProcessing),
    to: { type: 'payments' },
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.transfer),
  }
}

const mapBalancePayment: MapFlow = (flow, intl) => {
  const debit = debitOf(flow, 'zorvak_balance_payment')
  if (!debit) return null
  const debitAgreementId = debit.zorvak_balance_payment?.debit_agreement
  // `from` overrides the account of sharedFields with the plain one. Without a debit agreement the
  // receiver is shown as payments, where the matching received credit shows refunds.
  return {
    ...sharedFields(debit, receivedStatuses),
    from: plainFinancialAccount,
    to: debitAgreementId
      ? { type: 'zorvak-balance-debit-agreement', debitAgreementId }
      : { type: 'payments' },
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.zorvakBalancePayment),
  }
}

/** A disputed debit comes back from whoever took it. */
const mapDebitDispute: MapFlow = (flow, intl) => {
  const dispute = memberOf(flow, 'debit_dispute')
  if (!dispute) return null
  // The bank is read from the debit under dispute, while id, amount, time and status belong to the
  // dispute itself. The US account is preferred to the GB one, and the row has no sender if both
  // are missing.
  const transfer = dispute.received_debit?.bank_transfer
  return {
    id: dispute.id,
    created: dispute.created,
    amount: dispute.amount,
    transactionType: 'credit',
    status: lookUp(disputeStatuses, dispute.status),
    from: holderOrBankOf(transfer?.us_bank_account ?? transfer?.gb_bank_account),
    to: accountOf(dispute.financial_account),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.debitDispute),
  }
}

/** An authorization is a flow of its own only when it was declined. Its row looks up the amount and the time. */
const mapCardoraAuthorization: MapFlow = (flow, intl) => {
  // This member is used directly as the id, unlike the others, which are objects with an id field.
  const authorizationId = memberOf(flow, 'cardora_authorization')
  if (!authorizationId) return null
  // The empty `created` and the absent amount are deliberate gaps that the row fills, so code that
  // sorts or formats mapped flows can't rely on them here.
  return {
    id: authorizationId,
    created: '',
    transactionType: 'debit',
    status: 'failed',
    from: { type: 'cardora-authorization', authorizationId, field: 'card' },
    to: { type: 'cardora-authorization', authorizationId, field: 'merchant' },
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.cardSpend),
  }
}

export const useReceivedDebitBankTransferFlow = () => useMapper(mapBankTransfer)
export const useReceivedDebitCardSpendFlow = () => useMapper(mapCardSpend)
export const useReceivedDebitTransferFlow = () => useMapper(mapBalanceTransfer)
export const useReceivedDebitZorvakBalancePaymentFlow = () => useMapper(mapBalancePayment)
export const useDebitDisputeFlow = () => useMapper(mapDebitDispute)
export const useCardoraAuthorizationFlow = () => useMapper(mapCardoraAuthorization)
