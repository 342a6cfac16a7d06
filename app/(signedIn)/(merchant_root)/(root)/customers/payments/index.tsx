export { PaymentsList as default } from '@/ui/screen/Payments/list/PaymentsList'
