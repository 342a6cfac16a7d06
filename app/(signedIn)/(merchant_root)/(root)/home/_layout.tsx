export { HomeLayout as default } from '@/shell/tabs/HomeLayout'

/**
 * Keeps the home screen beneath a detail opened by link.
 */
export const unstable_settings = { initialRouteName: 'index' }
