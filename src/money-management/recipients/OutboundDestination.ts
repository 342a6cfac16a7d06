type CardPart = {
  last4?: string | null
  brandName?: string | null
  expMonth?: string | null
  expYear?: string | null
  issuerCountry?: string | null
  supportedCurrencies?: readonly string[] | null
}

/**
 * Where a recipient is paid. Only the part of its own type is set, and each query selects the fields it needs. The
 * business's own payout methods have the same shape.
 */
export type OutboundDestination = {
  id: string
  /** `bank_account`, `card`, `apple_pay`, `crypto_wallet`, `pix`, `link` or `network_business_profile_wallet`. */
  type: string
  /** A time in ISO 8601. */
  created?: string
  archived?: boolean | null
  availablePayoutSpeeds?: readonly string[] | null
  bankAccount?: {
    bankName?: string | null
    country?: string | null
    last4?: string | null
    routingNumber?: string | null
    supportedCurrencies?: readonly string[] | null
    /** The bank networks that the account accepts: `local`, `wire`. */
    enabledDeliverySchemes?: readonly string[] | null
    bankweaveAccount?: string | null
  } | null
  card?: CardPart | null
  applePay?: CardPart | null
  cryptoWallet?: { address?: string | null; memo?: string | null; network?: string | null } | null
  pix?: { pixKey?: string | null } | null
  networkBusinessProfileWallet?: { networkBusinessProfile?: string | null } | null
  /** Another object that stands for the same destination. */
  alternativeReference?: { id: string; type?: string | null } | null
  usageStatus?: { payments?: string | null; transfers?: string | null } | null
}
