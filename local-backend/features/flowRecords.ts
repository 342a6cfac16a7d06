/*
 * Turns ledger flows into the search results of the API, where a reference has one field per flow
 * type and the fields of other types are null. flowRecords makes one account lookup with a cache
 * and hands it down; memberOf picks the builder by flow type. The builders share small helpers for
 * amounts, fees, statuses and the other side of the movement. Some exports are plain record
 * builders that work without a search.
 */
import type * as V2 from '@contracts/v2.generated'
import type { Caller } from '../api/caller'
import { currentTime, toIsoTime } from '../calendar'
import { authorizationIdOf } from '../ledger/cards'
import { type Counterparty, counterpartyOf } from '../ledger/counterparties'
import { type Entry, receivedOf, type Side } from '../ledger/entries'
import type { Flow } from '../ledger/flows'
import { payoutAccount } from '../ledger/payouts'
import { canCancelPayment } from '../ledger/outboundPayments'
import { accountRecord, findAccount } from './financialAccounts'

type Account = V2.V2FinancialAccountsPublicFinancialAccount
/**
 * Passed down to the builders instead of the caller, so that they all draw on the same cache.
 */
type AccountOf = (id: string) => Account
/**
 * The part of a flow that outboundTransfer and its helpers read, so code that has no complete Flow
 * can still build a transfer record.
 */
type FlowOut = Pick<Flow, 'id' | 'entry' | 'direction' | 'status' | 'otherSide'>
/**
 * The fields that depend on the flow type, without the three that each reference has.
 */
type Members = Omit<V2.V2FlowSearchFlowReference, '__typename' | 'id' | 'type'>

export function flowRecords(flows: Flow[], caller: Caller): V2.V2FlowSearchFlowReference[] {
  // An account's record includes its balance, which reads the whole ledger.
  const accounts = new Map<string, Account>()
  // The cache lives for one call of flowRecords. A hundred flows of one account build its record
  // once, and the next search starts afresh with current balances.
  const accountOf: AccountOf = (id) => {
    const account = accounts.get(id) ?? accountRecord(caller, findAccount(caller, id))
    accounts.set(id, account)
    return account
  }
  // The order of the spreads matters: the nulls come first and the member of the flow replaces its
  // own. Reversed, the nulls would wipe it out.
  return flows.map((flow) => ({
    __typename: 'V2FlowSearchFlowReference',
    id: flow.id,
    type: flow.type,
    ...noMembers,
    ...memberOf(flow, accountOf),
  }))
}

const noMembers: Members = {
  outbound_payment: null,
  outbound_transfer: null,
  inbound_transfer: null,
  received_credit: null,
  received_debit: null,
  adjustment: null,
  earned_credit: null,
  currency_conversion: null,
  bankweave_fee: null,
  bankweave_fee_details: null,
  tax_fund: null,
  payout_link: null,
  cardora_authorization: null,
  debit_dispute: null,
  payout_intent: null,
  crypto_investment_deposit: null,
  crypto_investment_withdrawal: null,
}

/**
 * Returns just the fields that the flow type fills in. Each case returns by itself; a type without
 * a case would yield undefined, which spreads to nothing and leaves all members null.
 */
