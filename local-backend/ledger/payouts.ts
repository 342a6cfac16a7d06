import { balanceOf } from './balances'
import { bankPayments, cardPayments } from './entries'
import type { Ledger } from './ledger'

/** The bank account that every business is paid out to. The gateway knows it as a payout method, under another id. */
export const payoutAccount = {
  id: 'ba_1Hudson6789',
  payoutMethodId: 'usba_1Hudson6789',
  bank_name: 'Hudson Savings Bank',
  last4: '6789',
  country: 'US',
  routing_number: '021000021',
}

/** The debit card of a business that can make instant payouts. */
export const payoutCard = {
  id: 'card_1Debit5556',
  brand: 'visa',
  last4: '5556',
  exp_month: 3,
  exp_year: 2031,
}

export const instantFeeTerms = { basisPoints: 150, minimum: 50 }

export const instantFeeOf = (amount: number) =>
  Math.max(instantFeeTerms.minimum, Math.round((amount * instantFeeTerms.basisPoints) / 10_000))

type Business = { activated: boolean; country: string }

export const canPayOutInstantly = ({ activated, country }: Business) => activated && country === 'US'

/** What a payout can take from each source of the payments balance, and from both. */
export type Funds = { amount: number; card: number; bank_account: number }

const funds = (card: number, bank_account: number): Funds => ({
  amount: card + bank_account,
  card,
  bank_account,
})

export const standardFundsOf = (ledger: Ledger, currency: string, now: number) =>
  funds(
    balanceOf(ledger, cardPayments, currency, now).available,
    balanceOf(ledger, bankPayments, currency, now).available,
  )

/** The fee is taken on top of an instant payout, so each source keeps enough for it. */
export function instantFundsOf(business: Business, ledger: Ledger, currency: string, now: number): Funds {
  if (!canPayOutInstantly(business)) return funds(0, 0)
  const { card, bank_account } = standardFundsOf(ledger, currency, now)
  return funds(leaveRoomForFee(card), leaveRoomForFee(bank_account))
}

function leaveRoomForFee(available: number): number {
  const { basisPoints, minimum } = instantFeeTerms
  return Math.max(0, Math.min(available - minimum, Math.floor((available * 10_000) / (10_000 + basisPoints))))
}
