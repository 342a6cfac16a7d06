export { AddCurrencyFlowLayout as default } from '@/ui/screen/Balances/addCurrency/AddCurrencyFlowLayout'
