export { PaymentDetail as default } from '@/ui/screen/Payments/detail/PaymentDetail'
