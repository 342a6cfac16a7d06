export { ReviewScreenWrapper as default } from '@/ui/screen/SendMoney/ReviewScreenWrapper'