function memberOf(flow: Flow, accountOf: AccountOf): Partial<Members> {
  const { entry } = flow
  const base = baseOf(flow)
  const status = postedStatusOf(flow)
  const financial_account = accountOf(flow.accountId)
  // Replaces the unsigned amount of base with the amount of the flow itself, for the types whose
  // direction a reader learns from the sign.
  const signed = { ...base, amount: money(flow) }
  // Shared by deposits and withdrawals, which add the account under a field name of their own. The
  // amount is a string here, unlike the numeric value that money returns.
  const invested = {
    ...base,
    status,
    amount: { __typename: 'V2CryptoInvestmentAmount', value: String(entry.amount), currency: entry.currency },
    investment_vault: 'vault_usdc',
  } as const
  switch (flow.type) {
    case 'outbound_payment':
      return { outbound_payment: outboundPayment(flow, financial_account) }
    // The link wraps a full payment record and repeats its recipient as its own, so both show the
    // same payee.
    case 'payout_link': {
      const payment = outboundPayment(flow, financial_account)
      const link = { ...base, status, to: payment.to, outbound_payment_details: payment }
      return { payout_link: { __typename: 'V2PayoutLink', ...link } }
    }
    case 'payout_intent':
      return { payout_intent: payoutIntent(flow, financial_account) }
    case 'outbound_transfer':
      return { outbound_transfer: outboundTransfer(flow, financial_account) }
    case 'inbound_transfer':
      return { inbound_transfer: inboundTransfer(flow, financial_account) }
    case 'received_credit':
      return { received_credit: receivedCredit(flow, accountOf) }
    case 'received_debit':
      return { received_debit: receivedDebit(flow, accountOf) }
    case 'debit_dispute':
      return { debit_dispute: debitDispute(flow, accountOf) }
    case 'adjustment':
      return { adjustment: { __typename: 'V2Adjustment', ...signed } }
    case 'earned_credit':
      return {
        earned_credit: {
          __typename: 'V2EarnedCredit',
          ...base,
          financial_account,
          description: null,
          status: flow.status,
          type: 'interest',
          period: null,
          status_transitions: null,
        },
      }
    // The field bankweave_fee holds a bare id; the amount is found in the details, as a list with
    // a single entry.
    case 'bankweave_fee': {
      const data = [{ __typename: 'V2BankweaveFeeEntry' as const, ...signed }]
      return { bankweave_fee: flow.id, bankweave_fee_details: { __typename: 'V2BankweaveFeeDetails', data } }
    }
    case 'tax_fund': {
      const fund = { __typename: 'V2TaxFundFlow', tax_fund: flow.id } as const
      return { tax_fund: { __typename: 'V2TaxFund', ...signed, status, flow: fund } }
    }
    case 'currency_conversion':
      return { currency_conversion: conversion(flow, financial_account) }
    case 'crypto_investment_deposit': {
      const deposit = { ...invested, source_financial_account: flow.accountId }
      return { crypto_investment_deposit: { __typename: 'V2CryptoInvestmentDeposit', ...deposit } }
    }
    case 'crypto_investment_withdrawal': {
      const withdrawal = { ...invested, destination_financial_account: flow.accountId }
      return { crypto_investment_withdrawal: { __typename: 'V2CryptoInvestmentWithdrawal', ...withdrawal } }
    }
    // Only the id is given, so a client has to fetch the authorization itself.
    case 'cardora_authorization':
      return { cardora_authorization: flow.id }
  }
}

const money = ({ amount, currency }: { amount: number; currency: string }): V2.V2Amount => ({
  __typename: 'V2Amount',
  value: amount,
  currency,
})

/** The amount is unsigned and without the fee. */
const baseOf = ({ id, entry, direction }: FlowOut) => ({
  id,
  created: toIsoTime(entry.created),
  amount: money(direction === 'credit' ? receivedOf(entry) : entry),
})

/**
 * Used for money sent, tax funds and investments, where the API says 'posted' for 'succeeded'.
 * Other statuses pass through unchanged. Received credits and debits don't use it and keep
 * 'succeeded'.
 */
const postedStatusOf = ({ status }: FlowOut) => (status === 'succeeded' ? 'posted' : status)

/**
 * No fee is reported as null, not as an amount of zero. The fee is in the currency of the entry.
 */
const feeOf = ({ entry: { fee, currency } }: Flow) => (fee > 0 ? money({ amount: fee, currency }) : null)

/**
 * A null fee falls through the && and becomes the result, so a free flow has no details at all.
 */
function feeDetails(flow: Flow): V2.V2FlowFeeDetails | null {
  const fee = feeOf(flow)
  return (
    fee && {
      __typename: 'V2FlowFeeDetails',
      fee: { __typename: 'V2FlowFee', fee },
      tax: null,
      fee_entries: null,
    }
  )
}

/**
 * The debited amount leaves out the fee, which payments report in fee_details: sending 1000 with a
 * fee of 50 shows 1000 here.
 */
