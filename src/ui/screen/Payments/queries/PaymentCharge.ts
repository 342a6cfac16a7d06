import type { PaymentChargeFragment } from './paymentChargeFragment.generated'

/** A partial charge, so that rules can take only the fields they need. */
export type PaymentCharge = Partial<PaymentChargeFragment>
