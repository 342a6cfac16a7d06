/*
 * Turns received credits, meaning money that came into a financial account, into rows of the flows
 * list. Each mapper narrows a flow with creditOf, gives null when the flow is not its kind,
 * spreads sharedFields first and then sets what differs, chiefly the sender. Transfers have the
 * most involved sender: senderOf picks it by subtype and hands bank transfers on to bankSenderOf.
 * The exported hooks pass the mappers to useMapper, and only the transfer hook takes an option.
 */
import { lookUp } from '@/utils/lookUp'
import type { FlowAccount } from '../FlowListRow'
import { simplifiedTypeMessages } from '../simplifiedTypeMessages'
import type { FlowRecord } from '../useSearchFlowsQuery'
import {
  accountOf,
  feeTotalOf,
  type MapFlow,
  type Member,
  memberOf,
  plainFinancialAccount,
  receivedStatuses,
  receivedStatusesAsProcessing,
  stablecoinOf,
  useMapper,
} from './mapperParts'

type Credit = Member<'received_credit'>

/**
 * Null covers both a flow that holds no received credit and a credit of another subtype, so the
 * mappers need a single check.
 */
function creditOf(flow: FlowRecord, ...subtypes: string[]): Credit | null {
  const credit = memberOf(flow, 'received_credit')
  return credit && subtypes.includes(credit.type) ? credit : null
}

/**
 * The mappers spread this first, so a key they set afterwards, such as `to`, wins over the one
 * here.
 */
const sharedFields = (credit: Credit, statuses = receivedStatuses) => ({
  id: credit.id,
  created: credit.created,
  amount: credit.amount,
  transactionType: 'credit' as const,
  status: lookUp(statuses, credit.status),
  to: accountOf(credit.financial_account),
  fees: feeTotalOf(credit.fee_details),
})

type Text = string | null
type BankRecord = Partial<Record<'bank_name' | 'last4' | 'account_holder_name', Text>>
type BankTransfer = {
  originating_bank_account?: {
    sort_code?: (BankRecord & { sort_code?: Text }) | null
    iban?: (BankRecord & { iban?: Text; bic?: Text }) | null
    clabe?: BankRecord | null
    bsb?: BankRecord | null
    cpa?: BankRecord | null
    aba?: (BankRecord & { routing_number?: Text }) | null
  } | null
}
/**
 * routingNumber holds whichever bank code the scheme has: a sort code, a BIC or a routing number.
 * It is absent for bsb and cpa, and an empty string where the code is missing or, for clabe, not
 * read.
 */
type BankAccountDetails = {
  bankName: string
  routingNumber?: string
  last4: string
  accountHolderName: Text | undefined
}

/** The sender's bank account, whichever country's scheme describes it. */
export function getBankTransferCreditBankAccountDetails(
  transfer: BankTransfer | null | undefined,
): BankAccountDetails | null {
  if (!transfer) return null
  // A transfer without an originating account falls through to the last return and gives empty
  // strings, not null. Null means only that there was no transfer.
  const { sort_code, iban, clabe, bsb, cpa, aba } = transfer.originating_bank_account ?? {}
  const read = (bank: BankRecord | null | undefined) => ({
    bankName: bank?.bank_name ?? '',
    last4: bank?.last4 ?? '',
    accountHolderName: bank?.account_holder_name,
  })
  if (sort_code) return { ...read(sort_code), routingNumber: sort_code.sort_code ?? '' }
  // last4 comes after the spread because it is cut from the IBAN itself, replacing any last4 in
  // the record: an IBAN ending in 5678 gives "5678", a missing one gives an empty string.
  if (iban) return { ...read(iban), routingNumber: iban.bic ?? '', last4: iban.iban?.slice(-4) ?? '' }
  if (clabe) return { ...read(clabe), routingNumber: '' }
  if (bsb || cpa) return read(bsb ?? cpa)
  return { ...read(aba), routingNumber: aba?.routing_number ?? '' }
}

function bankSenderOf({ bank_transfer }: Credit, preferAccountHolderName: boolean): FlowAccount {
  const details = getBankTransferCreditBankAccountDetails(bank_transfer)
  if (!details) return undefined
  const { bankName, last4, accountHolderName } = details
  const { sort_code, clabe, iban } = bank_transfer?.originating_bank_account ?? {}
  // Accounts under sort_code, clabe or iban show the holder's name whenever there is one. The
  // others show bank and last4, say a bank with "6789", unless the option asks for the name or
  // last4 is empty. Without a name the bank account is shown in every case.
  const showsName = preferAccountHolderName || Boolean(sort_code || clabe || iban) || !last4
  return accountHolderName && showsName ? accountHolderName : { type: 'bank-account', bankName, last4 }
}

