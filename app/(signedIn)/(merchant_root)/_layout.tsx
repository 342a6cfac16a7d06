export { MerchantRootLayout as default } from '@/shell/MerchantRootLayout'

/**
 * Keeps the tabs beneath a flow that a link opens directly.
 */
export const unstable_settings = { initialRouteName: '(root)' }
