export { CardDetailsScreenWrapper as default } from '@/ui/screen/Balances/cards/details/CardDetailsScreenWrapper'
