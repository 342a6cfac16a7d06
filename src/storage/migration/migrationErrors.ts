import { ZodError, z } from 'zod'

export const migrationErrorCategorySchema = z.enum([
  'filesystem_no_space',
  'filesystem_access',
  'keychain_locked',
  'keystore',
  'data_validation',
  'unknown',
])

export type MigrationErrorCategory = z.infer<typeof migrationErrorCategorySchema>

// NSCocoaErrorDomain codes for a full disk, no write permission and no read permission.
const fileErrors: Partial<Record<string, MigrationErrorCategory>> = {
  '640': 'filesystem_no_space',
  '513': 'filesystem_access',
  '257': 'filesystem_access',
}

export function classifyMigrationError(error: unknown): MigrationErrorCategory {
  if (error instanceof ZodError || error instanceof SyntaxError) return 'data_validation'
  const message = error instanceof Error ? error.message : ''
  const fileError = /NSCocoaErrorDomain[^]*?Code=(\d+)/.exec(message)
  if (fileError?.[1]) return fileErrors[fileError[1]] ?? 'unknown'
  if (message.includes('Keystore key generation')) return 'keystore'
  if (message.includes('User interaction is not allowed')) return 'keychain_locked'
  return 'unknown'
}

// A full disk is likely to stay full; a locked phone or a busy keystore may have recovered by the next launch.
const maxAttempts: Record<MigrationErrorCategory, number> = {
  filesystem_no_space: 1,
  filesystem_access: 2,
  keychain_locked: 2,
  keystore: 2,
  data_validation: 3,
  unknown: 3,
}

/** Whether a later launch may retry after `attempts` failed runs. */
export const shouldRetry = (category: MigrationErrorCategory, attempts: number): boolean =>
  attempts < maxAttempts[category]

/** A log-safe description of an error. Never its message, which can quote the data that was read. */
export function getMigrationErrorKind(error: unknown): string {
  if (!(error instanceof Error)) return typeof error
  return 'code' in error && typeof error.code === 'string' ? `${error.name} (${error.code})` : error.name
}
