/*
 * Turns the stored selection and the chosen options into the body of the request that creates a
 * payment link. The selection is nested by product and then by price, and getLines flattens it
 * into rows that the review, the subscription check and the line items share.
 */
import type { OpenapiPostV1PaymentLinksInput } from '@contracts/v1.generated'
import type { PaymentLinkCreateState } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import type { LinkOptions } from './linkOptions'

type Products = PaymentLinkCreateState['products']

/** Every picked price, in the order of the review. */
export const getLines = (products: Products) =>
  Object.entries(products).flatMap(([productId, { name, prices }]) =>
    Object.entries(prices).map(([priceId, price]) => ({ ...price, productId, productName: name, priceId })),
  )

/** One recurring price makes the whole link a subscription. */
export const isSubscriptionSelection = (products: Products): boolean =>
  getLines(products).some(({ recurring }) => recurring)

type Settings = {
  /** Undefined when the business cannot use automatic tax. */
  collectTaxes: boolean | undefined
  /**
   * When false, customer_creation is left out of the request rather than sent with another value.
   */
  canCreateCustomers: boolean
}

export function getPaymentLinkInput(
  products: Products,
  options: LinkOptions,
  { collectTaxes, canCreateCustomers }: Settings,
): OpenapiPostV1PaymentLinksInput {
  // Decides which fields for single payments apply. Spreading false adds no key, so a subscription
  // has no submit_type or customer_creation at all, whereas payment_intent_data is still sent as
  // null.
  const isSubscription = isSubscriptionSelection(products)
  // An empty message counts as none and sends null for after_completion.
  const { customMessage } = options
  return {
    after_completion: customMessage
      ? { type: 'hosted_confirmation', hosted_confirmation: { custom_message: customMessage } }
      : null,
    tax_id_collection: { enabled: options.allowTaxIds },
    billing_address_collection: options.collectAddresses ? 'required' : 'auto',
    phone_number_collection: { enabled: options.requirePhone },
    allow_promotion_codes: options.allowPromoCodes,
    ...(collectTaxes !== undefined && { automatic_tax: { enabled: collectTaxes } }),
    payment_intent_data:
      !isSubscription && options.savePaymentDetails ? { setup_future_usage: 'off_session' } : null,
    ...(!isSubscription && { submit_type: options.callToAction }),
    line_items: getLines(products).map(({ priceId, quantity, customQuantity }) => ({
      price: priceId,
      quantity,
      adjustable_quantity: customQuantity
        ? { enabled: true, minimum: customQuantity.min, maximum: customQuantity.max }
        : { enabled: false },
    })),
    ...(!isSubscription && canCreateCustomers && { customer_creation: 'always' }),
  }
}