const source = ({ entry }: FlowOut, financial_account: Account): V2.V2FlowSource => ({
  __typename: 'V2FlowSource',
  financial_account,
  debited: money(entry),
})

export const relatedNetworkRecord = ({ profile }: Counterparty): V2.V2RelatedNetworkObject | null =>
  profile ? { __typename: 'V2RelatedNetworkObject', network_business_profile: profile.id } : null

/**
 * Credited is what arrives, taken from receivedOf, and can differ from what source shows as
 * debited. If the other side has no known counterparty, the id, the payout method and the details
 * are all null.
 */
function recipient({ entry, otherSide }: Flow): V2.V2FlowRecipient {
  const party = counterpartyOf(otherSide)
  return {
    __typename: 'V2FlowRecipient',
    credited: money(receivedOf(entry)),
    recipient: party?.id ?? null,
    payout_method:
      party?.payoutMethod ?? party?.id.replace('acct_', party.profile ? 'profwal_' : 'usba_') ?? null,
    recipient_details: party
      ? {
          __typename: 'V2FlowRecipientDetails',
          id: party.id,
          name: party.name,
          email: party.email ?? null,
          related_network_object: relatedNetworkRecord(party),
        }
      : null,
  }
}

/**
 * A missing bank gives a record with null name and last4, not a null record, so the holder can
 * still be shown.
 */
function bankAccount(bank: Counterparty['bank'], holder: string | null): V2.V2FlowBankAccount {
  return {
    __typename: 'V2FlowBankAccount',
    bank_name: bank?.name ?? null,
    last4: bank?.last4 ?? null,
    routing_number: null,
    account_holder_name: holder,
  }
}

/**
 * Stands in wherever the other side is neither a counterparty nor one of the accounts here.
 */
const ownBank = { name: payoutAccount.bank_name, last4: payoutAccount.last4 }

/** Another financial account of the business appears as a bank account that is held in its name. */
function bankAccountOf(side: Side, accountOf: AccountOf): V2.V2FlowBankAccount {
  // Tested before the counterparty lookup, because an account here is named by its own record. It
  // has no bank details to show, just its display name as the holder.
  if (side.kind === 'financial_account') return bankAccount(undefined, accountOf(side.id).display_name)
  const party = counterpartyOf(side)
  // A counterparty is shown with its own bank and name. Without one, the payout bank is used and
  // the holder stays null.
  return party ? bankAccount(party.bank, party.name) : bankAccount(ownBank, null)
}

function walletOf(side: Side): V2.V2FlowCryptoWallet | null {
  const wallet = counterpartyOf(side)?.wallet
  return wallet ? { __typename: 'V2FlowCryptoWallet', ...wallet } : null
}

/** The business's own bank account or wallet, or another of its accounts here. */
function ownPaymentMethod({ otherSide }: FlowOut): V2.V2FlowPaymentMethodDetails {
  // Null unless the counterparty has a wallet. The result decides below whether bank details are
  // shown, so a record never has both.
  const crypto_wallet = walletOf(otherSide)
  const isHere = otherSide.kind === 'financial_account'
  // The id is the first that applies: the account here, then the counterparty, then the payout
  // method. An account here is told apart by its id alone, as its bank_account and crypto_wallet
  // are both null unless a wallet was found.
  return {
    __typename: 'V2FlowPaymentMethodDetails',
    id: isHere ? otherSide.id : (counterpartyOf(otherSide)?.id ?? payoutAccount.payoutMethodId),
    bank_account: crypto_wallet || isHere ? null : bankAccount(ownBank, null),
    crypto_wallet,
  }
}

/**
 * Whether a payment can be canceled depends on the entry and on the current time, so the same flow
 * can give a different answer later. Transfers go by status alone.
 */
const outboundPayment = (flow: Flow, account: Account): V2.V2OutboundPayment => ({
  __typename: 'V2OutboundPayment',
  receipt_url: null,
  ...baseOf(flow),
  status: postedStatusOf(flow),
  cancelable: canCancelPayment(flow.entry, currentTime()),
  expected_arrival_date: toIsoTime(flow.entry.availableOn),
  from: source(flow, account),
  to: recipient(flow),
  fee_details: feeDetails(flow),
})

