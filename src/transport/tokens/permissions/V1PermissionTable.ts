/**
 * Maps a REST operation's permission ("Query_" or "Mutation_" plus its root field) to the user rights that grant it.
 * Any one of them is enough. An empty list grants it to everyone.
 */
export type V1PermissionTable = Readonly<Record<string, readonly UserRight[]>>

/** A right that the backend gives a user in an account. */
type UserRight =
  | 'cardora_card_write'
  // Held by everyone who can see the account's figures, but not by users who are only cardholders.
  | 'chart_read'
  | 'generic_account_admin'
  | 'payout_write'
