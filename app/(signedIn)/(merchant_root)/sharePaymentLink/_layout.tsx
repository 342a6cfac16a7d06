export { SharePaymentLink as default } from '@/ui/screen/CreatePaymentLink/SharePaymentLink'
