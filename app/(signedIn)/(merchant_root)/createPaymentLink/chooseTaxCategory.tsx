/*
 * Reuses the product form's tax category picker within the payment link flow.
 */
import { ProductCreateChooseTaxCategory } from '@/ui/screen/CreateProduct/form/ProductCreateChooseTaxCategory'

export default function CreateProductChooseTaxCategory() {
  return <ProductCreateChooseTaxCategory />
}
