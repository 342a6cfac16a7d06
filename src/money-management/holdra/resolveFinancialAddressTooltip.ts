import { FinancialAddressTooltip } from './financialAddressEnums'

type ResolvedTooltip = { key: FinancialAddressTooltip; values: { bankName: string } | undefined }

type Options<Tooltip> = {
  tooltip: Tooltip | undefined
  /** As the row shows it. */
  value: string | undefined
  merchantCountry: string | undefined
}

/** What a row's note says of this address; nothing when it has nothing to say. */
export function resolveFinancialAddressTooltip<Tooltip extends string>({
  tooltip,
  value,
  merchantCountry,
}: Options<Tooltip>): ResolvedTooltip | Tooltip | undefined {
  if (tooltip === FinancialAddressTooltip.BankName) {
    return value ? { key: FinancialAddressTooltip.BankName, values: { bankName: value } } : undefined
  }
  if (tooltip === FinancialAddressTooltip.UkAccountHolderNameExplanation) {
    // Everyone in the United Kingdom knows that the whole name counts.
    return merchantCountry === 'GB'
      ? undefined
      : { key: FinancialAddressTooltip.UkAccountHolderNameExplanation, values: undefined }
  }
  return tooltip
}
