/*
 * Holds the translatable label of the sections' retry button.
 */
import { message } from '@wisp/intl'

export const sectionMessages = {
  tryAgain: message({ id: 'tillbook_app.balances.tryAgain', defaultMessage: 'Try again' }),
}
