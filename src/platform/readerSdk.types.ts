import type { ReactNode } from 'react'

export type ReaderSdkError = { code: string; message: string; nativeErrorCode?: string }

export type SdkReader = {
  locationId?: string
  location?: { address?: { country?: string | null } | null } | null
}

/** The status "succeeded" means that the payment is complete. */
export type SdkPaymentIntent = { id: string; status: string }

type Result<Content = unknown> = Promise<{ error?: ReaderSdkError } & Content>
type IntentResult = Result<{ paymentIntent?: SdkPaymentIntent }>

type Discovery = { discoveryMethod: 'tapToPay'; simulated: boolean }

/** Amounts are in minor units. */
export type NewPaymentIntent = {
  amount: number
  currency: string
  paymentMethodTypes: string[]
  captureMethod: 'automatic'
  customer?: string
  description?: string
}

/** Failures resolve with `error`. The functions keep their identity, because screens run them from effects. */
export type ReaderSdk = {
  isInitialized: boolean
  /** The first one is the phone's own. */
  discoveredReaders: readonly SdkReader[]
  connectedReader: SdkReader | null
  initialize: () => Promise<unknown>
  supportsReadersOfType: (
    type: Discovery & { deviceType: 'tapToPay' },
  ) => Result<{ readerSupportResult?: boolean }>
  discoverReaders: (how: Discovery) => Result
  connectReader: (how: {
    discoveryMethod: 'tapToPay'
    reader: SdkReader
    locationId: string
    merchantDisplayName?: string
  }) => Result
  createPaymentIntent: (intent: NewPaymentIntent) => IntentResult
  /** Resolves once the customer has presented a card. */
  collectPaymentMethod: (call: { paymentIntent: SdkPaymentIntent }) => IntentResult
  confirmPaymentIntent: (call: { paymentIntent: SdkPaymentIntent }) => IntentResult
  cancelPaymentIntent: (call: { paymentIntent: SdkPaymentIntent }) => Result
  /** Resolves once the customer has presented the card again and the money is on its way. */
  processRefund: (refund: {
    chargeId: string
    amount: number
    currency: string
  }) => Result<{ refund?: { id: string } }>
  disconnectReader: () => Promise<unknown>
  /** Takes effect from the next card on. */
  setSimulatedCard: (cardNumber: string) => Result
}

export type ReaderCallbacks = {
  onFinishDiscoveringReaders?: (error?: ReaderSdkError) => void
  onDidStartReaderReconnect?: (reason?: string) => void
  onDidSucceedReaderReconnect?: () => void
  onDidFailReaderReconnect?: () => void
  /** A fraction of 1, as a number or as text. */
  onDidReportReaderSoftwareUpdateProgress?: (progress: number | string) => void
  onDidFinishInstallingUpdate?: () => void
  onDidDisconnect?: (reason?: string) => void
}

export type ZorvakKioskoProviderProps = {
  logLevel: 'verbose'
  /** Called whenever the reader needs a connection token. */
  tokenProvider: () => Promise<string>
  children?: ReactNode
}

/** What this build can read cards with: nothing, or only sample cards. */
export type ReaderKit = 'none' | 'simulated'
