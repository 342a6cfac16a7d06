export { RootTabs as default } from '@/shell/tabs/RootTabs'

/**
 * Makes home the initial route, even when a link opens elsewhere.
 */
export const unstable_settings = { initialRouteName: 'home' }
