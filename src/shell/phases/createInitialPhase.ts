import { getPersistedIntent } from '@/navigation/deepLinks/deepLinkIntentStore'
import type { AppPhase } from './AppPhase'

export function createInitialPhase(): AppPhase {
  return { kind: 'awaiting_biometric', pendingIntent: getPersistedIntent(), bufferedCredentials: null }
}
