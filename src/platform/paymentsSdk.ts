import type { PaymentsSdk } from './paymentsSdk.types'

/** The kit itself comes with the native project; a build without it has nothing to set up. */
export const paymentsSdk: PaymentsSdk = { initZorvak: () => undefined }
