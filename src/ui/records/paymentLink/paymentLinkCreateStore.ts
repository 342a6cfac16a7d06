import { useMemo } from 'react'
import { onSessionChange } from '@/session/provider/sessionResets'
import { createStore } from '@/storage/createStore'
import { playLightImpact } from '@/ui/kit/playLightImpact'

/** The bounds within which customers choose their own quantity. */
export type QuantityRange = { min: number; max: number }

export type SelectedPrice = {
  quantity: number
  /** Null for a fixed quantity. */
  customQuantity: QuantityRange | null
  /** The amount's text when the price was picked. */
  formattedPrice: string | null
  recurring: boolean
}

export type SelectedProduct = { name: string; prices: Record<string, SelectedPrice> }

/** By product id and price id, in the order of first picks, which is the order of the link's lines. */
export type PaymentLinkCreateState = { products: Record<string, SelectedProduct> }

type PriceKey = { productId: string; priceId: string }
type Pick = PriceKey & { productName: string } & Omit<SelectedPrice, 'customQuantity'>

const store = createStore<PaymentLinkCreateState>({ products: {} })

export const resetPaymentLinkCreateStore = (): void => store.reset()

onSessionChange(resetPaymentLinkCreateStore)

function selectPrice({ productId, productName, priceId, ...price }: Pick): void {
  playLightImpact()
  store.setValue(({ products }) => {
    const product = (products[productId] ??= { name: productName, prices: {} })
    const customQuantity = product.prices[priceId]?.customQuantity ?? null
    product.prices[priceId] = { ...price, customQuantity }
  })
}

function deselectPrice({ productId, priceId }: PriceKey): void {
  playLightImpact()
  store.setValue(({ products }) => {
    const prices = products[productId]?.prices
    if (!prices) return
    delete prices[priceId]
    if (Object.keys(prices).length === 0) delete products[productId]
  })
}

function deselectProduct({ productId }: { productId: string }): void {
  playLightImpact()
  store.setValue(({ products }) => {
    delete products[productId]
  })
}

function setCustomQuantity({
  productId,
  priceId,
  customQuantity,
}: PriceKey & { customQuantity: QuantityRange | null }): void {
  store.setValue(({ products }) => {
    const price = products[productId]?.prices[priceId]
    if (price) price.customQuantity = customQuantity
  })
}

/** What has been picked for a new payment link, and the operations on it. */
export function usePaymentLinkCreateStore() {
  const selection = store.useSelector((state) => state)
  return useMemo(
    () => ({
      selection,
      selectPrice,
      deselectPrice,
      deselectProduct,
      setCustomQuantity,
      /** The quantity of the product's first price; 0 when it is not picked. */
      quantityForProduct: (productId: string) =>
        Object.values(selection.products[productId]?.prices ?? {})[0]?.quantity ?? 0,
      quantityForPrice: (productId: string, priceId: string) =>
        selection.products[productId]?.prices[priceId]?.quantity ?? 0,
    }),
    [selection],
  )
}
