export { PaymentMethodDetail as default } from '@/ui/screen/Payments/paymentMethod/PaymentMethodDetail'
