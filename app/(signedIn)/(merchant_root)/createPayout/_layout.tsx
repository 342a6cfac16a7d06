export { CreatePayoutLayout as default } from '@/ui/screen/Payouts/CreatePayoutLayout'
