export type PaymentsSdkOptions = {
  publishableKey: string
  zorvakAccountId: string
  merchantIdentifier?: string
  urlScheme: string
}

/** The platform's mobile payments kit: payment sheet and onboarding need it set up for the current account. */
export type PaymentsSdk = {
  initZorvak: (options: PaymentsSdkOptions) => void
  /** Absent where the phone has no such module. */
  setLivemode?: (isLive: boolean) => void
}
