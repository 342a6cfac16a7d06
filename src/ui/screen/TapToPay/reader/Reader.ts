import type { ReaderSdkError } from '@/platform/readerSdk.types'

/** Errors of the reader SDK have a code, and those that our own steps throw do not. */
export type ReaderError = Pick<ReaderSdkError, 'message'> & Partial<ReaderSdkError>

export type ChargeStage = 'create_payment_intent' | 'collect_payment_method' | 'confirm_payment_intent'

export type ChargeResult = {
  error?: ReaderSdkError
  /** Only after a success. */
  paymentIntentId?: string
  /** Only after a failure, like the two below. */
  chargeStage?: ChargeStage
  paymentMethodTypes?: string[]
  /**
   * The payment may have gone through: it could be neither cancelled nor read. Read this intent before charging again.
   */
  unknownIntentId?: string
}

export type Charge = (
  /** In minor units. */
  amount: number,
  currency: string,
  customer: string | undefined,
  description: string | undefined,
  /** Called before the card is read. */
  onIntentCreated: (paymentIntentId: string) => void,
) => Promise<ChargeResult>

export type RefundResult = { error?: ReaderError; refundId?: string | undefined }

/** The phone as a card reader. Functions are null while they cannot be used. */
export type Reader = {
  /** A reader is connected or can be. */
  hasReader: boolean
  isConnected: boolean
  isReconnecting: boolean
  /** Undefined until the phone has been checked. */
  isDeviceSupported: boolean | undefined
  disconnectReader: (() => Promise<unknown>) | null
  /** The connected reader's country, in upper case. */
  readerCountry: string | undefined
  /** Always resolves. Ignore an error for which `isTapToPayConnectionSupersededError` holds. */
  connectToReader: (() => Promise<{ error?: ReaderError }>) | null
  /** Rejects with `AsyncQueueCancelledError` when the reader disconnects before the charge has started. */
  charge: Charge | null
  /** Rejects like `charge`. */
  refund:
    | ((
        chargeId: string,
        paymentIntentId: string | undefined,
        amount: number,
        currency: string,
      ) => Promise<RefundResult>)
    | null
  /** Only with a simulated reader. */
  setSimulatedCard: ((cardNumber: string) => Promise<{ error?: ReaderSdkError }>) | null
  errorMessage: string | undefined
  connectionErrorCode: string | undefined
  /** Retrying will not help: the user must fix something elsewhere, such as adding a business address. */
  permanentError: boolean
  resetPermanentError: (() => void) | null
  canRetry: boolean
  retryConnection: (() => void) | null
  /** A fraction of 1, while the reader's software is being updated. */
  updateProgress: number | undefined
}
