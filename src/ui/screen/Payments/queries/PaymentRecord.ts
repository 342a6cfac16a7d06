import type { PaymentRecordFragment } from './paymentRecordFragment.generated'

/** A partial payment record, so that rules can take only the fields they need. */
export type PaymentRecord = Partial<PaymentRecordFragment>
