export { AddCurrencySummaryScreen as default } from '@/ui/screen/Balances/addCurrency/AddCurrencySummaryScreen'
