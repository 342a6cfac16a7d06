// Money that stays on the platform: corrections, interest, fees, tax, conversions and investments.
import { message } from '@wisp/intl'
import { lookUp } from '@/utils/lookUp'
import { sumAmounts } from '../../balances/MoneyAmount'
import type { FlowAccount, FlowListRow } from '../FlowListRow'
import { simplifiedTypeMessages } from '../simplifiedTypeMessages'
import {
  accountOf,
  type MapFlow,
  type Member,
  memberOf,
  plainFinancialAccount,
  type StatusMap,
  useMapper,
} from './mapperParts'

/**
 * Both texts are the same in English but have separate ids, so a translation can word money going
 * in and coming out differently.
 */
const messages = {
  depositEarnAccount: message({
    id: 'money_management_common.search_flows.crypto_investment_deposit.earn_account',
    defaultMessage: 'Stablecoin earn account',
  }),
  withdrawalEarnAccount: message({
    id: 'money_management_common.search_flows.crypto_investment_withdrawal.earn_account',
    defaultMessage: 'Stablecoin earn account',
  }),
}

const taxFundStatuses: StatusMap = { pending: 'pending', posted: 'succeeded' }
/**
 * Processing becomes pending here, whereas the outbound mappers keep it as processing.
 */
const investmentStatuses: StatusMap = {
  failed: 'failed',
  processing: 'pending',
  posted: 'succeeded',
  canceled: 'canceled',
}

/**
 * The other side of adjustments, earned credit and bankweave fees. Rows share this one object, so
 * it must not be changed.
 */
const zorvak: FlowAccount = { type: 'zorvak' }

type Direction = Pick<FlowListRow, 'transactionType' | 'from' | 'to'>

/** For the kinds whose amount is signed. */
const directionOf = (value: number, own: FlowAccount, other: FlowAccount): Direction =>
  value > 0
    ? { transactionType: 'credit', from: other, to: own }
    : { transactionType: 'debit', from: own, to: other }

/**
 * The sign of the amount sets the direction: 500 is a credit from zorvak to the account, -500 a
 * debit the other way. Zero counts as a debit. The amount itself keeps its sign.
 */
const mapAdjustment: MapFlow = (flow, intl) => {
  const adjustment = memberOf(flow, 'adjustment')
  if (!adjustment) return null
  const { id, created, amount } = adjustment
  return {
    id,
    created,
    amount,
    ...directionOf(amount.value, plainFinancialAccount, zorvak),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.adjustment),
  }
}

const mapEarnedCredit: MapFlow = (flow, intl) => {
  const credit = memberOf(flow, 'earned_credit')
  if (!credit) return null
  return {
    id: credit.id,
    created: credit.created,
    amount: credit.amount,
    transactionType: 'credit',
    from: zorvak,
    to: accountOf(credit.financial_account),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.earnedCredit),
  }
}

/**
 * Combines all entries of a fee into one row. Entries of -30 and -6 give -36, shown as `fees` on a
 * debit, while a total of 36 is shown as `amount` on a credit.
 */
const mapBankweaveFee: MapFlow = (flow, intl) => {
  // A flow of another kind and a fee without entries both end up as an empty list, and so as null.
  const entries = (flow.type === 'bankweave_fee' && flow.bankweave_fee_details?.data) || []
  const [first] = entries
  if (!first) return null
  // Only the bare values are added, under the first entry's currency. The entries of one fee
  // therefore have to share a currency.
  const sum = {
    value: sumAmounts(entries.map(({ amount }) => amount.value)),
    currency: first.amount.currency,
  }
  // The row takes its id from the first entry but its date from the earliest, which need not be
  // the same one.
  return {
    id: first.id,
    created: entries.reduce(
      (earliest, { created }) => (created < earliest ? created : earliest),
      first.created,
    ),
    // A refunded fee is money in. As `fees` it would read as a charge.
    ...(sum.value > 0 ? { amount: sum } : { fees: sum }),
    ...directionOf(sum.value, plainFinancialAccount, zorvak),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.bankweaveFee),
  }
}

const taxAccount: FlowAccount = { type: 'financial-account', displayName: 'Tax account' }

