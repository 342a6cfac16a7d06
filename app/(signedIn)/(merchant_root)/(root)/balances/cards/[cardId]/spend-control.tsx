export { SpendControlScreen as default } from '@/ui/screen/Balances/cards/SpendControlScreen'
