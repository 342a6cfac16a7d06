export { SearchLayout as default } from '@/shell/tabs/SearchLayout'

/**
 * Search results opened by link get the search index beneath them.
 */
export const unstable_settings = { initialRouteName: 'index' }
