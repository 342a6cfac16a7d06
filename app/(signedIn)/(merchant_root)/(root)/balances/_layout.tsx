export { BalancesLayout as default } from '@/shell/tabs/BalancesLayout'

/**
 * Expo Router puts the index beneath a screen opened by link.
 */
export const unstable_settings = { initialRouteName: 'index' }
