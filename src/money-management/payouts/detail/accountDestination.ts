/*
 * Brings the different descriptions of a payout's destination into one union, told apart by
 * `type`. `fromPayoutMethod` converts a separately retrieved payout method, and `fromPayoutFields`
 * does the same from what the payout itself carries. `getDestinationText` then turns a destination
 * into a line of text, falling back to translated words where no bank name or address can be
 * shown.
 */
import { type IntlObject, message } from '@wisp/intl'
import { MASKED_DIGITS } from '@/intl/displayFormatters'
import { type PayoutDestinationSummary, summarizeBankAccount, summarizeCard } from '../payoutDestination'
import type { DetailedPayout } from './readPayout'
import type { RetrievePayoutMethodQuery } from './useRetrievePayoutMethodQuery.generated'

// A field is absent or null where the destination's source does not give it. An empty `id` counts as absent.

export type BankAccountDestination = {
  type: 'bank_account'
  id: string
  bankName: string | null
  last4: string
  routingNumber: string | null
  country: string | null
  accountHolderName?: string | null
  bankingPartner?: string | null
  fingerprint?: string | null
  /** Unix seconds. */
  created?: number | null
  status?: string | null
  currency?: string | null
}

export type CardDestination = {
  type: 'card'
  id: string
  brand: string
  last4: string
  expMonth: number | null
  expYear: number | null
  funding?: string | null
  cvcCheck?: string | null
  country?: string | null
  fingerprint?: string | null
  created?: number | null
  availablePayoutMethods?: readonly string[] | null
  currency?: string | null
  /**
   * The value 'errored' is what sets `isErrored` in the account details.
   */
  status?: string | null
  blocklisted?: boolean | null
}

export type BlockchainDestination = { type: 'blockchain_address'; address: string; network: string | null }

export type FinancialAccountDestination = { type: 'financial_account'; id: string }

export type PayoutAccountDestination =
  BankAccountDestination | CardDestination | BlockchainDestination | FinancialAccountDestination

type PayoutMethod = NonNullable<RetrievePayoutMethodQuery['v2RetrievePayoutMethod']>

/**
 * Months and years arrive as text: '03' becomes 3, while null and '' become null.
 */
const toInteger = (text: string | null) => (text ? parseInt(text, 10) : null)

/** Null for a kind of payout method that the app cannot show. */
export function fromPayoutMethod(
  method: PayoutMethod,
  accountHolderName: string | null,
): PayoutAccountDestination | null {
  // The kind is recognised by which of these objects is filled, not by the method's `type`.
  const { id, bank_account: bank, card, crypto_wallet: wallet } = method
  // The creation time is an ISO string here and is cut down to whole seconds:
  // '1970-01-01T00:01:40.900Z' parses to 100900 ms and gives 100.
  if (bank) {
    return {
      type: 'bank_account',
      id,
      bankName: bank.bank_name,
      last4: bank.last4 ?? '',
      routingNumber: bank.routing_number,
      country: bank.country,
      accountHolderName,
      created: Math.floor(Date.parse(method.created) / 1000),
    }
  }
  if (card) {
    return {
      type: 'card',
      id,
      brand: card.brand_name ?? '',
      last4: card.last4 ?? '',
      expMonth: toInteger(card.exp_month),
      expYear: toInteger(card.exp_year),
      funding: card.funding,
      country: card.issuer_country,
    }
  }
  // A null wallet is returned as it is, which is the null result for kinds that cannot be shown.
  return wallet && toBlockchainDestination(wallet)
}

const toBlockchainDestination = ({ address, network }: { address: string | null; network: string | null }) =>
  ({ type: 'blockchain_address', address: address ?? '', network }) as const

/**
 * The order of the tests is the precedence: blockchain address, payout method, then the payout's
 * own bank account or card. Null means that none of them is there.
 */
export function fromPayoutFields(payout: DetailedPayout): PayoutAccountDestination | null {
  const { payoutMethod, payoutMethodDetails: details, blockchainAddress, bankAccount, card } = payout
  if (blockchainAddress) return toBlockchainDestination(blockchainAddress)
  if (payoutMethod) {
    // Missing details are what marks a financial account, so this must come before `details.type`
    // is read.
    if (!details) return { type: 'financial_account', id: payoutMethod }
    // The empty id is spread first, so that an id in the later objects replaces it. The summary
    // comes last and wins over raw fields of the same name.
    if (details.type === 'bank_account' && details.bankAccount) {
      return { id: '', ...details.bankAccount, ...summarizeBankAccount(details.bankAccount) }
    }
    if (details.type === 'card' && details.card)
      return { id: '', ...details.card, ...summarizeCard(details.card) }
  }
  // Also reached when a payout method's details have another type or lack the object for their
  // type.
  if (bankAccount) return { ...bankAccount, ...summarizeBankAccount(bankAccount) }
  return card && { ...card, ...summarizeCard(card) }
}

const messages = {
  bankAccount: message({
    id: 'money_management_common.payouts.destinationText.bankAccount',
    defaultMessage: 'Bank account',
  }),
  financialAccount: message({
    id: 'money_management_common.payouts.destinationText.financialAccount',
    defaultMessage: 'Financial account',
  }),
}

/** The destination in one line. */
export function getDestinationText(
  destination: PayoutDestinationSummary | null,
  intl: IntlObject,
): string | null {
  // A null destination gives an undefined `type` and ends in the default case.
  switch (destination?.type) {
    case 'bank_account':
      // An empty or null bank name is replaced by the translated words, as in 'Bank account ••••
      // 6789'.
      return `${destination.bankName || intl.formatMessage(messages.bankAccount)} ${MASKED_DIGITS} ${destination.last4}`
    case 'card':
      // Three masked groups and the last digits give the shape of a full card number: 'visa ••••
      // •••• •••• 1234'.
      return `${destination.brand} ${MASKED_DIGITS} ${MASKED_DIGITS} ${MASKED_DIGITS} ${destination.last4}`
    case 'blockchain_address':
      return destination.address
    case 'financial_account':
      return intl.formatMessage(messages.financialAccount)
    default:
      return null
  }
}
