import { getPersistedIntent } from '@/navigation/deepLinks/deepLinkIntentStore'
import type { AppPhase } from '@/session/phase/AppPhase'

export function createInitialPhase(): AppPhase {
  return { kind: 'awaiting_biometric', pendingIntent: getPersistedIntent(), bufferedCredentials: null }
}
