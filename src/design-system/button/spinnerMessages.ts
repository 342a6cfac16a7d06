/*
 * Holds the label a spinner announces when its caller gives none.
 */
import { message } from '@wisp/intl'

export const spinnerMessages = {
  loading: message({ id: 'tillbook_app.spinner.accessibilityLabel', defaultMessage: 'Loading' }),
}
