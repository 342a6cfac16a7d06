/*
 * Holds the translatable texts of the promotion sheet. The footer uses them in pairs: the
 * description with the join button before a request, the confirmation with the requested label
 * after it.
 */
import { message } from '@wisp/intl'

/**
 * The tests find the title, the button and the confirmation by their default texts, so a rewording
 * must be repeated there.
 */
export const mirrelPromoMessages = {
  title: message({
    id: 'tillbook_app.home.mirrelPromo.title',
    defaultMessage: 'Analyze and act on your data with Mirrel',
  }),
  subtitle: message({
    id: 'tillbook_app.home.mirrelPromo.subtitle',
    defaultMessage:
      'Recover failed payments, build custom reports, or investigate revenue changes—all without leaving the conversation.',
  }),
  waitlistDescription: message({
    id: 'tillbook_app.home.mirrelPromo.waitlistDescription',
    defaultMessage: 'Available now in a web browser. Coming soon to the mobile app.',
  }),
  waitlistConfirmation: message({
    id: 'tillbook_app.home.mirrelPromo.waitlistConfirmation',
    defaultMessage: "We'll send you an email when Mirrel is enabled on your account.",
  }),
  joinWaitlist: message({
    id: 'tillbook_app.home.mirrelPromo.joinWaitlist',
    defaultMessage: 'Join waitlist',
  }),
  accessRequested: message({
    id: 'tillbook_app.home.mirrelPromo.accessRequested',
    defaultMessage: 'Access requested',
  }),
}
