/** Named after the records that an address's credentials are made of. */
export enum FinancialAddressCredentialType {
  AuBankAccount = 'au_bank_account',
  CaBankAccount = 'ca_bank_account',
  GbBankAccount = 'gb_bank_account',
  MxBankAccount = 'mx_bank_account',
  SepaBankAccount = 'sepa_bank_account',
  UsBankAccount = 'us_bank_account',
}

/** Named after the fields of those records. */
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

/** Notes that open on a row. */
export enum FinancialAddressTooltip {
  /** The account is Zorvak's, held at the named bank. */
  BankName = 'bank_name',
  /** The account is Zorvak's, and payers must write the whole name of its holder. */
  UkAccountHolderNameExplanation = 'uk_account_holder_name_explanation',
}

/** Notes that always stand on a row. */
export enum FinancialAddressDescription {
  PartnerBankDisclaimer = 'partner_bank_disclaimer',
}
