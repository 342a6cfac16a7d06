export { SelectRecipientScreenWrapper as default } from '@/ui/screen/SendMoney/SelectRecipientScreenWrapper'
