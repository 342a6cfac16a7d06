/*
 * Defines the accessibility label shared by the bars' "more" controls.
 */
import { message } from '@wisp/intl'

export const actionMessages = {
  moreActionsAccessibilityLabel: message({
    id: 'tillbook_app.detail.actions.moreAccessibilityLabel',
    defaultMessage: 'More actions',
  }),
}
