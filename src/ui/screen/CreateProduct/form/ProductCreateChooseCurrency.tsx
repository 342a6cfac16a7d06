/*
 * Writes the picked currency to the store that the product form also reads, then dismisses the
 * screen, so no callback or route parameter is needed.
 */
import { router } from '@/navigation/router'
import { ChooseCurrency } from '@/ui/money/ChooseCurrency'
import { productCreateStore } from '../productCreateStore'

export function ProductCreateChooseCurrency() {
  const currency = productCreateStore.useSelector((picks) => picks.currency)
  return (
    <ChooseCurrency
      selectedCurrency={currency}
      onSelect={(code) => {
        productCreateStore.setValue((picks) => {
          picks.currency = code
        })
        router.dismiss()
      }}
    />
  )
}
