export { RecentActivityPayoutTransactions as default } from '@/ui/screen/Payouts/RecentActivityPayoutTransactions'
