import type { AccountPayload, User } from './accountSchemas'

/** One line of the list of businesses that a user can switch to. */
export type AccountListEntry = {
  token: string
  nickname?: string | null | undefined
  icon?: string | null | undefined
  test_mode_only?: boolean | null | undefined
}

/** Who is signed in and for which business. Never changed: a new load makes a new one. */
export type SessionInfo = {
  user: User
  /** Still carries the answer's `user`; read the user from above, never from here. */
  account: AccountPayload
  /** The current business first. */
  otherAccounts: AccountListEntry[]
}
