import type { PaymentSheet, PaymentSheetResult } from './paymentSheet.types'

const unavailable = async (): Promise<PaymentSheetResult> => ({
  error: {
    code: 'Failed',
    type: 'sdk_unavailable',
    message: "This version of the app can't take card details.",
  },
})

const paymentSheet: PaymentSheet = {
  initPaymentSheet: unavailable,
  presentPaymentSheet: unavailable,
  confirmPaymentSheetPayment: unavailable,
}

/** The real SDK comes with the native project. A build without it has no sheet, and every call fails. */
export const useZorvak = (): PaymentSheet => paymentSheet
