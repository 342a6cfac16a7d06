import { FinancialAddressTooltip } from './financialAddressEnums'

type ResolvedTooltip = { key: FinancialAddressTooltip; values: { bankName: string } | undefined }

type Options<Tooltip> = {
  tooltip: Tooltip | undefined
  /** The row's display value. */
  value: string | undefined
  merchantCountry: string | undefined
}

/** Resolves a row's tooltip for this address; returns undefined when no tooltip applies. */
export function resolveFinancialAddressTooltip<Tooltip extends string>({
  tooltip,
  value,
  merchantCountry,
}: Options<Tooltip>): ResolvedTooltip | Tooltip | undefined {
  if (tooltip === FinancialAddressTooltip.BankName) {
    return value ? { key: FinancialAddressTooltip.BankName, values: { bankName: value } } : undefined
  }
  if (tooltip === FinancialAddressTooltip.UkAccountHolderNameExplanation) {
    // UK merchants already know that the full name is required.
    return merchantCountry === 'GB'
      ? undefined
      : { key: FinancialAddressTooltip.UkAccountHolderNameExplanation, values: undefined }
  }
  return tooltip
}
