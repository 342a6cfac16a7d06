export { SelectRecipientScreenWrapper as default } from '@/ui/screen/SendMoney/recipient/SelectRecipientScreenWrapper'
