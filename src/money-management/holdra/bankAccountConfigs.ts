/*
 * Holds, as plain data, which fields each kind of bank details has, which of them identify the
 * account and how the rows are laid out. The configs contain no logic: code that builds rows or
 * picks an identifier looks one up and follows it. Two tables at the end give access by currency
 * and by credential type, and both point to the same config objects, so an edit to a config shows
 * through either.
 */
import {
  FinancialAddressCredentialType as Credential,
  FinancialAddressDescription as Description,
  FinancialAddressField as Field,
  FinancialAddressFormat as Format,
  FinancialAddressTooltip as Tooltip,
} from './financialAddressEnums'

export type IdentifierCandidate = { key: Field; format?: Format }

/**
 * One displayed line. A row without a `format` shows its value as it came, and the markings are
 * optional, so an absent one counts as off.
 */
export type DisplayRow = {
  key: Field
  format?: Format
  /** Masked except for the last four characters until the user reveals it. */
  sensitive?: boolean
  /**
   * Without this an empty field still gets its row, with an undefined value.
   */
  hideIfEmpty?: boolean
  disableTruncation?: boolean
  tooltip?: Tooltip
  description?: Description
}

/** The fields of one kind of bank details, and how they are displayed. */
export type BankAccountConfig = {
  /**
   * Also the name of the property under which the credentials carry their details.
   */
  credentialType: Credential
  /**
   * May list more than is displayed: the Canadian `Last4` has no row and serves as an identifier.
   */
  fields: readonly Field[]
  presentation: {
    /** The first candidate that has a value is the account's short identifier. */
    identifier: readonly IdentifierCandidate[]
    /**
     * Rows appear in this order, which is independent of the order of `fields` above.
     */
    fields: readonly DisplayRow[]
  }
}

/**
 * Shared by the Australian, Canadian, British and US configs, so a change here alters the
 * identifier of all four.
 */
const accountNumberLast4 = { key: Field.AccountNumber, format: Format.Last4 }
const bankNameWithTooltip = { key: Field.BankName, tooltip: Tooltip.BankName }

export const AU_BANK_ACCOUNT_CONFIG: BankAccountConfig = {
  credentialType: Credential.AuBankAccount,
  fields: [Field.AccountHolderName, Field.Bsb, Field.AccountNumber, Field.Bic, Field.BankName],
  presentation: {
    identifier: [accountNumberLast4],
    fields: [
      { key: Field.AccountHolderName },
      { key: Field.Bsb },
      { key: Field.AccountNumber, sensitive: true },
      { key: Field.Bic, hideIfEmpty: true },
      bankNameWithTooltip,
    ],
  },
}

/**
 * The identifier has a fallback: when the account number is missing, `Last4` is used instead,
 * already short and so without a format. With a null number and a `last4` of 6789, the identifier
 * is 6789.
 */
export const CA_BANK_ACCOUNT_CONFIG: BankAccountConfig = {
  credentialType: Credential.CaBankAccount,
  fields: [
    Field.AccountHolderName,
    Field.AccountNumber,
    Field.Bic,
    Field.BankName,
    Field.InstitutionNumber,
    Field.Last4,
    Field.TransitNumber,
  ],
  presentation: {
    identifier: [accountNumberLast4, { key: Field.Last4 }],
    fields: [
      { key: Field.AccountHolderName },
      { key: Field.InstitutionNumber },
      { key: Field.TransitNumber },
      { key: Field.AccountNumber, sensitive: true },
      { key: Field.Bic, hideIfEmpty: true },
      bankNameWithTooltip,
    ],
  },
}

/**
 * Here the IBAN is the sensitive row and the account number is not. The bank name is neither a
 * field nor a row, so one that arrives with the details is not shown.
 */
