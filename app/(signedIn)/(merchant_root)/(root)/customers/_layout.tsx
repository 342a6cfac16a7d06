export { CustomersLayout as default } from '@/shell/tabs/CustomersLayout'

/**
 * A customer opened by link gets the customers' index beneath it.
 */
export const unstable_settings = { initialRouteName: 'index' }
