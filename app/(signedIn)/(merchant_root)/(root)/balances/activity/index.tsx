export { BalancesActivity as default } from '@/ui/screen/Activity/BalancesActivity'
