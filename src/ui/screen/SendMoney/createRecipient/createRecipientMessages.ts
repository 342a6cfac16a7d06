/*
 * Holds the texts of the form for a new recipient, each with an id and an English default.
 * MethodField formats those about methods. The tests of the form look elements up by the defaults,
 * so a change of wording has to be made there too.
 */
import { message } from '@wisp/intl'

/**
 * `noMethods` stands for a lookup that succeeded with nothing to offer, `methodsError` for one
 * that failed and can be repeated. `unknownOutcome` promises that nobody is added twice, so a
 * retry after a lost answer has to repeat the first request with its idempotency key.
 */
export const createRecipientMessages = {
  title: message({
    id: 'tillbook_app.send_money_flow.create_recipient.title',
    defaultMessage: 'Add recipient',
  }),
  email: message({
    id: 'tillbook_app.send_money_flow.create_recipient.email_label',
    defaultMessage: 'Recipient e-mail',
  }),
  country: message({
    id: 'tillbook_app.send_money_flow.create_recipient.country_label',
    defaultMessage: 'Recipient country',
  }),
  countrySearch: message({
    id: 'tillbook_app.send_money_flow.create_recipient.country_search_placeholder',
    defaultMessage: 'Search by country or code',
  }),
  noCountries: message({
    id: 'tillbook_app.send_money_flow.create_recipient.no_countries_found',
    defaultMessage: 'No countries found',
  }),
  method: message({
    id: 'tillbook_app.send_money_flow.create_recipient.method_label',
    defaultMessage: 'Method',
  }),
  methodRequired: message({
    id: 'tillbook_app.send_money_flow.create_recipient.method_required',
    defaultMessage: 'Select a method.',
  }),
  noMethods: message({
    id: 'tillbook_app.send_money_flow.create_recipient.no_methods',
    defaultMessage: "Recipients in this country can't be paid from the app.",
  }),
  methodsError: message({
    id: 'tillbook_app.send_money_flow.create_recipient.methods_error',
    defaultMessage: 'The methods for this country could not be loaded.',
  }),
  submit: message({ id: 'tillbook_app.send_money_flow.create_recipient.submit', defaultMessage: 'Continue' }),
  error: message({
    id: 'tillbook_app.send_money_flow.create_recipient.error_message',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
  unknownOutcome: message({
    id: 'tillbook_app.send_money_flow.create_recipient.unknown_outcome',
    defaultMessage: 'This recipient may have been added. Trying again is safe: they will not be added twice.',
  }),
}