const mapTaxFund: MapFlow = (flow, intl) => {
  const fund = memberOf(flow, 'tax_fund')
  // The row's id is that of the underlying tax fund, so without it there is no row, even if the
  // other fields are present.
  if (!fund?.flow?.tax_fund) return null
  return {
    id: fund.flow.tax_fund,
    created: fund.created,
    amount: fund.amount,
    status: lookUp(taxFundStatuses, fund.status),
    ...directionOf(fund.amount.value, taxAccount, { type: 'payments' }),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.taxFund),
  }
}

/**
 * A conversion appears as two flows, one for each leg, and both carry the same conversion details.
 * The prefix of the flow's own id tells them apart. For 100 USD turned into 92 EUR, the cnvrc_
 * flow is a credit of 92 EUR and the other a debit of 100 USD. Both sides name the same account
 * and differ in currency. The fee, with its tax added, is put on the debit leg alone, so that it
 * is not counted twice.
 */
const mapCurrencyConversion: MapFlow = (flow, intl) => {
  const conversion = memberOf(flow, 'currency_conversion')
  if (!conversion) return null
  const { id, created, financial_account, debit_amount, credit_amount, fee, fee_tax } = conversion
  const isCreditLeg = flow.id.startsWith('cnvrc_')
  return {
    id,
    created,
    amount: isCreditLeg ? credit_amount : debit_amount,
    transactionType: isCreditLeg ? 'credit' : 'debit',
    from: accountOf(financial_account, debit_amount.currency),
    to: accountOf(financial_account, credit_amount.currency),
    fees:
      fee && !isCreditLeg
        ? { value: sumAmounts([fee.value, fee_tax ? fee_tax.value : 0]), currency: fee.currency }
        : undefined,
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.currencyConversion),
  }
}

type Investment = Member<'crypto_investment_deposit' | 'crypto_investment_withdrawal'>

/**
 * The fields that both investment kinds fill in the same way. The amount arrives as text: "12.5"
 * becomes 12.5 and "0" stays 0, while a missing amount becomes NaN and so cannot be mistaken for
 * zero.
 */
const investmentFields = ({ id, created, status, amount: { value, currency } }: Investment) => ({
  id,
  created,
  // `Number` would read an empty text as 0.
  amount: { value: value ? Number(value) : NaN, currency },
  status: lookUp(investmentStatuses, status),
})

// A row is named from the financial account's side: a deposit into the earn account is a withdrawal from it.
const mapInvestmentDeposit: MapFlow = (flow, intl) => {
  const deposit = memberOf(flow, 'crypto_investment_deposit')
  if (!deposit) return null
  return {
    ...investmentFields(deposit),
    transactionType: 'debit',
    from: { type: 'financial-account', currency: deposit.amount.currency },
    to: intl.formatMessage(messages.depositEarnAccount),
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.cryptoInvestmentWithdrawal),
  }
}

/**
 * The mirror image of the deposit: money leaves the earn account and is a credit to the financial
 * account, hence the deposit wording.
 */
const mapInvestmentWithdrawal: MapFlow = (flow, intl) => {
  const withdrawal = memberOf(flow, 'crypto_investment_withdrawal')
  if (!withdrawal) return null
  return {
    ...investmentFields(withdrawal),
    transactionType: 'credit',
    from: intl.formatMessage(messages.withdrawalEarnAccount),
    to: { type: 'financial-account', currency: withdrawal.amount.currency },
    simplifiedType: intl.formatMessage(simplifiedTypeMessages.cryptoInvestmentDeposit),
  }
}

/**
 * The mappers are passed as module constants, which keeps the callbacks from `useMapper` stable. A
 * function written inline would be new on each render and cause the rows to be mapped again.
 */
export const useAdjustmentFlow = () => useMapper(mapAdjustment)
export const useEarnedCreditFlow = () => useMapper(mapEarnedCredit)
export const useBankweaveFeeFlow = () => useMapper(mapBankweaveFee)
export const useTaxFundFlow = () => useMapper(mapTaxFund)
export const useCurrencyConversionFlow = () => useMapper(mapCurrencyConversion)
export const useCryptoInvestmentDepositFlow = () => useMapper(mapInvestmentDeposit)
export const useCryptoInvestmentWithdrawalFlow = () => useMapper(mapInvestmentWithdrawal)
