export { PaymentUnsuccessfulScreen as default } from '@/ui/screen/CreatePayment/PaymentUnsuccessfulScreen'
