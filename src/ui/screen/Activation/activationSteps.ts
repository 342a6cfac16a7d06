import type { SessionInfo } from '@/session/records/SessionInfo'
import { createStore } from '@/storage/createStore'

export const activationSteps = [
  'needsEmailVerification',
  'needs2FASetup',
  'needsOnboarding',
  'activated',
] as const

export type ActivationStep = (typeof activationSteps)[number]

export const stepAnalyticsNames: Record<ActivationStep, string> = {
  needsEmailVerification: 'verify_email',
  needs2FASetup: 'two_factor_setup',
  needsOnboarding: 'onboarding',
  activated: 'complete',
}

/**
 * The token of the user who has just added two-factor authentication. If the refresh after that fails, the session
 * still lacks it, and the user must not be asked to add it again.
 */
export const twoFactorAddedBy = createStore<string | undefined>(undefined)

/** The user's steps come first: a new member of an activated business still has to take them. */
export function getActivationStep(session: SessionInfo | null, hasAddedTwoFactor: boolean): ActivationStep {
  if (!session?.user.email_confirmed) return 'needsEmailVerification'
  if (!session.user.two_factor_enabled && !hasAddedTwoFactor) return 'needs2FASetup'
  return session.account.activated ? 'activated' : 'needsOnboarding'
}
