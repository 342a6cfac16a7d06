/**
 * From the permission of a REST operation ("Query_" or "Mutation_" and its root field) to the rights of a user of
 * which any one grants it. An empty list grants it to everyone.
 */
export type V1PermissionTable = Readonly<Record<string, readonly UserRight[]>>

/** What the backend says of a user in a business. */
type UserRight =
  | 'cardora_card_write'
  // Everyone who sees the business's figures has it; someone who only holds a card has not.
  | 'chart_read'
  | 'generic_account_admin'
  | 'payout_write'
