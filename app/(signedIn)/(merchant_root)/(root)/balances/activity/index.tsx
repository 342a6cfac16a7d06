export { ActivityWrapper as default } from '@/ui/screen/Activity/BalancesActivity'
