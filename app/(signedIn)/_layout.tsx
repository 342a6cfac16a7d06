export { default } from '@/shell/Layout'

/**
 * Keeps the merchants' part beneath settings or reauthentication opened by link.
 */
export const unstable_settings = { initialRouteName: '(merchant_root)' }
