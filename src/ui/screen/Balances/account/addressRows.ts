/*
 * Turns the credentials of a financial address into label and value rows for display and copying.
 * getAddressRows takes crypto wallets apart itself and leaves bank credentials to
 * buildFinancialAddressItems, then translates the label of each item it keeps. Values that are
 * missing drop out, except account numbers and IBANs, which keep a masked or withheld row.
 */
import {
  buildFinancialAddressItems,
  FinancialAddressField,
  type FinancialAddressItem,
  FinancialAddressTooltip,
  getFinancialAddressConfig,
} from '@/money-management'
import type { FinancialAddressCredentials } from '@/money-management/financialAddress/NormalizedFinancialAddress'
import {
  CRYPTO_NETWORKS_MAP,
  isMemoRequiredNetwork,
  isStringSupportedNetwork,
} from '@/money-management/stablecoins/cryptoNetworks'
import type { IntlObject } from '@wisp/intl'
import { addressMessages as messages } from './addressMessages'

export type AddressRow = {
  label: string
  value: string
  /** Unformatted, as a bank's form takes it. Absent when the server withholds the value. */
  copyValue?: string
  isSensitive?: boolean
  note?: string
}

/**
 * Drops spaces before taking the last four characters: "12 34 56 78" becomes "•••• 5678", and a
 * value shorter than four is shown whole.
 */
export const mask = (value: string) => `•••• ${value.replaceAll(' ', '').slice(-4)}`

/** What a payer needs to send money to this address. */
export function getAddressRows(
  intl: IntlObject,
  credentials: FinancialAddressCredentials,
  merchantCountry: string | undefined,
): AddressRow[] {
  if (credentials.type === 'crypto_wallet') {
    // A missing field yields a falsy entry below, which the flatMap turns into no row. The network
    // row has no copyValue.
    const { address, network, memo } = credentials.crypto_wallet ?? {}
    const note = network && isMemoRequiredNetwork(network) ? intl.formatMessage(messages.memoNote) : undefined
    return [
      address && { label: intl.formatMessage(messages.walletAddress), value: address, copyValue: address },
      network && { label: intl.formatMessage(messages.network), value: getNetworkName(intl, network) },
      memo && { label: intl.formatMessage(messages.memo), value: memo, copyValue: memo, note },
    ].flatMap((row) => row || [])
  }

  const config = getFinancialAddressConfig(credentials.type)
  const details = config && credentials[config.credentialType]
  const last4 = details && 'last4' in details ? details.last4 : undefined
  return buildFinancialAddressItems({ credentials, merchantCountry }).flatMap((item): AddressRow | [] => {
    const label = intl.formatMessage(messages[item.label])
    const value = item.displayValue
    // In test mode the server sends no full numbers.
    const isNumber =
      item.label === FinancialAddressField.AccountNumber || item.label === FinancialAddressField.Iban
    // An absent account number or IBAN goes on to the next line, so that its row shows the last
    // four digits or a withheld text instead of vanishing.
    if (!value && !isNumber) return []
    if (!value) return { label, value: last4 ? mask(last4) : intl.formatMessage(messages.withheld) }
    // Returning here also narrows the item to the text type that getNote requires.
    if (item.valueType === 'postal_address') return { label, value, copyValue: value }
    return {
      label,
      value,
      copyValue: String(item.rawValue),
      isSensitive: item.sensitive,
      note: getNote(intl, item, value),
    }
  })
}

/**
 * A description wins over a tooltip. The bankName argument is the displayed value of the row
 * itself.
 */
function getNote(
  intl: IntlObject,
  { description, tooltip }: FinancialAddressItem & { valueType: 'text' },
  bankName: string,
) {
  if (description) return intl.formatMessage(messages.partnerBankNote, { bankName })
  if (typeof tooltip !== 'object') return undefined
  return tooltip.key === FinancialAddressTooltip.BankName
    ? intl.formatMessage(messages.bankNameNote, { bankName })
    : intl.formatMessage(messages.holderNameNote)
}

/**
 * An unsupported network is made readable from its code: "some_chain" becomes "Some Chain".
 */
const getNetworkName = (intl: IntlObject, network: string) =>
  isStringSupportedNetwork(network)
    ? intl.formatMessage(CRYPTO_NETWORKS_MAP[network].message)
    : network.replaceAll('_', ' ').replace(/\b\w/g, (letter) => letter.toUpperCase())
