export { ResultScreenWrapper as default } from '@/ui/screen/SendMoney/outcome/ResultScreenWrapper'
