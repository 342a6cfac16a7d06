import { randomUUID } from 'node:crypto'
import type { Addresses } from '../addresses'
import type { User } from '../seed/scenario'

const unusedTokens = new Map<string, User>()

/** The link of a confirmation e-mail. Its token `t` works once. */
export function createConfirmationLink(user: User, { pages }: Addresses): string {
  const token = randomUUID()
  unusedTokens.set(token, user)
  return `${pages}/confirm_email?t=${token}`
}

/** Uses the token up and returns its user. Refuses an unknown or used token, and one that `signedIn` did not receive. */
export function confirmEmail(token: string | null | undefined, signedIn?: User): User | undefined {
  const user = unusedTokens.get(token ?? '')
  if (!user || (signedIn && signedIn !== user)) return undefined
  unusedTokens.delete(token ?? '')
  user.emailConfirmed = true
  return user
}
