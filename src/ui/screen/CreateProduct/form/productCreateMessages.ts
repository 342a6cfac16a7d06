/*
 * Holds the texts of the product form as message descriptors, not as finished strings. Nothing is
 * translated when the module loads: a hook passes the descriptor to intl.formatMessage, so the
 * text follows the locale in use at that time. The upload hook formats its failure text this way,
 * and the recurring options hook formats the billing labels. A name in braces is a placeholder,
 * and the caller has to supply a value under exactly that name.
 */
import { message } from '@wisp/intl'

/**
 * The id ties a text to its translations and defaultMessage is the English wording, so each id
 * must stay unique. Renaming a placeholder means changing its callers too: uploadFailed with the
 * status "413" reads "Upload failed: 413", and currencyLabel needs currency just as helpText needs
 * address. Each of the recurring texts belongs to one entry in useRecurringOptions, for example
 * "Billed every 3 months" to the interval "month" with a count of 3. The server receives that
 * interval and not the text, so a new wording here does not change how a price is billed.
 */
export const productCreateMessages = {
  heading: message({ id: 'tillbook_app.product_create.heading', defaultMessage: 'New product' }),
  nameLabel: message({ id: 'tillbook_app.product_create.name', defaultMessage: 'Name' }),
  namePlaceholder: message({
    id: 'tillbook_app.product_create.name.placeholder',
    defaultMessage: 'Premium Plan, sunglasses, and so on.',
  }),
  nameMissing: message({
    id: 'tillbook_app.product_create.name.missing',
    defaultMessage: 'Enter a name for the product',
  }),
  priceLabel: message({ id: 'tillbook_app.product_create.price', defaultMessage: 'Price' }),
  currencyLabel: message({
    id: 'tillbook_app.product_create.currency',
    defaultMessage: 'Currency: {currency}',
  }),
  priceOneTime: message({ id: 'tillbook_app.product_create.price.onetime', defaultMessage: 'One time' }),
  priceRecurring: message({
    id: 'tillbook_app.product_create.price.recurring',
    defaultMessage: 'Recurring',
  }),
  taxCategoryLabel: message({
    id: 'tillbook_app.product_create.tax_category',
    defaultMessage: 'Product tax category',
  }),
  imageLabel: message({ id: 'tillbook_app.product_create.image', defaultMessage: 'Image' }),
  imageButton: message({ id: 'tillbook_app.product_create.image.button', defaultMessage: 'Add' }),
  imageRemove: message({
    id: 'tillbook_app.product_create.image.remove',
    defaultMessage: 'Remove image',
  }),
  imageNotUploaded: message({
    id: 'tillbook_app.product_create.image.not_uploaded',
    defaultMessage: 'This image was not uploaded. Remove it and add it again.',
  }),
  uploadFailed: message({
    id: 'tillbook_app.product_create.image.upload_failed',
    defaultMessage: 'Upload failed: {status}',
  }),
  uploadUnreadable: message({
    id: 'tillbook_app.product_create.image.unreadable',
    defaultMessage: 'Upload failed: this image cannot be read',
  }),
  additionalOptions: message({
    id: 'tillbook_app.product_create.additional_options',
    defaultMessage: 'Additional options',
  }),
  descriptionLabel: message({
    id: 'tillbook_app.product_create.description',
    defaultMessage: 'Description',
  }),
  descriptionPlaceholder: message({
    id: 'tillbook_app.product_create.description.placeholder',
    defaultMessage: 'Say more about this product',
  }),
  includeTaxLabel: message({
    id: 'tillbook_app.product_create.include_tax',
    defaultMessage: 'Include tax in price',
  }),
  includeTaxDefault: message({
    id: 'tillbook_app.product_create.include_tax.default',
    defaultMessage: "Your business's default applies until you change this.",
  }),
  helpText: message({
    id: 'tillbook_app.product_create.help',
    defaultMessage:
      'Not seeing an option? Not all options are available when creating products in the Zorvak app. Visit {address} for the full set of options',
  }),
  createProductButton: message({
    id: 'tillbook_app.product_create.create',
    defaultMessage: 'Create product',
  }),
  optionalBadge: message({ id: 'tillbook_app.product_create.optional', defaultMessage: 'Optional' }),
  recurringDaily: message({
    id: 'tillbook_app.product_create.recurring.daily',
    defaultMessage: 'Billed daily',
  }),
  recurringWeekly: message({
    id: 'tillbook_app.product_create.recurring.weekly',
    defaultMessage: 'Billed weekly',
  }),
  recurringMonthly: message({
    id: 'tillbook_app.product_create.recurring.monthly',
    defaultMessage: 'Billed monthly',
  }),
  recurringEvery3Months: message({
    id: 'tillbook_app.product_create.recurring.every_3_months',
    defaultMessage: 'Billed every 3 months',
  }),
  recurringEvery6Months: message({
    id: 'tillbook_app.product_create.recurring.every_6_months',
    defaultMessage: 'Billed every 6 months',
  }),
  recurringYearly: message({
    id: 'tillbook_app.product_create.recurring.yearly',
    defaultMessage: 'Billed yearly',
  }),
}
