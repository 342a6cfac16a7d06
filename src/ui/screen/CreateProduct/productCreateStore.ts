import { onSessionChange } from '@/session/provider/sessionResets'
import { createStore } from '@/storage/createStore'
import type { TaxCodesQuery } from './useTaxCodesQuery.generated'

export type TaxCode = NonNullable<TaxCodesQuery['v1TaxCodes']>['data'][number]

/** What the product form's own screens have chosen. The form has defaults for the rest. */
export type ProductCreateState = { currency?: string; taxCode?: TaxCode }

export const productCreateStore = createStore<ProductCreateState>({})

onSessionChange(productCreateStore.reset)
