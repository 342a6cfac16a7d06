export { PaymentsList as default } from '@/ui/screen/payments/list/PaymentsList'
