export { CreateRecipientScreenWrapper as default } from '@/ui/screen/SendMoney/createRecipient/CreateRecipientScreenWrapper'
