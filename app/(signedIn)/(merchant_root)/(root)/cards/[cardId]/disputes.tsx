export { CardDisputesScreen as default } from '@/ui/screen/Balances/cards/activity/CardDisputesScreen'
