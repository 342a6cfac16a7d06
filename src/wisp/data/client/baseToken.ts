/** Names of permissions, each set to true: `{ Query_v2ListPayoutMethods: true }`. */
export type PermissionMap = Readonly<Record<string, true>>

/**
 * A token's permissions. A token without a list is unverified: only the backend knows what it may do. Uses plain own
 * fields, so that a spread copy is an equivalent token.
 */
export type BaseToken = {
  readonly permissions?: readonly string[]
  /** The permissions it was last narrowed to. The full list is kept, so that it can be narrowed differently later. */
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
 * Narrows the token to these permissions. Returns undefined if it lacks any, and the caller then skips the operation.
 * Screens call this on every render, so the same token and permissions always return the same object.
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
