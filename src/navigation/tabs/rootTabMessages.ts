/*
 * Gathers the labels of the root tabs and their Back button, each as a message id with its English
 * default text.
 */
import { message } from '@wisp/intl'

/**
 * A key need not match the end of its id: `cardsTab` belongs to the id that ends in `cards`.
 */
export const rootTabMessages = {
  home: message({ id: 'tillbook_app.root_tabs.home', defaultMessage: 'Home' }),
  payments: message({ id: 'tillbook_app.root_tabs.payments', defaultMessage: 'Payments' }),
  customers: message({ id: 'tillbook_app.root_tabs.customers', defaultMessage: 'Customers' }),
  cardsTab: message({ id: 'tillbook_app.root_tabs.cards', defaultMessage: 'Cards' }),
  notifications: message({ id: 'tillbook_app.root_tabs.notifications', defaultMessage: 'Notifications' }),
  search: message({ id: 'tillbook_app.root_tabs.search', defaultMessage: 'Search' }),
  mirrel: message({ id: 'tillbook_app.root_tabs.mirrel', defaultMessage: 'Mirrel' }),
  back: message({ id: 'tillbook_app.root_tabs.back', defaultMessage: 'Back' }),
}
