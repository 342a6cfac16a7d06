/*
 * Holds the wording of the feedback sheet and its entry point as message descriptors, each an id
 * with an English default. Nothing is formatted here: code passes a descriptor to `formatMessage`,
 * as `useSendFeedback` does with `success` for its toast.
 */
import { message } from '@wisp/intl'

/**
 * Key and id can differ: `link` has an id that ends in `feedback.button`.
 */
export const messages = {
  prompt: message({ id: 'tillbook_app.feedback.prompt', defaultMessage: 'Have a suggestion?' }),
  link: message({ id: 'tillbook_app.feedback.button', defaultMessage: 'Share feedback' }),
  title: message({ id: 'tillbook_app.feedback.title', defaultMessage: 'How are we doing?' }),
  description: message({
    id: 'tillbook_app.feedback.description',
    defaultMessage: 'We read every response.',
  }),
  subtitle: message({
    id: 'tillbook_app.feedback.subtitle',
    defaultMessage: "We read every response. What's on your mind?",
  }),
  placeholder: message({
    id: 'tillbook_app.feedback.placeholder',
    defaultMessage: 'Tell us what happened...',
  }),
  submit: message({ id: 'tillbook_app.feedback.submit', defaultMessage: 'Send feedback' }),
  success: message({ id: 'tillbook_app.feedback.success', defaultMessage: 'Thanks for your feedback!' }),
  error: message({
    id: 'tillbook_app.feedback.error',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
}
