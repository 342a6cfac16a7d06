/*
 * Reuses the product form's currency picker within the payment link flow.
 */
import { ProductCreateChooseCurrency } from '@/ui/screen/CreateProduct/form/ProductCreateChooseCurrency'

export default function CreateProductChooseCurrency() {
  return <ProductCreateChooseCurrency />
}
