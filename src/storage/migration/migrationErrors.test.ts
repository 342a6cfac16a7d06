/*
 * Checks the three decisions taken on a migration failure: its category, how many more runs it
 * gets and what a log may say about it. Zod and JSON errors are provoked for real; platform errors
 * are imitated by their message text, which is what the classifier searches.
 */
import { z } from 'zod'
import { classifyMigrationError, getMigrationErrorKind, shouldRetry } from './migrationErrors'

const catchError = (action: () => unknown): unknown => {
  try {
    return action()
  } catch (error) {
    return error
  }
}
/**
 * The trailing `Code=513` must be ignored: the first code after the domain counts, so 640 is a
 * full disk and not denied access.
 */
const fileError = (code: string) => new Error(`Error Domain=NSCocoaErrorDomain Code=${code} "…" Code=513`)

test.each([
  [catchError(() => z.string().parse(1)), 'data_validation'],
  [catchError(() => JSON.parse('{')), 'data_validation'],
  [fileError('640'), 'filesystem_no_space'],
  [fileError('513'), 'filesystem_access'],
  [fileError('257'), 'filesystem_access'],
  [fileError('4'), 'unknown'],
  [new Error('Keystore key generation failed'), 'keystore'],
  [new Error('User interaction is not allowed.'), 'keychain_locked'],
  [new Error('other'), 'unknown'],
  ['Keystore key generation', 'unknown'],
])('%# a failure is classified', (error, category) => {
  expect(classifyMigrationError(error)).toBe(category)
})

test.each([
  ['filesystem_no_space', 0],
  ['filesystem_access', 1],
  ['keychain_locked', 1],
  ['keystore', 1],
  ['data_validation', 2],
  ['unknown', 2],
] as const)('%s is retried %i times', (category, times) => {
  // For a limit of 3, attempts 1 and 2 pass and 3 does not, which makes two retries.
  expect([1, 2, 3].filter((attempts) => shouldRetry(category, attempts))).toHaveLength(times)
})

test('a report never quotes what was read', () => {
  const error = catchError(() => JSON.parse('sk_secret'))
  expect(getMigrationErrorKind(error)).toBe('SyntaxError')
  expect(getMigrationErrorKind(Object.assign(new Error('sk_secret'), { code: 'ERR_DECRYPT' }))).toBe(
    'Error (ERR_DECRYPT)',
  )
  expect(getMigrationErrorKind('sk_secret')).toBe('string')
})
