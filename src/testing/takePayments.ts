import { useZorvak as getPaymentSheet } from '@/platform/paymentSheet'
import type {
  IntentCreationResult,
  PaymentSheetError,
  PaymentSheetOptions,
} from '@/platform/paymentSheet.types'

/** An account that may take payments in every way. */
export const chargingAccount = {
  payment_permissions: {
    tap_to_pay_status: 'enabled',
    payment_acceptance_status: 'enabled',
    invoice_creation_enabled: true,
    payment_link_sharing_enabled: true,
    refund_creation_enabled: true,
    payout_creation_enabled: true,
    can_create_payment: true,
  },
} as const

export const lostAnswer: PaymentSheetError = {
  code: 'Failed',
  type: 'api_connection_error',
  message: 'No connection',
}

type Ending = PaymentSheetError | undefined

/** A sheet that takes a card at once, and ends each confirmation with the next of these errors, or else well. */
export function serveSheet(...endings: (Ending | Promise<Ending>)[]): void {
  const sheet = getPaymentSheet()
  let options: PaymentSheetOptions | undefined
  jest.spyOn(sheet, 'initPaymentSheet').mockImplementation(async (given) => {
    options = given
    return {}
  })
  jest.spyOn(sheet, 'presentPaymentSheet').mockResolvedValue({ paymentOption: { label: 'Visa 1881' } })
  jest.spyOn(sheet, 'confirmPaymentSheetPayment').mockImplementation(async () => {
    const created = await new Promise<IntentCreationResult>((resolve) =>
      options?.intentConfiguration.confirmHandler({ id: 'pm_1' }, false, resolve),
    )
    return 'error' in created ? created : { error: await endings.shift() }
  })
}
