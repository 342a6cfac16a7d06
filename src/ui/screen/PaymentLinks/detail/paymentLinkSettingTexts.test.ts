/*
 * Pins down the rules of paymentLinkSettingTexts with tables of link fields and expected results.
 * Most helpers return message descriptors, so the tests either format them with a test intl object
 * or compare their default English text, which ties the expectations to the wording in
 * paymentLinkDetailMessages.
 */
import { createTestIntl } from '@wisp/intl/createTestIntl'
import {
  afterCompletionDescription,
  callToActionButtonDescription,
  getAddressCollectingMessage,
  getAllPaymentMethods,
  getPaymentLinkStatus,
  saveCustomerDetailsStatus,
} from './paymentLinkSettingTexts'
import type { PaymentLink } from './usePaymentLinkQuery'

const intl = createTestIntl()
/**
 * The cast lets a case list just the fields it is about. The default interval of null makes a link
 * a one-off payment; because fields are spread last, subscription replaces tillbookComputed as a
 * whole.
 */
const link = (fields: object) => ({ tillbookComputed: { interval: null }, ...fields }) as PaymentLink
const subscription = { tillbookComputed: { interval: 'month' } }

const live = { active: true, hasArchivedDependencies: false, livemode: true }
// The rows vary one fact at a time from a healthy live link. The fourth shows that a link outside
// live mode stays active although charges are disabled, and the last two that a deactivated link
// ignores the account.
test.each([
  [live, true, 'Active'],
  [live, false, 'Paused'],
  [live, undefined, 'Paused'],
  [{ ...live, livemode: false }, false, 'Active'],
  [{ ...live, hasArchivedDependencies: true }, true, 'Deactivated'],
  [{ ...live, active: false }, true, 'Deactivated'],
])('the status of %j, when charges are enabled: %s', (fields, charges_enabled, status) => {
  // An undefined flag stands for having no account at all, not for an account that lacks the flag.
  const account = charges_enabled === undefined ? undefined : { charges_enabled }
  expect(intl.formatMessage(getPaymentLinkStatus(link(fields), account).label)).toBe(status)
})

// The first row shows that a shipping address decides the text even when billing is 'auto'; an
// empty object is enough, because only its presence counts.
test.each([
  [{ shippingAddressCollection: {}, billingAddressCollection: 'auto' }, 'Billing and shipping'],
  [{ billingAddressCollection: 'required' }, 'Billing only'],
  [{ billingAddressCollection: 'auto' }, 'Not collected'],
])('the addresses of %j', (fields, text) => {
  expect(intl.formatMessage(getAddressCollectingMessage(link(fields)))).toBe(text)
})

const offSession = { paymentIntentData: { setupFutureUsage: 'off_session' } }
// off_session alone is not enough for 'enabled': customerCreation must be 'always' too. A
// subscription needs neither field.
test.each([
  [{ ...offSession, customerCreation: 'always' }, 'enabled'],
  [{ ...offSession, customerCreation: 'if_required' }, 'set_via_api'],
  [subscription, 'enabled'],
  [{}, 'disabled'],
])('saving the payment details of %j', (fields, status) => {
  expect(saveCustomerDetailsStatus(link(fields))).toBe(status)
})

const confirmation = (customMessage: string) => ({ hostedConfirmation: { customMessage } })
test.each([
  [null, ''],
  [{ type: '', ...confirmation('') }, 'Confirmation page'],
  [{ type: 'hosted_confirmation', ...confirmation('Thanks') }, 'Confirmation page with your message'],
  [{ type: 'redirect', redirect: { url: 'https://bakery.example' } }, 'https://bakery.example'],
  [{ type: 'balloons' }, 'balloons'],
])('what follows a payment with %j', (afterCompletion, text) => {
  expect(afterCompletionDescription(intl, link({ afterCompletion }))).toBe(text)
})

// In the last row the subscription overrides 'donate'. The function returns a descriptor here,
// hence the match on defaultMessage.
test.each([
  [{ submitType: 'auto' }, 'Pay'],
  [{ submitType: 'donate' }, 'Donate'],
  [{ submitType: 'donate', ...subscription }, 'Subscribe'],
])('the button of %j', (fields, text) => {
  expect(callToActionButtonDescription(link(fields))).toMatchObject({ defaultMessage: text })
})

// In the second row the card is not first, so the wallets lead the whole list instead of following
// it.
test.each([
  [['card', 'us_bank_account'], ['GOOGLE_PAY'], ['card', 'APPLE_PAY', 'us_bank_account']],
  [['us_bank_account', 'card'], null, ['APPLE_PAY', 'GOOGLE_PAY', 'us_bank_account', 'card']],
])('the wallets follow the card: %j without %j', (computedPaymentMethods, disabled, methods) => {
  const fields = { computedPaymentMethods, disabledThirdPartyWallets: disabled }
  expect(getAllPaymentMethods(link(fields))).toEqual(methods)
})
