/*
 * Defines the translatable text of the app unlock prompt.
 */
import { message } from '@wisp/intl'

export const unlockPrompt = message({
  id: 'tillbook_app.app_unlock.prompt',
  defaultMessage: 'Unlock Tillbook',
})
