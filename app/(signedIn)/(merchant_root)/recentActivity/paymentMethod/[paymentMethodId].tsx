export { PaymentMethodDetail as default } from '@/ui/screen/payments/paymentMethod/PaymentMethodDetail'
