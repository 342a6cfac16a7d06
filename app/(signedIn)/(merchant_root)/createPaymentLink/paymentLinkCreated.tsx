export { PaymentLinkCreatedIndex as default } from '@/ui/screen/CreatePaymentLink/PaymentLinkCreated'
