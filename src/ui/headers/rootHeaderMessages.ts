/*
 * Holds the translatable texts of the root header, each with its English default.
 */
import { message } from '@wisp/intl'

export const rootHeaderMessages = {
  create: message({ id: 'tillbook_app.root_header.create', defaultMessage: 'Create' }),
  recentActivity: message({
    id: 'tillbook_app.root_header.recentActivity',
    defaultMessage: 'Recent activity',
  }),
}
