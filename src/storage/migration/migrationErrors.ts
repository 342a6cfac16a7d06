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

// The platform's own numbers for a full disk, a refused write and a refused read.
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

// A full disk stays full; a locked phone or a busy key store may be over at the next start.
const maxAttempts: Record<MigrationErrorCategory, number> = {
  filesystem_no_space: 1,
  filesystem_access: 2,
  keychain_locked: 2,
  keystore: 2,
  data_validation: 3,
  unknown: 3,
}

/** Whether a later start may try again, after so many failed runs. */
export const shouldRetry = (category: MigrationErrorCategory, attempts: number): boolean =>
  attempts < maxAttempts[category]

/** What logs and events may say of a failure. Never its message, which can quote what was read. */
export function getMigrationErrorKind(error: unknown): string {
  if (!(error instanceof Error)) return typeof error
  return 'code' in error && typeof error.code === 'string' ? `${error.name} (${error.code})` : error.name
}
