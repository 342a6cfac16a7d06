import type { PaymentChargeFragment } from './paymentChargeFragment.generated'
import type { PaymentRecordFragment } from './paymentRecordFragment.generated'

/** A partial charge, so that rules can take only the fields they need. */
export type PaymentCharge = Partial<PaymentChargeFragment>

/** A partial payment record, so that rules can take only the fields they need. */
export type PaymentRecord = Partial<PaymentRecordFragment>
