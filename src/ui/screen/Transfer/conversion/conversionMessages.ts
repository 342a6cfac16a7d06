/*
 * Holds the texts of the two conversion steps, one object for each. The price rows are built by
 * one function that accepts either object, which ties the two together: the keys it reads must
 * exist in both.
 */
import { message } from '@wisp/intl'

/**
 * `getPriceRows` reads `conversionFee`, `totalAmount`, `wellConvert` and `exchangeRate`. Renaming
 * or removing one of these here, but not in the review's object, no longer compiles there. The
 * title, the button and the `feesAndFx` label belong to the input step alone.
 */
export const conversionInputMessages = {
  title: message({ id: 'tillbook_app.balances.currency_conversion.input.title', defaultMessage: 'Convert' }),
  continue: message({
    id: 'tillbook_app.balances.currency_conversion.input.continue_button',
    defaultMessage: 'Continue',
  }),
  feesAndFx: message({
    id: 'tillbook_app.balances.currency_conversion.input.fees_and_fx_label',
    defaultMessage: 'Fees and FX',
  }),
  conversionFee: message({
    id: 'tillbook_app.balances.currency_conversion.input.conversion_fee_label',
    defaultMessage: 'Foreign exchange fee',
  }),
  totalAmount: message({
    id: 'tillbook_app.balances.currency_conversion.input.total_amount_label',
    defaultMessage: 'Total amount',
  }),
  wellConvert: message({
    id: 'tillbook_app.balances.currency_conversion.input.well_convert_label',
    defaultMessage: "We'll convert",
  }),
  exchangeRate: message({
    id: 'tillbook_app.balances.currency_conversion.input.exchange_rate_label',
    defaultMessage: 'Exchange rate',
  }),
}

/**
 * The four price labels have the same default texts as in the input step but ids of their own, so
 * a translation can differ between the steps. A change to one default text has to be made in both
 * objects if the steps are to read alike.
 */
export const conversionReviewMessages = {
  transferLabel: message({
    id: 'tillbook_app.balances.transfer_flow.cuco_review.transfer_label',
    defaultMessage: 'Convert',
  }),
  confirm: message({
    id: 'tillbook_app.balances.transfer_flow.cuco_review.confirm_button',
    defaultMessage: 'Confirm',
  }),
  conversionFee: message({
    id: 'tillbook_app.balances.transfer_flow.cuco_review.conversion_fee_label',
    defaultMessage: 'Foreign exchange fee',
  }),
  totalAmount: message({
    id: 'tillbook_app.balances.transfer_flow.cuco_review.total_amount_label',
    defaultMessage: 'Total amount',
  }),
  wellConvert: message({
    id: 'tillbook_app.balances.transfer_flow.cuco_review.well_convert_label',
    defaultMessage: "We'll convert",
  }),
  exchangeRate: message({
    id: 'tillbook_app.balances.transfer_flow.cuco_review.exchange_rate_label',
    defaultMessage: 'Exchange rate',
  }),
  youWillReceive: message({
    id: 'tillbook_app.balances.transfer_flow.cuco_review.you_will_receive_label',
    defaultMessage: 'You will receive',
  }),
  tryAgain: message({
    id: 'tillbook_app.balances.transfer_flow.cuco_review.error.try_again_button',
    defaultMessage: 'Try again',
  }),
  close: message({
    id: 'tillbook_app.balances.transfer_flow.cuco_review.error.close_button',
    defaultMessage: 'Close',
  }),
}
