/**
 * Reduces the several ways a payout can name its destination to one tagged union, or to null when
 * nothing identifies it. The order of the checks decides the result: a blockchain address first,
 * then the payout method's details, then a financial account, and last the payout's own bank
 * account or card.
 */
export type PayoutDestinationSummary =
  | { type: 'bank_account'; bankName: string | null; last4: string }
  | { type: 'card'; brand: string; last4: string }
  | { type: 'blockchain_address'; address: string }
  | { type: 'financial_account' }

type BankAccount = { bankName: string | null; last4: string | null }
type Card = { brand: string | null; last4: string | null }

/** The part of `PayoutDestinationFragment` that names the destination. */
type PayoutWithDestination = {
  type: string | null
  bankAccount?: BankAccount | null
  card?: Card | null
  payoutMethodDetails?: { type: string | null; bankAccount?: BankAccount | null; card?: Card | null } | null
  blockchainAddress?: { address: string | null } | null
}

export const summarizeBankAccount = ({ bankName, last4 }: BankAccount) =>
  ({ type: 'bank_account', bankName, last4: last4 ?? '' }) as const

export const summarizeCard = ({ brand, last4 }: Card) =>
  ({ type: 'card', brand: brand ?? '', last4: last4 ?? '' }) as const

/** A payout of type "payout_method" went to a financial account only if its details name no bank account or card. */
export function getDestinationFromPayout(payout: PayoutWithDestination): PayoutDestinationSummary | null {
  const { type, bankAccount, card, payoutMethodDetails: details } = payout
  // The type alone decides here, so a bank account on the same payout is ignored and a missing
  // address becomes an empty string.
  if (type === 'blockchain_address') return { type, address: payout.blockchainAddress?.address ?? '' }
  if (details?.type === 'bank_account' && details.bankAccount)
    return summarizeBankAccount(details.bankAccount)
  if (details?.type === 'card' && details.card) return summarizeCard(details.card)
  // Must stay above the check of the payout's own bank account: a "payout_method" whose details
  // lack the account object ends here even if `bankAccount` is set.
  if (type === 'financial_account_balance' || type === 'payout_method') return { type: 'financial_account' }
  if (bankAccount) return summarizeBankAccount(bankAccount)
  return card ? summarizeCard(card) : null
}
