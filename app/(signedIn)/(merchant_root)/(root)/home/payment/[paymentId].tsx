export { PaymentDetail as default } from '@/ui/screen/payments/detail/PaymentDetail'
