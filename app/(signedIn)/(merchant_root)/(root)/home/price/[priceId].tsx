export { PriceDetail as default } from '@/ui/screen/Prices/PriceDetail'
