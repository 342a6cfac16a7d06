/*
 * Declares the texts of a payment link's review as message descriptors: headings, labels and
 * descriptions of the link's options, the words offered for its button, and the errors for
 * quantities. The descriptors are built once, when the module loads, and nothing is formatted
 * here. A caller picks one by its key and gives it to formatMessage of an intl object, which needs
 * values only for a text with placeholders. validatePrice does this with the four errors whose
 * keys begin with "invalid", so part of the contract of these texts lies there. The entries share
 * no state and may stand in any order.
 */
import { message } from '@wisp/intl'

/**
 * The placeholders {min} and {max} occur in three of the quantity errors, and validatePrice fills
 * them with numbers that it has already formatted: 0 and 999998 become "between 0 and 999,998".
 * Renaming a placeholder here therefore needs the same change there. invalidQuantityRange has
 * none, so it is formatted without values. The test of validatePrice compares the full English
 * text of the four errors, so rewording one breaks it. The other keys are independent of their
 * ids: collectDetailsLabel, for example, speaks of saving payment details. With "as const" the
 * properties are read-only for the type checker.
 */
export const reviewMessages = {
  reviewTitle: message({ id: 'tillbook_app.paymentLink.reviewTitle', defaultMessage: 'Review' }),
  productsHeader: message({ id: 'tillbook_app.paymentLink.productsHeader', defaultMessage: 'Products' }),
  quantityLabel: message({ id: 'tillbook_app.paymentLink.quantityLabel', defaultMessage: 'Quantity' }),
  customQuantityLabel: message({
    id: 'tillbook_app.paymentLink.customQuantityLabel',
    defaultMessage: 'Let customers adjust quantity',
  }),
  advancedOptionsLabel: message({
    id: 'tillbook_app.paymentLink.advancedOptionsLabel',
    defaultMessage: 'Advanced options',
  }),
  createLinkButtonLabel: message({
    id: 'tillbook_app.paymentLink.createLinkButtonLabel',
    defaultMessage: 'Create link',
  }),
  customMessageLabel: message({
    id: 'tillbook_app.paymentLink.customMessageLabel',
    defaultMessage: 'Customise message on confirmation page',
  }),
  customMessagePlaceholder: message({
    id: 'tillbook_app.paymentLink.customMessagePlaceholder',
    defaultMessage: 'Add any details you see fit, such as delivery information.',
  }),
  collectTaxesLabel: message({
    id: 'tillbook_app.paymentLink.collectTaxesLabel',
    defaultMessage: 'Collect taxes',
  }),
  collectTaxesDescription: message({
    id: 'tillbook_app.paymentLink.collectTaxesDescription',
    defaultMessage:
      'We calculate tax based on the tax choices you make for each product. Zorvak adds 0.5% to your transaction fees when we collect tax.',
  }),
  collectAddressesLabel: message({
    id: 'tillbook_app.paymentLink.collectAddressesLabel',
    defaultMessage: 'Collect addresses',
  }),
  requirePhoneLabel: message({
    id: 'tillbook_app.paymentLink.requirePhoneLabel',
    defaultMessage: 'Require phone number',
  }),
  requirePhoneDescription: message({
    id: 'tillbook_app.paymentLink.requirePhoneDescription',
    defaultMessage: 'Only collect phone numbers if you need them to complete the transaction.',
  }),
  collectDetailsLabel: message({
    id: 'tillbook_app.paymentLink.collectDetailsLabel',
    defaultMessage: 'Save payment details for future use',
  }),
  collectDetailsDescription: message({
    id: 'tillbook_app.paymentLink.collectDetailsDescription',
    defaultMessage:
      'Select this option if you plan to charge a deposit and then collect the full amount later.',
  }),
  promoCodesLabel: message({
    id: 'tillbook_app.paymentLink.promoCodesLabel',
    defaultMessage: 'Allow promo codes',
  }),
  taxIdsLabel: message({
    id: 'tillbook_app.paymentLink.taxIdsLabel',
    defaultMessage: 'Allow business customers to provide tax IDs',
  }),
  taxIdsDescription: message({
    id: 'tillbook_app.paymentLink.taxIdsDescription',
    defaultMessage:
      'This displays an additional field for businesses to provide their VAT or other tax ID. We only display this field to customers in certain countries.',
  }),
  callToActionLabel: message({
    id: 'tillbook_app.paymentLink.callToActionLabel',
    defaultMessage: 'Call to action',
  }),
  callToActionDescription: message({
    id: 'tillbook_app.paymentLink.callToActionDescription',
    defaultMessage: 'Change the word shown in the button that customers click to complete their payment.',
  }),
  payLabel: message({ id: 'tillbook_app.paymentLink.payLabel', defaultMessage: 'Pay' }),
  donateLabel: message({ id: 'tillbook_app.paymentLink.donateLabel', defaultMessage: 'Donate' }),
  bookLabel: message({ id: 'tillbook_app.paymentLink.bookLabel', defaultMessage: 'Book' }),
  invalidMininumQuantity: message({
    id: 'tillbook_app.paymentLink.invalidMininumQuantity',
    defaultMessage: 'The minimum quantity must be between {min} and {max}.',
  }),
  invalidMaximumQuantity: message({
    id: 'tillbook_app.paymentLink.invalidMaximumQuantity',
    defaultMessage: 'The maximum quantity must be between {min} and {max}.',
  }),
  invalidQuantityRange: message({
    id: 'tillbook_app.paymentLink.invalidQuantityRange',
    defaultMessage: 'The minimum quantity must be less than the maximum quantity.',
  }),
  invalidQuantity: message({
    id: 'tillbook_app.paymentLink.invalidQuantity',
    defaultMessage: 'Quantity must be between {min} and {max}.',
  }),
  addProductButton: message({
    id: 'tillbook_app.paymentLink.addProductButton',
    defaultMessage: 'Add product',
  }),
  customQuantityBetweenLabel: message({
    id: 'tillbook_app.paymentLink.customQuantityBetweenLabel',
    defaultMessage: 'Between',
  }),
  andLabel: message({ id: 'tillbook_app.paymentLink.andLabel', defaultMessage: 'and' }),
  minimumLabel: message({
    id: 'tillbook_app.paymentLink.minimumLabel',
    defaultMessage: 'Minimum quantity',
  }),
  maximumLabel: message({
    id: 'tillbook_app.paymentLink.maximumLabel',
    defaultMessage: 'Maximum quantity',
  }),
} as const
