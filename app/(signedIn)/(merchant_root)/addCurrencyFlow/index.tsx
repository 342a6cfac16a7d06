export { AddCurrencyListScreen as default } from '@/ui/screen/Balances/addCurrency/AddCurrencyListScreen'
