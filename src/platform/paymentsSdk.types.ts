export type PaymentsSdkOptions = {
  publishableKey: string
  zorvakAccountId: string
  merchantIdentifier?: string
  urlScheme: string
}

/** The mobile payments SDK. The payment sheet and onboarding need it initialized for the current account. */
export type PaymentsSdk = {
  initZorvak: (options: PaymentsSdkOptions) => void
  /** Absent where the phone has no such module. */
  setLivemode?: (isLive: boolean) => void
}