function senderOf(credit: Credit, preferAccountHolderName: boolean): FlowAccount {
  switch (credit.type) {
    case 'balance_transfer': {
      const { type, from_account: accountId } = credit.balance_transfer ?? {}
      // Both conditions must hold. An outbound payment without a source account, or a credit
      // without transfer details, shows as coming from payments.
      return type === 'outbound_payment' && accountId
        ? { type: 'pull-funds-source', accountId }
        : { type: 'payments' }
    }
    case 'bank_transfer':
      return bankSenderOf(credit, preferAccountHolderName)
    case 'crypto_wallet_transfer': {
      const wallet = credit.crypto_wallet_transfer?.crypto_wallet
      return wallet ? { type: 'crypto-wallet', address: wallet.address, network: wallet.network } : undefined
    }
    // Of the subtypes that mapTransfer lets through, only zorvak_network_transfer gets here. A
    // subtype added to transferSubtypes needs its own case, or it would be shown as a network
    // business with no profile.
    default:
      return {
        type: 'network-business-profile',
        networkBusinessProfile: credit.zorvak_network_transfer?.from?.network_business_profile,
      }
  }
}

const transferSubtypes = [
  'balance_transfer',
  'bank_transfer',
  'crypto_wallet_transfer',
  'zorvak_network_transfer',
]

const mapTransfer: MapFlow = (flow, intl, preferAccountHolderName) => {
  const credit = creditOf(flow, ...transferSubtypes)
  if (!credit) return null
  // `to` is set again after the spread so that accountOf also receives the stablecoin of the
  // amount.
  return {
    ...sharedFields(credit),
    // A function, so the sender is worked out when `from` is called and not while the flow is
    // mapped.
    from: () => senderOf(credit, preferAccountHolderName),
    to: accountOf(credit.financial_account, stablecoinOf(credit.amount)),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.transfer),
  }
}

/**
 * A refund is tried before a dispute. With neither id the row has no sender.
 */
function cardRefundSourceOf({ card_spend }: Credit): FlowAccount {
  const transactionId = card_spend?.refund?.cardora_transaction_v1
  if (transactionId) return { type: 'cardora-transaction', transactionId, field: 'merchant' }
  const disputeId = card_spend?.dispute?.cardora_dispute_v1
  return disputeId ? { type: 'cardora-dispute', disputeId } : undefined
}

const mapCardSpend: MapFlow = (flow, intl) => {
  const credit = creditOf(flow, 'card_spend')
  if (!credit) return null
  return {
    ...sharedFields(credit, receivedStatusesAsProcessing),
    from: cardRefundSourceOf(credit),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.cardSpend),
  }
}

const mapCorvaneInvestment: MapFlow = (flow, intl) => {
  const credit = creditOf(flow, 'corvane_investment')
  if (!credit) return null
  const investment = credit.corvane_investment
  // `||` lets an empty fund name fall back to the individual's name, which `??` would not.
  return {
    ...sharedFields(credit),
    from: investment?.investor_fund_name || investment?.investor_individual_name,
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.corvaneInvestment),
  }
}

const mapBalancePayment: MapFlow = (flow, intl) => {
  const credit = creditOf(flow, 'zorvak_balance_payment')
  if (!credit) return null
  const debitAgreementId = credit.zorvak_balance_payment?.debit_agreement
  // Without a debit agreement the payment is shown as coming from refunds. `to` replaces the
  // account from sharedFields with the plain one.
  return {
    ...sharedFields(credit),
    from: debitAgreementId
      ? { type: 'zorvak-balance-debit-agreement', debitAgreementId }
      : { type: 'refunds' },
    to: plainFinancialAccount,
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.zorvakBalancePayment),
  }
}

export const useReceivedCreditTransferFlow = (options: { preferAccountHolderName?: boolean }) =>
  useMapper(mapTransfer, options.preferAccountHolderName)
export const useReceivedCreditCardSpendFlow = () => useMapper(mapCardSpend)
export const useReceivedCreditCorvaneInvestmentFlow = () => useMapper(mapCorvaneInvestment)
export const useReceivedCreditZorvakBalancePaymentFlow = () => useMapper(mapBalancePayment)
