export { PayoutDetailScreen as default } from '@/ui/screen/Payouts/PayoutDetailScreen'
