export { CreatePaymentLink as default } from '@/ui/screen/CreatePaymentLink/CreatePaymentLink'
