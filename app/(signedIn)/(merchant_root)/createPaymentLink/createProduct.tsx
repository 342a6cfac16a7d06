/*
 * Reuses the product form, so a payment link can get a new product.
 */
import { ProductCreate } from '@/ui/screen/CreateProduct/form/ProductCreate'

export default function CreateProduct() {
  return <ProductCreate />
}
