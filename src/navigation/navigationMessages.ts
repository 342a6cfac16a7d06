/*
 * Holds the translatable texts for navigation screens, each an id with an English default. The
 * failure text tells users to check their last step, because a page that fails to show does not
 * prove that the step failed.
 */
import { message } from '@wisp/intl'

export const navigationMessages = {
  whatsNewTitle: message({ id: 'tillbook_app.whatsNew.modalTitle', defaultMessage: "What's new" }),
  close: message({ id: 'tillbook_app.navigation.close', defaultMessage: 'Close' }),
  flowFailedTitle: message({
    id: 'tillbook_app.navigation.flowFailed.title',
    defaultMessage: 'Something went wrong',
  }),
  flowFailedText: message({
    id: 'tillbook_app.navigation.flowFailed.text',
    defaultMessage: "This page can't be shown. Close it and check whether your last step went through.",
  }),
}
