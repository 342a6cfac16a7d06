export { SpendControlScreen as default } from '@/ui/screen/Balances/cards/spendControls/SpendControlScreen'
