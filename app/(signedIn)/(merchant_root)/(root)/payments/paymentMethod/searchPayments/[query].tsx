export { SearchPaymentsList as default } from '@/ui/screen/payments/paymentMethod/SearchPaymentsList'
