export { CreateProductChooseTaxCategory as default } from '@/ui/screen/CreateProduct/CreateProductChooseTaxCategory'
