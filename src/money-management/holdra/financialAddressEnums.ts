/** The values are the keys of an address's `credentials` object. */
export enum FinancialAddressCredentialType {
  AuBankAccount = 'au_bank_account',
  CaBankAccount = 'ca_bank_account',
  GbBankAccount = 'gb_bank_account',
  MxBankAccount = 'mx_bank_account',
  SepaBankAccount = 'sepa_bank_account',
  UsBankAccount = 'us_bank_account',
}

/** The values are the field names within those credentials. */
export enum FinancialAddressField {
  AccountHolderName = 'account_holder_name',
  AccountHolderAddress = 'account_holder_address',
  AccountNumber = 'account_number',
  BankName = 'bank_name',
  Bic = 'bic',
  Bsb = 'bsb',
  Clabe = 'clabe',
  InstitutionNumber = 'institution_number',
  Iban = 'iban',
  Last4 = 'last4',
  RoutingNumber = 'routing_number',
  SortCode = 'sort_code',
  TransitNumber = 'transit_number',
}

export enum FinancialAddressFormat {
  Iban = 'iban',
  Last4 = 'last4',
  PostalAddress = 'postal_address',
  SortCode = 'sort_code',
}

/** Tooltips that can be opened on a row. */
export enum FinancialAddressTooltip {
  /** The account is Zorvak's, held at the named bank. */
  BankName = 'bank_name',
  /** The account is Zorvak's, and payers must enter the holder's full name. */
  UkAccountHolderNameExplanation = 'uk_account_holder_name_explanation',
}

/** Notes that are always shown on a row. */
export enum FinancialAddressDescription {
  PartnerBankDisclaimer = 'partner_bank_disclaimer',
}
