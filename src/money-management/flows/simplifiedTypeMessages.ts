import { message } from '@wisp/intl'

/** The short names of the kinds of flow, as rows show them. */
export const simplifiedTypeMessages = {
  adjustment: message({
    id: 'money_management_common.search_flows.simplified_type.adjustment',
    defaultMessage: 'Adjustment',
  }),
  payout: message({
    id: 'money_management_common.search_flows.simplified_type.payout',
    defaultMessage: 'Payout',
  }),
  transfer: message({
    id: 'money_management_common.search_flows.simplified_type.transfer',
    defaultMessage: 'Transfer',
  }),
  cardSpend: message({
    id: 'money_management_common.search_flows.simplified_type.card_spend',
    defaultMessage: 'Card spend',
  }),
  currencyConversion: message({
    id: 'money_management_common.search_flows.simplified_type.currency_conversion',
    defaultMessage: 'Conversion',
  }),
  bankweaveFee: message({
    id: 'money_management_common.search_flows.simplified_type.bankweave_fee',
    defaultMessage: 'Bankweave fee',
  }),
  corvaneInvestment: message({
    id: 'money_management_common.search_flows.simplified_type.corvane_investment',
    defaultMessage: 'Corvane investment',
  }),
  zorvakBalancePayment: message({
    id: 'money_management_common.search_flows.simplified_type.zorvak_balance_payment',
    defaultMessage: 'Payment',
  }),
  taxFund: message({
    id: 'money_management_common.search_flows.simplified_type.tax_fund',
    defaultMessage: 'Collected tax',
  }),
  cryptoInvestmentDeposit: message({
    id: 'money_management_common.search_flows.simplified_type.crypto_investment_deposit',
    defaultMessage: 'Deposit',
  }),
  cryptoInvestmentWithdrawal: message({
    id: 'money_management_common.search_flows.simplified_type.crypto_investment_withdrawal',
    defaultMessage: 'Withdrawal',
  }),
  debitDispute: message({
    id: 'money_management_common.search_flows.simplified_type.debit_dispute',
    defaultMessage: 'Debit dispute',
  }),
  earnedCredit: message({
    id: 'money_management_common.search_flows.simplified_type.earned_credit',
    defaultMessage: 'Interest',
  }),
}
