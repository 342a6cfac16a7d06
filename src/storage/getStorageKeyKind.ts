import { keyPatterns, plainKeys } from './keyNames'

const kindsByFragment: readonly (readonly [fragments: string[], kind: string])[] = [
  [['session'], 'session'],
  [['token', 'credential'], 'credential'],
  [['password', 'secret'], 'secret'],
  [['email'], 'email'],
  [['widget'], 'widget'],
]

/** A log-safe label for a storage key. Keys themselves can contain account tokens and widget ids. */
export function getStorageKeyKind(key: string): string {
  if (plainKeys.includes(key)) return key
  const pattern = keyPatterns.find(({ matches }) => matches.test(key))
  if (pattern) return pattern.kind
  const lowerCased = key.toLowerCase()
  const byFragment = kindsByFragment.find(([fragments]) =>
    fragments.some((fragment) => lowerCased.includes(fragment)),
  )
  return byFragment?.[1] ?? 'storage'
}
