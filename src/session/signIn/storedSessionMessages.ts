/*
 * Declares the texts of the stored session prompt. StoredSessionPromptContent picks one message by
 * gate mode and error kind, and takes its button labels from here too.
 */
import { message } from '@wisp/intl'

/**
 * Only the title has a placeholder, so it must be formatted with an email value. The transient
 * error is shown with the retry button, the terminal one without it.
 */
export const storedSessionMessages = {
  title: message({
    id: 'tillbook_app.stored_session_prompt.title',
    defaultMessage: 'Continue as {email}',
  }),
  checking: message({
    id: 'tillbook_app.stored_session_prompt.checking',
    defaultMessage: 'Checking your session…',
  }),
  transientError: message({
    id: 'tillbook_app.stored_session_prompt.transient_error',
    defaultMessage: 'We couldn’t confirm this session.',
  }),
  terminalError: message({
    id: 'tillbook_app.stored_session_prompt.terminal_error',
    defaultMessage: 'This saved session can’t be used anymore.',
  }),
  continue: message({ id: 'tillbook_app.stored_session_prompt.continue', defaultMessage: 'Continue' }),
  retry: message({ id: 'tillbook_app.stored_session_prompt.retry', defaultMessage: 'Retry' }),
  useAnotherAccount: message({
    id: 'tillbook_app.stored_session_prompt.use_another_account',
    defaultMessage: 'Use another account',
  }),
}
