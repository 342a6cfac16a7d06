export { RefundLayout as default } from '@/ui/screen/Payments/refund/RefundLayout'
