/*
 * Compares the current route group with the app's phase and returns where to go, or null to stay.
 * `signed_out` leads to `(signedOut)`, while `signed_in` and `transitioning` lead into
 * `(signedIn)`; other phases cause no redirect.
 */
import { homePath } from '@/navigation/homeHref'
import type { StaticPath } from '@/navigation/href'
import type { AppPhase, AppPhaseKind } from '@/session/phase/AppPhase'
import { isCardholderOnlyUser } from '@/session/records/isCardholderOnlyUser'

/** The route to redirect to when the current route group does not match the phase; otherwise null. */
export function resolveAuthRouteReplacement(
  phase: AppPhase | AppPhaseKind,
  currentGroup: string | undefined,
): StaticPath | null {
  const record = typeof phase === 'string' ? null : phase
  // A bare kind carries neither a session nor a route to open after sign-in, so with a session
  // kind it leads to the home path chosen for an undefined user.
  const kind = typeof phase === 'string' ? phase : phase.kind
  if (!currentGroup) return null
  if (kind === 'signed_out') return currentGroup === '(signedOut)' ? null : '/(signedOut)'
  if ((kind !== 'signed_in' && kind !== 'transitioning') || currentGroup === '(signedIn)') return null

  if (record?.kind === 'signed_in' && record.postSignInRoute === 'activation') {
    return '/(signedIn)/(merchant_root)/activation'
  }
  const session = record && 'session' in record ? record.session : null
  return homePath(isCardholderOnlyUser(session?.user))
}
