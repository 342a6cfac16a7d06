import { ProductCreate } from '@/ui/screen/CreateProduct/ProductCreate'

export default function CreateProduct() {
  return <ProductCreate />
}
