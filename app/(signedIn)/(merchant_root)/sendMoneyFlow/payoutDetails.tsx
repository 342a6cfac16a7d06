export { PayoutDetailsScreenWrapper as default } from '@/ui/screen/SendMoney/payoutDetails/PayoutDetailsScreenWrapper'
