export { CreatePaymentLayout as default } from '@/ui/screen/CreatePayment/CreatePaymentLayout'
