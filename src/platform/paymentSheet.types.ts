export type PaymentSheetError = {
  /** "Canceled" when the user dismissed the sheet. */
  code: 'Canceled' | 'Failed'
  /** "card_error" when the card itself failed. */
  type?: string
  message: string
  localizedMessage?: string
}

export type IntentCreationResult = { clientSecret: string } | { error: PaymentSheetError }

/** Called each time the user submits a card. The sheet waits for the callback, then confirms that intent. */
export type ConfirmHandler = (
  paymentMethod: { id: string },
  shouldSave: boolean,
  callback: (result: IntentCreationResult) => void,
) => void

type Shadow = { color?: string; opacity: number; offset?: { x: number; y: number }; blurRadius?: number }

type SheetColor =
  | 'background'
  | 'primary'
  | 'primaryText'
  | 'secondaryText'
  | 'placeholderText'
  | 'icon'
  | 'error'
  | 'componentText'
  | 'componentBackground'
  | 'componentBorder'
  | 'componentDivider'

/** Colors are "#rrggbb". */
export type PaymentSheetAppearance = {
  shapes: { borderRadius: number; shadow: Shadow }
  colors: Record<SheetColor, string>
  primaryButton: {
    colors: Record<'background' | 'border' | 'text', string>
    shapes: { borderWidth: number; borderRadius: number; shadow: Shadow }
  }
}

export type PaymentSheetOptions = {
  appearance: PaymentSheetAppearance
  merchantDisplayName: string
  primaryButtonLabel?: string
  /** When true, the sheet only collects the card; `confirmPaymentSheetPayment` submits it. */
  customFlow: boolean
  customerId?: string
  customerEphemeralKeySecret?: string
  intentConfiguration: {
    /** Saves a card, or charges an amount in minor units. */
    mode: { setupFutureUsage: 'OffSession' } | { amount: number; currencyCode: string }
    paymentMethodTypes: string[]
    confirmHandler: ConfirmHandler
  }
}

export type PaymentSheetResult = { error?: PaymentSheetError }

/** The payments SDK's card form. Card numbers never pass through the app. Failures resolve with `error`. */
export type PaymentSheet = {
  initPaymentSheet: (options: PaymentSheetOptions) => Promise<PaymentSheetResult>
  /** Resolves when the sheet closes. In a custom flow, `paymentOption` is the chosen card; `image` is a base64 PNG. */
  presentPaymentSheet: () => Promise<
    PaymentSheetResult & { paymentOption?: { label: string; image?: string } }
  >
  confirmPaymentSheetPayment: () => Promise<PaymentSheetResult>
}
