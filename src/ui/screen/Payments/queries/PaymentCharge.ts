import type { PaymentChargeFragment } from './paymentChargeFragment.generated'

/** As much of a charge as a rule needs to decide. */
export type PaymentCharge = Partial<PaymentChargeFragment>
