import { useState } from 'react'
import type { OpenapiPostV1ProductsInput } from '@contracts/v1.generated'
import { combineLoads, withoutDenied } from '@/money-management/core/combineLoads'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { isPermissionDeniedError } from '@/transport/tokens/tokenErrors'
import { usePaymentLinkCreateStore } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import { formattedPriceAmount } from '@/ui/records/price/priceTexts'
import { useBusy } from '@/utils/useBusy'
import { useIsMounted } from '@/utils/useIsMounted'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import { productsQuery } from '../picker/useProductsQuery'
import { productCreateStore } from '../productCreateStore'
import useTaxCodesQuery from '../useTaxCodesQuery'
import useTaxProductSettingsContextQuery from '../useTaxProductSettingsContextQuery'
import useCreateProductMutation from './useCreateProductMutation'
import type { CreateProductMutation } from './useCreateProductMutation.generated'
import { taxCodesVariables, useDefaultTaxCode } from './useDefaultTaxCode'
import { useRecurringOptions } from './useRecurringOptions'

export type ProductFields = {
  name: string
  /** Minor units. */
  amount: number
  priceType: 'oneTime' | 'recurring'
  /** The id of a recurring option. */
  interval: string
  imageUrl?: string
  description: string
  /** Until it is switched, the account's default holds. */
  isTaxIncluded?: boolean
}

const emptyFields: ProductFields = {
  name: '',
  amount: 0,
  priceType: 'oneTime',
  interval: 'monthly',
  description: '',
}

type Product = NonNullable<CreateProductMutation['v1Products']>

/** What the "New product" form holds, and the request that creates the product with its price. */
export function useProductForm() {
  // The store outlives the form. This must happen before the first render reads it, and not again on the way back
  // from a screen that writes to it, so an effect would not do.
  useState(productCreateStore.reset)
  const picks = productCreateStore.useSelector((state) => state)
  const defaultCurrency = useDefaultCurrency()
  const currency = picks.currency ?? defaultCurrency

  // A retry would not count as loading otherwise.
  const queryOptions = { component: 'ProductCreate', notifyOnNetworkStatusChange: true }
  const settings = useTaxProductSettingsContextQuery(queryOptions)
  const taxCodes = useTaxCodesQuery({ ...queryOptions, variables: taxCodesVariables })
  const defaultTaxCode = useDefaultTaxCode(
    settings.data?.ajaxTaxProductSettings,
    taxCodes.data?.v1TaxCodes?.data,
  )
  const taxCode = picks.taxCode ?? defaultTaxCode
  const isTaxIncludedByDefault = settings.data?.ajaxTaxProductSettings?.defaultTaxBehavior === 'inclusive'

  const options = useRecurringOptions()
  const [fields, setFields] = useState(emptyFields)
  const change = (changed: Partial<ProductFields>) => setFields((current) => ({ ...current, ...changed }))
  const interval = options.find(({ id }) => id === fields.interval)
  const isTaxIncluded = fields.isTaxIncluded ?? isTaxIncludedByDefault
  // The server knows the default, even if this user may not read it.
  const isTaxLeftToServer = fields.isTaxIncluded === undefined && isPermissionDeniedError(settings.error)

  const areTaxesChosen = picks.taxCode !== undefined && fields.isTaxIncluded !== undefined
  const load = combineLoads(areTaxesChosen ? [] : withoutDenied([settings, taxCodes]))

  const { save, isSaving } = useSaveProduct()
  const name = fields.name.trim()
  const create = () => {
    const recurring = fields.priceType === 'recurring' ? interval?.value : undefined
    return save({
      name,
      ...(fields.description && { description: fields.description }),
      ...(fields.imageUrl && { images: [fields.imageUrl] }),
      ...(taxCode && { tax_code: taxCode.id }),
      default_price_data: {
        currency,
        unit_amount: fields.amount,
        ...(!isTaxLeftToServer && { tax_behavior: isTaxIncluded ? 'inclusive' : 'exclusive' }),
        ...(recurring && { recurring }),
      },
    })
  }

  return {
    fields,
    change,
    currency,
    taxCode,
    isTaxIncluded,
    isTaxLeftToServer,
    options,
    interval,
    create,
    isSaving,
    load,
    canCreate: name !== '' && fields.amount > 0 && !load.isLoading,
  }
}

/** Creates the product once, adds its price to the payment link that is being built, and closes the form. */
function useSaveProduct() {
  const intl = useIntl()
  const { selectPrice } = usePaymentLinkCreateStore()
  const close = useRouterSafeDismiss()
  const [create, { loading, error }] = useIdempotentMutation(useCreateProductMutation, {
    refetchQueries: [productsQuery],
  })
  useToastOnError(loading, error)
  const { isBusy: isSaving, run } = useBusy()
  const isOpen = useIsMounted()

  const select = ({ id: productId, name, prices }: Product) => {
    const price = prices?.data[0]
    if (!price) return
    selectPrice({
      productId,
      productName: name ?? '',
      priceId: price.id,
      quantity: 1,
      formattedPrice: formattedPriceAmount(intl, price),
      recurring: price.recurring !== null,
    })
  }

  const save = async (input: OpenapiPostV1ProductsInput) => {
    let created: CreateProductMutation | undefined
    await run(async () => {
      const { data, error } = await create({ variables: { input } })
      if (!error) created = data
      return !error
    })
    // After a switch of account the form is gone, and the selection belongs to the other account.
    if (!created || !isOpen.current) return
    if (created.v1Products) select(created.v1Products)
    // Only now: while it saves, the form cannot be left.
    close()
  }
  return { save, isSaving }
}
