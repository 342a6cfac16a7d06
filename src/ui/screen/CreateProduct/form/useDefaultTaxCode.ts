import type { TaxCode } from '../productCreateStore'
import type { TaxCodesQuery } from '../useTaxCodesQuery.generated'
import type { TaxProductSettingsContextQuery } from '../useTaxProductSettingsContextQuery.generated'

/** The first is the default of an account that has chosen none. */
export const MOST_POPULAR_TAX_CODES = ['txcd_10000000', 'txcd_20030000', 'txcd_99999999'] as const

/** Every reader of the tax codes passes these, so that all share one cached list. */
export const taxCodesVariables = { input: { no_pagination: true } }

/** The tax category of a new product until another is chosen; undefined until the tax codes are there. */
export function useDefaultTaxCode(
  settings: TaxProductSettingsContextQuery['ajaxTaxProductSettings'] | undefined,
  codes: NonNullable<TaxCodesQuery['v1TaxCodes']>['data'] | undefined,
): TaxCode | undefined {
  const wanted =
    settings?.defaultTaxCode?.id ?? settings?.defaultShippingTaxCode?.id ?? MOST_POPULAR_TAX_CODES[0]
  return codes?.find(({ id }) => id === wanted) ?? codes?.[0]
}
