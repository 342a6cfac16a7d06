import type { StyleProp, ViewStyle } from 'react-native'

/** Every event carries the id that its attempt was started with. */
export type WalletEvents = {
  /** The wallet asks for the card's data, encrypted for this device. It may ask again, with a new request id. */
  onRequestEncryptedData: {
    attemptId: string
    requestId: string
    nonce: string
    nonceSignature: string
    certificates: string[]
  }
  onProvisioningComplete: { attemptId: string }
  /** The user closed the wallet's screen. */
  onProvisioningCanceled: { attemptId: string }
  onProvisioningError: { attemptId: string; nativeDomain: string; nativeCode: number; message: string }
}

export type WalletProvisioning = {
  /**
   * Whether this device's wallet can take the card now; false once it holds it. The identifier is empty for a card that
   * was never in a wallet.
   */
  canAddCard: (primaryAccountIdentifier: string) => boolean
  /** Resolves once the wallet's screen is open. The outcome arrives as an event. */
  startProvisioning: (
    attemptId: string,
    cardholderName: string,
    lastFour: string,
    primaryAccountIdentifier: string,
    paymentNetwork: string,
  ) => Promise<void>
  /** Answers a request for encrypted data. The card is added only when `onProvisioningComplete` says so. */
  completeProvisioning: (
    attemptId: string,
    requestId: string,
    contents: string,
    activationData: string,
    ephemeralPublicKey: string,
  ) => Promise<void>
  addListener: <Name extends keyof WalletEvents>(
    name: Name,
    handler: (event: WalletEvents[Name]) => void,
  ) => { remove: () => void }
}

export type AppleWalletButtonProps = { onPress: () => void; style?: StyleProp<ViewStyle> }

/** What this build can add cards to: nothing, or a wallet in the browser. */
export type WalletKit = 'none' | 'simulated'
