/** A deleted customer is gone from the ledger's list: only the payments that name its id remain. */
export type Customer = {
  id: string
  created: number
  name: string
  email: string | null
  description: string | null
  metadata: Record<string, string>
  /** Null until the customer is first billed. */
  currency: string | null
  phone: string | null
  address: { line1: string; city: string; state: string; postalCode: string; country: string } | null
  /** The first is the default. */
  methods: PaymentMethod[]
}

export type PaymentMethod = {
  id: string
  brand: 'visa' | 'mastercard' | 'amex' | 'discover' | 'interac' | 'eftpos_au' | 'check'
  last4: string
  expMonth: number
  expYear: number
  funding: 'credit' | 'debit'
  country: string
  fingerprint: string
  wallet: 'apple_pay' | 'google_pay' | null
  /** Why every charge of it is declined. */
  declineCode?: string
}
