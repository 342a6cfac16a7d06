export { BalancesIndex as default } from '@/ui/screen/Balances/BalancesIndex'
