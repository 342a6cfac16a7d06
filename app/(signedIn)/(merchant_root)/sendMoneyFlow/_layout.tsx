export { SendMoneyFlowLayout as default } from '@/ui/screen/SendMoney/frame/SendMoneyFlowLayout'

/**
 * The flow starts with the recipient, since it has no index.
 */
export const unstable_settings = { initialRouteName: 'selectRecipient' }
