import type { PaymentRecordFragment } from './paymentRecordFragment.generated'

/** As much of a payment record as a rule needs to decide. */
export type PaymentRecord = Partial<PaymentRecordFragment>
