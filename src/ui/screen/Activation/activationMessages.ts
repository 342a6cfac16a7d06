/*
 * Holds the texts of the activation flow as descriptors, which the components format when they
 * render. `ActivationUi` finds a step's title by the step's own name and its description by that
 * name with "Description" added, so these keys must follow `activationSteps`. The other texts are
 * picked by name where they are used.
 */
import { message } from '@wisp/intl'

/**
 * The step `needs2FASetup`, for example, reads `needs2FASetup` and `needs2FASetupDescription`, so
 * renaming a step means renaming both keys. The object has no type annotation, which lets
 * TypeScript know its exact keys and reject a lookup of one that is absent. The `{email}`
 * placeholder must keep the name of the value that `ActivationUi` passes in.
 */
export const activationMessages = {
  needsEmailVerification: message({
    id: 'tillbook_app.activation.needsEmailVerification',
    defaultMessage: 'Welcome to Zorvak',
  }),
  needsEmailVerificationDescription: message({
    id: 'tillbook_app.activation.needsEmailVerificationDescription',
    defaultMessage: 'First, check {email} for a link to verify your email.',
  }),
  needs2FASetup: message({
    id: 'tillbook_app.activation.needs2FASetup',
    defaultMessage: 'Keep your account secure',
  }),
  needs2FASetupDescription: message({
    id: 'tillbook_app.activation.needs2FASetupDescription',
    defaultMessage:
      'Next, choose a two-step authentication method to help us verify your identity when you sign in.',
  }),
  needsOnboarding: message({
    id: 'tillbook_app.activation.needsOnboarding',
    defaultMessage: 'Tell us about your business',
  }),
  needsOnboardingDescription: message({
    id: 'tillbook_app.activation.needsOnboardingDescription',
    defaultMessage:
      'Next, complete your business profile so you can start accepting payments.\n🕓 This should take 5–10 minutes.',
  }),
  activated: message({ id: 'tillbook_app.activation.activated', defaultMessage: 'You´re ready to go!' }),
  activatedDescription: message({
    id: 'tillbook_app.activation.activatedDescription',
    defaultMessage: 'Your business profile is complete so you can start accepting payments.',
  }),
  continue: message({ id: 'tillbook_app.activation.continue', defaultMessage: 'Continue' }),
  goToTillbook: message({ id: 'tillbook_app.activation.goToTillbook', defaultMessage: 'Go to tillbook' }),
  openInbox: message({ id: 'tillbook_app.activation.openInbox', defaultMessage: 'Open inbox' }),
  resendEmail: message({ id: 'tillbook_app.activation.resendEmail', defaultMessage: 'Resend email' }),
  openInboxError: message({
    id: 'tillbook_app.activation.openInboxError',
    defaultMessage: 'Failed to open your inbox. Please open your mail client manually.',
  }),
  onboardingModalTitle: message({
    id: 'tillbook_app.activation.onboardingModalTitle',
    defaultMessage: 'Onboarding',
  }),
  onboardingLoadError: message({
    id: 'tillbook_app.activation.onboardingLoadError',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
}
