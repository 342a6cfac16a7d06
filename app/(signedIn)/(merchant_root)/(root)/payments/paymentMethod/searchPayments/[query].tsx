export { SearchPaymentsList as default } from '@/ui/screen/Payments/paymentMethod/SearchPaymentsList'
