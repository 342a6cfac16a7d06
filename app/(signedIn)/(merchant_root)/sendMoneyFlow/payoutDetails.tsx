export { PayoutDetailsScreenWrapper as default } from '@/ui/screen/SendMoney/PayoutDetailsScreenWrapper'