const payoutIntent = (flow: Flow, account: Account): V2.V2PayoutIntent => ({
  __typename: 'V2PayoutIntent',
  ...baseOf(flow),
  status: postedStatusOf(flow),
  from: source(flow, account),
  to: recipient(flow),
  description: null,
  schedule_options: null,
  status_transitions: null,
  latest_payout: null,
})

/** While it is on its way to the bank. */
const isCancelable = ({ status }: FlowOut) => status === 'processing' || status === 'pending'

/** `flow` is the half that leaves the account. */
export function outboundTransfer(flow: FlowOut, account: Account): V2.V2OutboundTransfer {
  // Built once and used twice, so that payout_method and the id within the details agree.
  const method = ownPaymentMethod(flow)
  return {
    __typename: 'V2OutboundTransfer',
    receipt_url: null,
    ...baseOf(flow),
    status: postedStatusOf(flow),
    cancelable: isCancelable(flow),
    expected_arrival_date: toIsoTime(flow.entry.availableOn),
    from: source(flow, account),
    to: {
      __typename: 'V2OutboundTransferDestination',
      payout_method: method.id,
      payment_method_details: method,
      credited: money(receivedOf(flow.entry)),
    },
  }
}

/**
 * The record has no status field; the outcome shows in the last step of transfer_history.
 */
function inboundTransfer(flow: Flow, financial_account: Account): V2.V2InboundTransfer {
  const { id, status, entry } = flow
  const steps = ['queued', 'processing']
  // A transfer under way stops at two steps. Success adds 'succeeded', and any other final status,
  // such as returned or canceled, adds 'failed'. Each step's time is the creation time plus its
  // index, which keeps the steps in order: 500, 501, 502.
  if (status !== 'processing' && status !== 'pending') steps.push(status === 'succeeded' ? status : 'failed')
  return {
    __typename: 'V2InboundTransfer',
    receipt_url: null,
    ...baseOf(flow),
    from: {
      __typename: 'V2InboundTransferSource',
      payment_method: {
        __typename: 'V2InboundTransferPaymentMethod',
        payment_method_details: ownPaymentMethod(flow),
        bacs_debit: null,
      },
    },
    to: { __typename: 'V2FlowDestination', financial_account },
    transfer_history: steps.map((step, index) => ({
      __typename: 'V2InboundTransferHistoryEntry',
      id: `${id}_${step}`,
      created: toIsoTime(entry.created + index),
      type: `bank_debit_${step}`,
    })),
  }
}

/**
 * Common to received credits and debits. Only 'processing' is renamed, to 'pending', and a flow
 * without a subtype is reported as a bank transfer.
 */
const receivedBase = (flow: Flow, accountOf: AccountOf) => ({
  ...baseOf(flow),
  status: flow.status === 'processing' ? 'pending' : flow.status,
  type: flow.subtype ?? 'bank_transfer',
  financial_account: accountOf(flow.accountId),
  zorvak_balance_payment: null,
})

