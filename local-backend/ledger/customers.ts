export type Customer = {
  id: string
  created: number
  name: string
  email: string
  phone: string | null
  address: { line1: string; city: string; state: string; postalCode: string; country: string }
  methods: PaymentMethod[]
}

export type PaymentMethod = {
  id: string
  brand: 'visa' | 'mastercard' | 'amex' | 'discover'
  last4: string
  expMonth: number
  expYear: number
  funding: 'credit' | 'debit'
  country: string
  fingerprint: string
  wallet: 'apple_pay' | 'google_pay' | null
}
