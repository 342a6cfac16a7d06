import type { PaymentIntentsWithLegacyChargesQuery } from './queries/usePaymentIntentsWithLegacyChargesQuery.generated'

type Page = NonNullable<PaymentIntentsWithLegacyChargesQuery['ajaxPaymentIntentsWithLegacyCharges']>

/** One payment in a list response. */
export type PaymentRow = Page['data'][number]
