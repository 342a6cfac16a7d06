export { CreateProductChooseCurrency as default } from '@/ui/screen/CreateProduct/CreateProductChooseCurrency'
