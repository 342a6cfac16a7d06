/*
 * Fills the reader SDK's interface where no reader exists. Operations that can report a failure
 * all resolve with one shared error, and the provider just renders its children.
 */
import type {
  ReaderCallbacks,
  ReaderKit,
  ReaderSdk,
  ReaderSdkError,
  ZorvakKioskoProviderProps,
} from './readerSdk.types'

/** The SDK that turns the phone into a card reader comes with the native project. This build has none. */
export const readerKit: ReaderKit = 'none'

const error: ReaderSdkError = {
  code: 'TAP_TO_PAY_DEBUG_NOT_SUPPORTED',
  message: 'Tap to Pay is not supported in this app configuration.',
}
const refuse = async () => ({ error })

const sdk: ReaderSdk = {
  isInitialized: true,
  discoveredReaders: [],
  connectedReader: null,
  initialize: async () => undefined,
  supportsReadersOfType: refuse,
  discoverReaders: refuse,
  connectReader: refuse,
  createPaymentIntent: refuse,
  collectPaymentMethod: refuse,
  confirmPaymentIntent: refuse,
  cancelPaymentIntent: refuse,
  processRefund: refuse,
  disconnectReader: async () => undefined,
  setSimulatedCard: refuse,
}

export const ZorvakKioskoProvider = ({ children }: ZorvakKioskoProviderProps) => children

/**
 * Returning the same object on every render keeps the functions' identity, so effects that depend
 * on them do not run again.
 */
export const useZorvakKiosko = (_callbacks?: ReaderCallbacks): ReaderSdk => sdk
