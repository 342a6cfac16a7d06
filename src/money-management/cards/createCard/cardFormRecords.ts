/** An address as the forms hold it. Texts are empty when not given. */
export type AddressFormValues = {
  /** The street. */
  address: string
  address2: string
  /** The city. */
  locality: string
  /** The state or region. */
  subregion: string
  postalCode: string
  /** Two letters in upper case. */
  countryCode: string
}

export const blankAddress: AddressFormValues = {
  address: '',
  address2: '',
  locality: '',
  subregion: '',
  postalCode: '',
  countryCode: '',
}

export type CardFormValues = {
  cardholderId: string
  nickname: string
  financialAccountId: string
  /** Makes a physical card; otherwise it is virtual. */
  shipCard: boolean
  shouldActivateCard: boolean
  acceptedTerms: boolean
  shippingAddress: AddressFormValues
  shipmentPhoneNumber: string
  /** In minor units of the card's currency. */
  spendingLimitAmount: number | null
  spendingLimitInterval: string | null
  /** "allow" lets the card spend only in the category; any other rule blocks the category. */
  categoryRestrictionRule: string | null
  categoryRestriction: string | null
}

/** A virtual card that is active at once, without limits. */
export const blankCardForm: CardFormValues = {
  cardholderId: '',
  nickname: '',
  financialAccountId: '',
  shipCard: false,
  shouldActivateCard: true,
  acceptedTerms: false,
  shippingAddress: blankAddress,
  shipmentPhoneNumber: '',
  spendingLimitAmount: null,
  spendingLimitInterval: null,
  categoryRestrictionRule: null,
  categoryRestriction: null,
}

export type CardholderFormValues = {
  /** The legal names. */
  cardholderFirstName: string
  cardholderLastName: string
  /** The name on the card. */
  cardholderName: string
  cardholderEmail: string
  cardholderPhone: string
  /** "1990-07-04", or empty. */
  cardholderDateOfBirth: string
  billingAddress: AddressFormValues
  acceptedTerms: boolean
}

export type DateOfBirth = { year: number; month: number; day: number }

export type BillingAddress = {
  line1: string
  line2: string
  city: string
  state: string
  postalCode: string
  country: string
}

/** The banks that issue the cards, each with its own terms for cardholders. */
export type BinSponsor = 'tolvin' | 'hvt' | 'fesk'

export type TermsAcceptanceFlags = {
  hasAcceptedTolvinTerms: boolean
  hasAcceptedHolvaTarneTerms: boolean
  hasAcceptedFeskTerms: boolean
}

/** A cardholder, from the list, the search, or the form that has just created or changed them. */
export type CardholderSummary = {
  id: string
  name: string
  email: string
  phoneNumber: string | null
  cardholderType?: string | null
  firstName?: string | null
  lastName?: string | null
  dateOfBirth?: DateOfBirth | null
  billingAddress: BillingAddress | null
  termsAcceptance: TermsAcceptanceFlags
}

/** A cardholder who is described but not created yet. */
export type CardholderDraft = {
  name: string
  firstName: string
  lastName: string
  email: string
  phone: string
  dateOfBirth: DateOfBirth | null
  billingAddress: BillingAddress | null
  binSponsor: BinSponsor | null
}

/** A financial account that a new card can spend from. */
export type CardSourceAccount = {
  id: string
  displayName: string | null
  type: string
  /** These two name an account without a display name. */
  fundsHoldingStructure?: string | null | undefined
  fundsUsageType?: string | null | undefined
  creditFundedByType: 'platform' | 'zorvak' | null
  /** The currency in which the account would back the card. */
  currency: string
  /** What is available in that currency, in minor units. */
  amount: number
}

/** A card that has just been created. */
export type CreatedCard = {
  id: string
  cardType: string
  /** Its brand. */
  network: string
  status: string
  cardholderName: string
  last4: string
}
