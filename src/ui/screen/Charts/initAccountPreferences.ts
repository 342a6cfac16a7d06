import type { SessionInfo } from '@/session/records/SessionInfo'

// Placeholder: accounts have no chart preferences yet.
export async function initAccountPreferences(_account?: SessionInfo['account'] | null): Promise<void> {}
