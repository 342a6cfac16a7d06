import type { PaymentsSdk } from './paymentsSdk.types'

/** A no-op: the real SDK comes with the native project, and a build without it has nothing to set up. */
export const paymentsSdk: PaymentsSdk = { initZorvak: () => undefined }