function receivedCredit(flow: Flow, accountOf: AccountOf): V2.V2ReceivedCredit {
  const { entry, subtype, otherSide } = flow
  const profile = counterpartyOf(otherSide)?.profile
  // Worked out for each credit but used just for bank transfers. The sender always goes under aba,
  // whatever its country, and the other schemes are null.
  const aba = bankAccountOf(otherSide, accountOf)
  const otherSchemes = { sort_code: null, bsb: null, cpa: null, clabe: null, iban: null }
  // A fee is shown only if the money came from outside, not for a move between accounts. A card
  // credit is either a refund or a dispute: an entry with a disputeId fills dispute and leaves
  // refund null, and without one it is the other way round.
  return {
    __typename: 'V2ReceivedCredit',
    receipt_url: null,
    ...receivedBase(flow, accountOf),
    fee_details: flow.entry.from.kind === 'outside' ? feeDetails(flow) : null,
    balance_transfer: null,
    card_spend:
      entry.type === 'card_spend'
        ? {
            __typename: 'V2ReceivedCreditCardSpend',
            card_v1_id: entry.cardId,
            refund: entry.disputeId
              ? null
              : { __typename: 'V2FlowCardTransaction', cardora_transaction_v1: entry.id },
            dispute: entry.disputeId
              ? { __typename: 'V2FlowCardDispute', cardora_dispute_v1: entry.disputeId }
              : null,
          }
        : null,
    corvane_investment: null,
    bank_transfer:
      subtype === 'bank_transfer'
        ? {
            __typename: 'V2ReceivedCreditBankTransfer',
            originating_bank_account: { __typename: 'V2OriginatingBankAccount', aba, ...otherSchemes },
          }
        : null,
    crypto_wallet_transfer:
      subtype === 'crypto_wallet_transfer'
        ? { __typename: 'V2ReceivedCreditWalletTransfer', crypto_wallet: walletOf(otherSide) }
        : null,
    zorvak_network_transfer: profile
      ? {
          __typename: 'V2ReceivedCreditNetworkTransfer',
          from: {
            __typename: 'V2ReceivedCreditNetworkSender',
            type: 'network_business_profile',
            network_business_profile: profile.id,
          },
        }
      : null,
  }
}

/**
 * Also called by debitDispute with a made-up flow, so it must read nothing beyond what that copy
 * sets or inherits.
 */
const receivedDebit = (flow: Flow, accountOf: AccountOf): V2.V2ReceivedDebit => ({
  __typename: 'V2ReceivedDebit',
  receipt_url: null,
  ...receivedBase(flow, accountOf),
  card_spend: flow.entry.type === 'card_spend' ? purchase(flow.entry) : null,
  bank_transfer:
    flow.subtype === 'bank_transfer'
      ? {
          __typename: 'V2ReceivedDebitBankTransfer',
          us_bank_account: bankAccountOf(flow.otherSide, accountOf),
          gb_bank_account: null,
        }
      : null,
})

/**
 * The entry's own id serves as the card transaction, and the authorization id is derived from it,
 * so the two stay linked without a lookup.
 */
const purchase = ({ id, cardId }: Entry<'card_spend'>): V2.V2ReceivedDebitCardSpend => ({
  __typename: 'V2ReceivedDebitCardSpend',
  card_v1_id: cardId,
  authorization: {
    __typename: 'V2FlowCardAuthorization',
    cardora_authorization_v1: authorizationIdOf(id),
  },
  card_transactions: [{ __typename: 'V2FlowCardTransaction', cardora_transaction_v1: id }],
})

/**
 * Any status other than succeeded or failed is reported as 'submitted', so a dispute that is
 * processing and one that is pending look the same.
 */
function debitDispute(flow: Flow, accountOf: AccountOf): V2.V2DebitDispute {
  // The disputed debit is the parent of the dispute's entry. Its record is built from a copy of
  // the dispute's flow with the id, entry, subtype and status replaced; the account and the other
  // side are taken over from the dispute. Without a parent there is no debit record.
  const debit = flow.entry.parent
  return {
    __typename: 'V2DebitDispute',
    ...baseOf(flow),
    status: flow.status === 'succeeded' || flow.status === 'failed' ? flow.status : 'submitted',
    financial_account: accountOf(flow.accountId),
    received_debit:
      debit &&
      receivedDebit(
        { ...flow, id: debit.id, entry: debit, subtype: 'bank_transfer', status: 'succeeded' },
        accountOf,
      ),
  }
}

/**
 * The id and the time are those of the entry, not of the flow, so flows made from one conversion
 * show the same conversion id. Both amounts are unsigned, and the flow's own id has to tell which
 * half it is.
 */
const conversion = (flow: Flow, financial_account: Account): V2.V2CurrencyConversion => ({
  __typename: 'V2CurrencyConversion',
  id: flow.entry.id,
  created: toIsoTime(flow.entry.created),
  financial_account,
  debit_amount: money(flow.entry),
  credit_amount: money(receivedOf(flow.entry)),
  fee: feeOf(flow),
  fee_tax: null,
})