export const GB_BANK_ACCOUNT_CONFIG: BankAccountConfig = {
  credentialType: Credential.GbBankAccount,
  fields: [Field.AccountHolderName, Field.SortCode, Field.AccountNumber, Field.Iban, Field.Bic],
  presentation: {
    identifier: [accountNumberLast4],
    fields: [
      {
        key: Field.AccountHolderName,
        disableTruncation: true,
        tooltip: Tooltip.UkAccountHolderNameExplanation,
      },
      { key: Field.SortCode, format: Format.SortCode },
      { key: Field.AccountNumber },
      { key: Field.Iban, format: Format.Iban, hideIfEmpty: true, sensitive: true },
      { key: Field.Bic, hideIfEmpty: true },
    ],
  },
}

/**
 * The CLABE plays both parts: it is the sensitive row and, cut to its last four, the identifier.
 */
export const MX_BANK_ACCOUNT_CONFIG: BankAccountConfig = {
  credentialType: Credential.MxBankAccount,
  fields: [Field.AccountHolderName, Field.Clabe],
  presentation: {
    identifier: [{ key: Field.Clabe, format: Format.Last4 }],
    fields: [{ key: Field.AccountHolderName }, { key: Field.Clabe, sensitive: true }],
  },
}

/**
 * There is no account number, so the IBAN identifies the account. The BIC row lacks `hideIfEmpty`
 * and stays visible when the BIC is missing.
 */
export const SEPA_BANK_ACCOUNT_CONFIG: BankAccountConfig = {
  credentialType: Credential.SepaBankAccount,
  fields: [Field.AccountHolderName, Field.Iban, Field.Bic, Field.BankName],
  presentation: {
    identifier: [{ key: Field.Iban, format: Format.Last4 }],
    fields: [
      { key: Field.AccountHolderName, disableTruncation: true },
      { key: Field.Iban, format: Format.Iban },
      { key: Field.Bic },
      bankNameWithTooltip,
    ],
  },
}

/**
 * The bank name carries a description in place of the shared tooltip, so it does not reuse
 * `bankNameWithTooltip`.
 */
export const US_BANK_ACCOUNT_CONFIG: BankAccountConfig = {
  credentialType: Credential.UsBankAccount,
  fields: [
    Field.AccountHolderName,
    Field.RoutingNumber,
    Field.AccountNumber,
    Field.Bic,
    Field.BankName,
    Field.AccountHolderAddress,
  ],
  presentation: {
    identifier: [accountNumberLast4],
    fields: [
      { key: Field.AccountHolderName },
      { key: Field.RoutingNumber },
      { key: Field.AccountNumber, sensitive: true },
      { key: Field.Bic, hideIfEmpty: true },
      { key: Field.BankName, description: Description.PartnerBankDisclaimer },
      { key: Field.AccountHolderAddress, format: Format.PostalAddress },
    ],
  },
}

/**
 * Left without a type annotation so that its keys stay exact and `keyof typeof` gives the six
 * codes. It includes mxn, which has bank details but is not a currency an account can hold.
 */
export const FINANCIAL_ADDRESS_CONFIGS_BY_CURRENCY = {
  aud: AU_BANK_ACCOUNT_CONFIG,
  cad: CA_BANK_ACCOUNT_CONFIG,
  eur: SEPA_BANK_ACCOUNT_CONFIG,
  gbp: GB_BANK_ACCOUNT_CONFIG,
  mxn: MX_BANK_ACCOUNT_CONFIG,
  usd: US_BANK_ACCOUNT_CONFIG,
}

/**
 * The Record type demands an entry for every member of the enum, so a new credential type will not
 * compile until it has a config here.
 */
export const FINANCIAL_ADDRESS_CONFIGS_BY_CREDENTIAL_TYPE: Record<Credential, BankAccountConfig> = {
  [Credential.AuBankAccount]: AU_BANK_ACCOUNT_CONFIG,
  [Credential.CaBankAccount]: CA_BANK_ACCOUNT_CONFIG,
  [Credential.GbBankAccount]: GB_BANK_ACCOUNT_CONFIG,
  [Credential.MxBankAccount]: MX_BANK_ACCOUNT_CONFIG,
  [Credential.SepaBankAccount]: SEPA_BANK_ACCOUNT_CONFIG,
  [Credential.UsBankAccount]: US_BANK_ACCOUNT_CONFIG,
}
