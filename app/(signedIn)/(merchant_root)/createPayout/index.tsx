export { CreatePayoutIndex as default } from '@/ui/screen/Payouts/CreatePayoutIndex'
