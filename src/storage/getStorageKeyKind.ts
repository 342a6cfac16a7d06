import { keyPatterns, plainKeys } from './keyNames'

const kindsByFragment: readonly (readonly [fragments: string[], kind: string])[] = [
  [['session'], 'session'],
  [['token', 'credential'], 'credential'],
  [['password', 'secret'], 'secret'],
  [['email'], 'email'],
  [['widget'], 'widget'],
]

/** What a log may say of a storage key: keys themselves can carry account tokens and widget ids. */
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
