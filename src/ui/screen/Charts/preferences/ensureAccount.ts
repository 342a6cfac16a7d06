/*
 * Narrows an account that may be missing. Without one it logs an error and returns false, and does
 * not throw.
 */
import { AppLogger } from '@/observability/AppLogger'
import type { Account } from './accountPreferencesStore'

export function ensureAccount(account: Account | null | undefined): account is Account {
  if (account) return true
  AppLogger.error('AccountPreferences not initialized')
  return false
}
