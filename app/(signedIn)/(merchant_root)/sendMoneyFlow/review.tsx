export { ReviewScreenWrapper as default } from '@/ui/screen/SendMoney/review/ReviewScreenWrapper'
