export { PaymentCreateChooseCurrency as default } from '@/ui/screen/CreatePayment/PaymentCreateChooseCurrency'
