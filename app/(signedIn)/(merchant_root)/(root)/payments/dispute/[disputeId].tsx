export { DisputeDetail as default } from '@/ui/screen/Payments/dispute/DisputeDetail'
