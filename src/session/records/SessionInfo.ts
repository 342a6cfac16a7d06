import type { AccountPayload, User } from './accountSchemas'

/** An entry in the list of accounts that a user can switch to. */
export type AccountListEntry = {
  token: string
  nickname?: string | null | undefined
  icon?: string | null | undefined
  test_mode_only?: boolean | null | undefined
}

/** The signed-in user and their current account. Immutable: each load creates a new object. */
export type SessionInfo = {
  user: User
  /** Still contains the response's `user`; use the `user` field above instead. */
  account: AccountPayload
  /** The current business first. */
  otherAccounts: AccountListEntry[]
}
