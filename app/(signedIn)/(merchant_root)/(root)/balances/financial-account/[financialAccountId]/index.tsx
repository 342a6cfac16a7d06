export { FinancialAccountDetailsWrapper as default } from '@/ui/screen/Balances/FinancialAccountDetailsWrapper'
