export { AddCurrencyFailureScreen as default } from '@/ui/screen/Balances/addCurrency/AddCurrencyFailureScreen'
