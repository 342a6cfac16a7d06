/*
 * Holds the step-up screen's texts for translation; the keys double as the argument of the visit's
 * showError, so renaming one affects its callers.
 */
import { message } from '@wisp/intl'

export const acfMessages = {
  authMethodUnsupported: message({
    id: 'tillbook_app.reauthentication.acf.auth_method_unsupported',
    defaultMessage: 'Authentication method not supported',
  }),
  emailLinkDeliveryFailed: message({
    id: 'tillbook_app.reauthentication.acf.email_link_delivery_failed',
    defaultMessage: 'Unable to open the email link. Please request a new one.',
  }),
  pageTitle: message({
    id: 'tillbook_app.reauthentication.acf.page_title',
    defaultMessage: 'Confirm that it is you',
  }),
}
