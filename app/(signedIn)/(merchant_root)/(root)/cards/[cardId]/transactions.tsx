export { CardTransactionsScreenWrapper as default } from '@/ui/screen/Balances/cards/activity/CardTransactionsScreen'
