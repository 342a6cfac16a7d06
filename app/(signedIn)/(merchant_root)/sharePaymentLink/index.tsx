export { SharePaymentLinkIndex as default } from '@/ui/screen/CreatePaymentLink/PaymentLinkShare'
