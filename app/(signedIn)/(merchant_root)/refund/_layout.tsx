export { RefundLayout as default } from '@/ui/screen/payments/refund/RefundLayout'
