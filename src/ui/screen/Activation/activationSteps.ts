import type { SessionInfo } from '@/session/records/SessionInfo'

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

/** The user's steps come first: a new member of an activated business still has to take them. */
export function getActivationStep(session: SessionInfo | null): ActivationStep {
  if (!session?.user.email_confirmed) return 'needsEmailVerification'
  if (!session.user.two_factor_enabled) return 'needs2FASetup'
  return session.account.activated ? 'activated' : 'needsOnboarding'
}
