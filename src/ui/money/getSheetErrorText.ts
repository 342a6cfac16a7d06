import type { PaymentSheetError } from '@/platform/paymentSheet.types'
import { type IntlObject, message } from '@wisp/intl'

const unavailable = message({
  id: 'tillbook_app.components.paymentSheet.unavailable',
  defaultMessage: "This version of the app can't take card details.",
})

/** The sheet translates its own errors, but a build without the sheet has only an English one. */
export const getSheetErrorText = (error: PaymentSheetError, intl: IntlObject): string =>
  error.type === 'sdk_unavailable' ? intl.formatMessage(unavailable) : error.message
