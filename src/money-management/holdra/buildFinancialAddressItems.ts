/*
 * Turns the credentials of one financial address into rows for display. The configuration found
 * for the credential type names both the object to read inside the credentials and the ordered
 * fields to take from it. Each field that survives the filter becomes a text row or a postal
 * address row, with the raw value kept beside the formatted one. The tooltip depends on the
 * formatted value, so formatting has to come first.
 */
import { formatIban } from '@/intl/displayFormatters'
import type {
  FinancialAddressCredentials,
  PostalAddress,
} from '../financialAddress/NormalizedFinancialAddress'
import type { DisplayRow } from './bankAccountConfigs'
import { getFinancialAddressConfig } from './financialAddressConfig'
import { type FinancialAddressField, FinancialAddressFormat } from './financialAddressEnums'
import { formatGbSortCode, formatResidentialAddressAsString } from './formatFinancialAddress'
import { resolveFinancialAddressTooltip } from './resolveFinancialAddressTooltip'

type TextItem = Pick<DisplayRow, 'description' | 'disableTruncation' | 'sensitive'> & {
  label: FinancialAddressField
  valueType: 'text'
  displayValue: string | undefined
  rawValue: unknown
  tooltip: ReturnType<typeof resolveFinancialAddressTooltip>
}

type PostalAddressItem = {
  label: FinancialAddressField
  valueType: 'postal_address'
  displayValue: string | undefined
  rawValue: unknown
}

export type FinancialAddressItem = TextItem | PostalAddressItem

type Options = { credentials: FinancialAddressCredentials; merchantCountry: string | undefined }

/** The rows that tell a payer where to send money, in their order. */
export function buildFinancialAddressItems({
  credentials,
  merchantCountry,
}: Options): FinancialAddressItem[] {
  const config = getFinancialAddressConfig(credentials.type)
  const details: Record<string, unknown> | null | undefined = config && credentials[config.credentialType]
  // A type without a configuration and credentials without the details object both give no rows,
  // not an error.
  if (!config || !details) return []
  // Rows with `hideIfEmpty` go when the value is missing, '' or not a string; other rows stay,
  // with an undefined `displayValue` if there is nothing to format.
  return config.presentation.fields
    .filter(({ key, hideIfEmpty }) => !hideIfEmpty || isText(details[key]))
    .map((row) => toItem(row, details[row.key], merchantCountry))
}

export const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''

function toItem(
  row: DisplayRow,
  rawValue: unknown,
  merchantCountry: string | undefined,
): FinancialAddressItem {
  const { key: label, format, description, disableTruncation, sensitive } = row
  if (format === FinancialAddressFormat.PostalAddress) {
    // `typeof null` is also 'object', so null needs its own test.
    const isAddress = typeof rawValue === 'object' && rawValue !== null
    const displayValue = isAddress ? formatResidentialAddressAsString(rawValue as PostalAddress) : undefined
    return { label, displayValue, valueType: 'postal_address', rawValue }
  }
  // A number or another non-string is not formatted: `rawValue` keeps it and `displayValue` is
  // undefined.
  const displayValue = isText(rawValue) ? formatText(rawValue, format) : undefined
  return {
    label,
    displayValue,
    valueType: 'text',
    rawValue,
    description,
    disableTruncation,
    sensitive,
    tooltip: resolveFinancialAddressTooltip({ tooltip: row.tooltip, value: displayValue, merchantCountry }),
  }
}

function formatText(text: string, format: FinancialAddressFormat | undefined): string {
  if (format === FinancialAddressFormat.Iban) return formatIban(text.trim())
  return format === FinancialAddressFormat.SortCode ? formatGbSortCode(text) : text
}
