export { PaymentSuccessfulScreen as default } from '@/ui/screen/CreatePayment/PaymentSuccessfulScreen'
