export { SendMoneyFlowLayout as default } from '@/ui/screen/SendMoney/SendMoneyFlowLayout'

export const unstable_settings = { initialRouteName: 'selectRecipient' }
