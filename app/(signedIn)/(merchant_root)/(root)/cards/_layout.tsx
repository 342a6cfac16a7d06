export { CardsLayout as default } from '@/shell/tabs/CardsLayout'

/**
 * With the index beneath it, a linked card can go back.
 */
export const unstable_settings = { initialRouteName: 'index' }
