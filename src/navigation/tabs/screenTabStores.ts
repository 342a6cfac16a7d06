import { createScreenTabStore } from './createScreenTabStore'

// Home and search report how long a page was viewed, so time in the background must not count there.
export const homeTabStore = createScreenTabStore({ trackBackground: true })
export const searchTabStore = createScreenTabStore({ trackBackground: true })
export const paymentsTabStore = createScreenTabStore()
export const balancesTabStore = createScreenTabStore()
export const customersTabStore = createScreenTabStore()
export const notificationsTabStore = createScreenTabStore()
export const mirrelTabStore = createScreenTabStore()
export const financialAccountDetailsTabStore = createScreenTabStore()
