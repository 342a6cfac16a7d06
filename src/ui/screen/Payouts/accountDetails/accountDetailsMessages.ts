/*
 * Holds the texts of the account details card in one object, each with a translation id and an
 * English default. DestinationRows takes the row labels and some values from it, SectionHeader the
 * badge labels, and PayoutDetailAccountDetails the title and the error text. The components pass
 * these descriptors around and format them only where the text is rendered.
 */
import { message } from '@wisp/intl'

/**
 * Keys and ids do not match throughout: cardTypeWithFunding has an id ending in cardTypeSuffix,
 * and accountType and cardBrand have separate ids though both read "Type". Ids must stay unique,
 * also because the header's badges use them as React keys. The card type is an ICU select on
 * funding: brand X with "debit" gives "X debit card", and a funding without its own branch, such
 * as "charge", lands in other and gives "X charge card". Both placeholders therefore have to be
 * supplied when it is formatted.
 */
export const accountDetailsMessages = {
  title: message({ id: 'tillbook_app.payoutDetail.accountDetails.title', defaultMessage: 'Account details' }),
  routingNumber: message({
    id: 'tillbook_app.payoutDetail.accountDetails.routingNumber',
    defaultMessage: 'Routing number',
  }),
  accountHolderName: message({
    id: 'tillbook_app.payoutDetail.accountDetails.accountHolderName',
    defaultMessage: 'Account holder name',
  }),
  bankingPartner: message({
    id: 'tillbook_app.payoutDetail.accountDetails.bankingPartner',
    defaultMessage: 'Banking partner',
  }),
  origin: message({ id: 'tillbook_app.payoutDetail.accountDetails.origin', defaultMessage: 'Origin' }),
  fingerprint: message({
    id: 'tillbook_app.payoutDetail.accountDetails.fingerprint',
    defaultMessage: 'Fingerprint',
  }),
  created: message({ id: 'tillbook_app.payoutDetail.accountDetails.created', defaultMessage: 'Created' }),
  accountId: message({ id: 'tillbook_app.payoutDetail.accountDetails.accountId', defaultMessage: 'ID' }),
  accountType: message({
    id: 'tillbook_app.payoutDetail.accountDetails.accountType',
    defaultMessage: 'Type',
  }),
  bankAccountType: message({
    id: 'tillbook_app.payoutDetail.accountDetails.bankAccountType',
    defaultMessage: 'Bank account',
  }),
  cardBrand: message({ id: 'tillbook_app.payoutDetail.accountDetails.cardBrand', defaultMessage: 'Type' }),
  cardExpiry: message({
    id: 'tillbook_app.payoutDetail.accountDetails.cardExpiry',
    defaultMessage: 'Expires',
  }),
  cardCvc: message({ id: 'tillbook_app.payoutDetail.accountDetails.cardCvc', defaultMessage: 'CVC' }),
  cardCvcPass: message({
    id: 'tillbook_app.payoutDetail.accountDetails.cardCvc.pass',
    defaultMessage: 'Pass',
  }),
  cardCvcFail: message({
    id: 'tillbook_app.payoutDetail.accountDetails.cardCvc.fail',
    defaultMessage: 'Fail',
  }),
  cardCvcUnavailable: message({
    id: 'tillbook_app.payoutDetail.accountDetails.cardCvc.unavailable',
    defaultMessage: 'Unavailable',
  }),
  cryptoAddress: message({
    id: 'tillbook_app.payoutDetail.accountDetails.cryptoAddress',
    defaultMessage: 'Address',
  }),
  cryptoNetwork: message({
    id: 'tillbook_app.payoutDetail.accountDetails.cryptoNetwork',
    defaultMessage: 'Network',
  }),
  financialAccountId: message({
    id: 'tillbook_app.payoutDetail.accountDetails.financialAccountId',
    defaultMessage: 'Financial account',
  }),
  erroredAccount: message({
    id: 'tillbook_app.payoutDetail.accountDetails.erroredAccount',
    defaultMessage: 'Error',
  }),
  blockedAccount: message({
    id: 'tillbook_app.payoutDetail.accountDetails.blockedAccount',
    defaultMessage: 'Blocked',
  }),
  instantEligible: message({
    id: 'tillbook_app.payoutDetail.accountDetails.instantEligible',
    defaultMessage: 'Instant eligible',
  }),
  currency: message({ id: 'tillbook_app.payoutDetail.accountDetails.currency', defaultMessage: 'Currency' }),
  cardTypeWithFunding: message({
    id: 'tillbook_app.payoutDetail.accountDetails.cardTypeSuffix',
    defaultMessage:
      '{funding, select, credit {{brand} credit card} debit {{brand} debit card} prepaid {{brand} prepaid card} other {{brand} {funding} card}}',
  }),
  unexpectedError: message({
    id: 'tillbook_app.payoutDetail.accountDetails.unexpected_error',
    defaultMessage: 'Unable to load account details',
  }),
}
