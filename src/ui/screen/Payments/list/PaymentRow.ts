import type { PaymentIntentsWithLegacyChargesQuery } from '@/ui/screen/Customers/queries/usePaymentIntentsWithLegacyChargesQuery.generated'

type Page = NonNullable<PaymentIntentsWithLegacyChargesQuery['ajaxPaymentIntentsWithLegacyCharges']>

/** One payment as lists carry it. */
export type PaymentRow = Page['data'][number]
