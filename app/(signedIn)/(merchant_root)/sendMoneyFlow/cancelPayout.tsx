export { CancelPayoutScreenWrapper as default } from '@/ui/screen/SendMoney/outcome/CancelPayoutScreenWrapper'
