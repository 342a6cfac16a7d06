/*
 * Texts for a session that loads slowly or fails to load, with labels for retrying and logging
 * out. These are only descriptors: the text to show comes from passing one to intl.formatMessage.
 */
import { message } from '@wisp/intl'

export const appLoadingMessages = {
  loadFailed: message({
    id: 'tillbook_app.root.sessionLoadFailed',
    defaultMessage: 'Your account information failed to load.',
  }),
  offline: message({
    id: 'tillbook_app.root.sessionLoadFailedOffline',
    defaultMessage: 'You are offline. Check your connection and try again.',
  }),
  slow: message({
    id: 'tillbook_app.root.sessionLoadSlow',
    defaultMessage: 'This is taking longer than usual.',
  }),
  retry: message({ id: 'tillbook_app.root.sessionRetry', defaultMessage: 'Retry' }),
  logOut: message({ id: 'tillbook_app.root.sessionLogOut', defaultMessage: 'Log out' }),
}
