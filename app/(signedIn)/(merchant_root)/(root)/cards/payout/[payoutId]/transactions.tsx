export { TabPayoutTransactions as default } from '@/ui/screen/Payouts/TabPayoutTransactions'
