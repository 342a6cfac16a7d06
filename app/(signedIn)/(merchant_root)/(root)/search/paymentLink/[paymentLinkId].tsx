export { PaymentLinkDetail as default } from '@/ui/screen/PaymentLinks/detail/PaymentLinkDetail'
