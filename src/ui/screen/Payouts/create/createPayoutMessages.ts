import { message } from '@wisp/intl'

export const createPayoutMessages = {
  title: message({ id: 'tillbook_app.createPayout.index.title', defaultMessage: 'Pay out funds' }),
  payOutFunds: message({ id: 'tillbook_app.createPayout.payOutFunds', defaultMessage: 'Pay out funds' }),
  standard: message({ id: 'tillbook_app.createPayout.standard', defaultMessage: 'Standard' }),
  payoutTypeNotAvailable: message({
    id: 'tillbook_app.createPayout.payoutTypeNotAvailable',
    defaultMessage: 'This option is not available.',
  }),
  standardDescription: message({
    id: 'tillbook_app.createPayout.standardDescription',
    defaultMessage: 'Arrives same business day',
  }),
  standardDescriptionRange: message({
    id: 'tillbook_app.createPayout.standardDescriptionRange',
    defaultMessage: 'Arrives in {range} business days',
  }),
  free: message({ id: 'tillbook_app.createPayout.free', defaultMessage: 'Free' }),
  instant: message({ id: 'tillbook_app.createPayout.instant', defaultMessage: 'Instant' }),
  instantDescription: message({
    id: 'tillbook_app.createPayout.instantDescription',
    defaultMessage: 'Arrives within {minutes} minutes · Fees apply',
  }),
  from: message({ id: 'tillbook_app.createPayout.from', defaultMessage: 'From:' }),
  available: message({ id: 'tillbook_app.createPayout.available', defaultMessage: '{amount} available' }),
  availableInstantly: message({
    id: 'tillbook_app.createPayout.availableInstantly',
    defaultMessage: '{amount} available instantly',
  }),
  fee: message({ id: 'tillbook_app.createPayout.fee', defaultMessage: 'Fee' }),
  description: message({ id: 'tillbook_app.createPayout.description', defaultMessage: 'Internal note' }),
  addDescription: message({
    id: 'tillbook_app.createPayout.addDescription',
    defaultMessage: 'Add internal note',
  }),
  to: message({ id: 'tillbook_app.createPayout.to', defaultMessage: 'To:' }),
  toPlaceholder: message({
    id: 'tillbook_app.createPayout.toPlaceholder',
    defaultMessage: 'Add an instant-eligible external account',
  }),
  selectDestinationPlaceholder: message({
    id: 'tillbook_app.createPayout.selectDestinationPlaceholder',
    defaultMessage: 'Select destination',
  }),
  payOutAmount: message({ id: 'tillbook_app.createPayout.payOutAmount', defaultMessage: 'Pay out {amount}' }),
  feeTooltipTitle: message({ id: 'tillbook_app.createPayout.feeTooltipTitle', defaultMessage: 'Fee' }),
  feeTooltipDescription: message({
    id: 'tillbook_app.createPayout.feeTooltipDescription',
    defaultMessage: 'This fee is deducted from your Zorvak balance',
  }),
  feeTooltipDescriptionCoupon: message({
    id: 'tillbook_app.createPayout.feeTooltipDescriptionCoupon',
    defaultMessage: 'Your first payout is free',
  }),
  fundSourceDescriptionCard: message({
    id: 'tillbook_app.createPayout.fundSourceDescriptionCard',
    defaultMessage: '{currency} balance from card payments',
  }),
  fundSourceDescriptionBank: message({
    id: 'tillbook_app.createPayout.fundSourceDescriptionBank',
    defaultMessage: '{currency} balance from bank transfers',
  }),
  balanceSourceDescriptionBank: message({
    id: 'tillbook_app.createPayout.balanceSourceDescriptionBank',
    defaultMessage: '{amount} from bank transfers',
  }),
  feeDescriptionVariableWithMin: message({
    id: 'tillbook_app.createPayout.feeDescriptionVariableWithMin',
    defaultMessage: '{percent} + {minimum} min',
  }),
  feeDescriptionVariableWithMinAndMax: message({
    id: 'tillbook_app.createPayout.feeDescriptionVariableWithMinAndMax',
    defaultMessage: '{percent} + {minimum} min and {maximum} max',
  }),
  feeDescriptionVariableWithMax: message({
    id: 'tillbook_app.createPayout.feeDescriptionVariableWithMax',
    defaultMessage: '{percent}, max {maximum}',
  }),
  createPayoutErrorTitle: message({
    id: 'tillbook_app.createPayout.createPayoutErrorTitle',
    defaultMessage: 'Something went wrong',
  }),
  createPayoutErrorSubtitle: message({
    id: 'tillbook_app.createPayout.createPayoutErrorSubtitle',
    defaultMessage: 'An error occurred while creating the payout.',
  }),
  queryDataErrorTitle: message({
    id: 'tillbook_app.createPayout.queryDataErrorTitle',
    defaultMessage: 'Something went wrong',
  }),
  queryDataErrorSubtitle: message({
    id: 'tillbook_app.createPayout.queryDataErrorSubtitle',
    defaultMessage: 'An error occurred while loading payout data.',
  }),
  amountExceedsAvailable: message({
    id: 'tillbook_app.createPayout.amountExceedsAvailable',
    defaultMessage: 'Amount exceeds maximum of {maxAmount}',
  }),
  selectDestination: message({
    id: 'tillbook_app.createPayout.selectDestination',
    defaultMessage: 'Send payout to',
  }),
  noEligibleAccount: message({
    id: 'tillbook_app.createPayout.noEligibleAccount',
    defaultMessage: 'Add an instant-eligible external account before submitting an Instant Payout.',
  }),
  createPayoutSuccessTitle: message({
    id: 'tillbook_app.createPayout.createPayoutSuccessTitle',
    defaultMessage: 'Payout successful',
  }),
  createPayoutSuccessSubtitle: message({
    id: 'tillbook_app.createPayout.createPayoutSuccessSubtitle',
    defaultMessage: '{amount} was paid out',
  }),
  availableBalances: message({
    id: 'tillbook_app.createPayout.availableBalances',
    defaultMessage: 'Available Balances',
  }),
  createPayoutSuccessAction: message({
    id: 'tillbook_app.createPayout.createPayoutSuccessAction',
    defaultMessage: 'Go to payout',
  }),
}
