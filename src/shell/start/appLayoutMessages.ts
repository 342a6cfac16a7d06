/*
 * Texts for the app lock and its recovery screen; logOut repeats the id and default text used in
 * appLoadingMessages, so change both together.
 */
import { unlockPrompt } from '@/security/biometrics/unlockPrompt'
import { message } from '@wisp/intl'

export const appLayoutMessages = {
  unlockPrompt,
  unlockFailed: message({
    id: 'tillbook_app.app_unlock.failed',
    defaultMessage: 'Tillbook is locked. Unlock it to continue.',
  }),
  unlock: message({ id: 'tillbook_app.app_unlock.unlock', defaultMessage: 'Unlock' }),
  logOut: message({ id: 'tillbook_app.root.sessionLogOut', defaultMessage: 'Log out' }),
}
