export { DisputeDetail as default } from '@/ui/screen/payments/dispute/DisputeDetail'
