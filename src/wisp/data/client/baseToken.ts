/** Names of permissions, each set to true: `{ Query_v2ListPayoutMethods: true }`. */
export type PermissionMap = Readonly<Record<string, true>>

/**
 * What a token may do. One without a permission list is unverified: only the backend knows its rights.
 * Plain own fields, so that a copy of a token is an equivalent token.
 */
export type BaseToken = {
  readonly permissions?: readonly string[]
  /** What it was last narrowed to. The full list stays, since it may be narrowed again to something else. */
  readonly narrowedTo?: PermissionMap
}

type MaybeToken<Token> = Token | null | undefined | false

export function getVerifiedToken(permissions: readonly string[]): BaseToken {
  return { permissions }
}

export function getUnverifiedToken(): BaseToken {
  return {}
}

export function isTokenUnionMember(token: MaybeToken<BaseToken>, permissions: PermissionMap): boolean {
  if (!token || !token.permissions) return false
  const held = token.permissions
  return Object.keys(permissions).every((name) => held.includes(name))
}

const narrowed = new WeakMap<BaseToken, Map<string, BaseToken>>()

/**
 * The token for these operations, or nothing when it lacks one of them: then the operation is skipped.
 * Screens narrow on every render, so the same token and permissions give the same narrowed token.
 */
export function checkPermissions<Token extends BaseToken>(
  token: MaybeToken<Token>,
  permissions: PermissionMap,
): Token | undefined {
  if (!token || !isTokenUnionMember(token, permissions)) return undefined
  const key = Object.keys(permissions).sort().join()
  const known = narrowed.get(token) ?? new Map<string, BaseToken>()
  const result = (known.get(key) as Token | undefined) ?? { ...token, narrowedTo: permissions }
  narrowed.set(token, known.set(key, result))
  return result
}
