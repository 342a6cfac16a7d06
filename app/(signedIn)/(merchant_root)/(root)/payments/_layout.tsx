export { PaymentsLayout as default } from '@/shell/tabs/PaymentsLayout'

/**
 * A payment or dispute opened by link gets the index beneath it.
 */
export const unstable_settings = { initialRouteName: 'index' }
