type BalanceEntries = readonly { value: { currency: string; value: number } }[] | null

export type TransferFinancialAccount = {
  id: string
  type: string
  status: string
  displayName?: string | null
  balance?: { available?: BalanceEntries; outboundPending?: BalanceEntries } | null
}

export type TransferPayoutMethod = {
  id: string
  type?: string
  bankAccount?: {
    bankName?: string | null
    last4?: string | null
    country?: string | null
    supportedCurrencies?: readonly string[] | null
  } | null
}

type Endpoint = {
  /** Unique within one list of endpoints. */
  id: string
  title: string
  subtitle?: string
  currency: string
  /** The picker's section. */
  group: { key: string; title: string }
  /** The form never preselects this endpoint. */
  disableAutoSelect?: boolean
}

/** One currency of a financial account. */
export type FinancialAccountEndpoint<Account = TransferFinancialAccount> = Endpoint & {
  type: 'financial-account'
  balance: number
  outboundPending?: number
  financialAccount: Account
}

/** A payout method of the gateway, or an external account of the REST API (`isV1ExternalAccount`). */
export type BankAccountEndpoint<Method = TransferPayoutMethod> = Endpoint & {
  type: 'bank-account'
  payoutMethod?: Method
  isV1ExternalAccount?: boolean
  isDefault?: boolean
}

export type PaymentsBalanceEndpoint = Endpoint & {
  type: 'v1.payments' | 'v1.refunds-and-disputes'
  balance: number
  sourceType?: 'card'
  /** Whether the account also holds money from bank payments, which a transfer cannot take. */
  hasBankFunds?: boolean
}

/** A source or destination in a picker. Amounts are in minor units, currencies in lower case. */
export type TransferEndpoint = FinancialAccountEndpoint | BankAccountEndpoint | PaymentsBalanceEndpoint
