import type { Addresses } from '../addresses'
import { findMembership, findSession, type Session } from '../auth/sessions'
import type { Ledger } from '../ledger/ledger'
import type { Business } from '../seed/business'
import type { User } from '../seed/scenario'
import { phoneHeaders } from './browserHeaders'
import { ApiError } from './errors'
import { readSessionCookie } from './readSessionCookie'

/** Who sent a request, and for which business and mode. */
export type Caller = {
  user: User
  session: Session
  business: Business
  /** The user's roles in this business. */
  roles: string[]
  testMode: boolean
  /** Set when the request runs inside the account of one of the business's recipients. */
  recipientId?: string
  /** The business's data in this mode. */
  ledger: Ledger
  /** With the browser's substitute headers translated back. */
  headers: Headers
  /** For responses that link to the backend's web pages. */
  addresses: Addresses
}

const lent = new Map<string, Caller>()

/**
 * Makes a secret with which a card reader or the payment sheet, which have no session, call as this caller: in the same
 * business and mode, even after the user has switched to another.
 */
export function lendCaller(caller: Caller, secret: string): string {
  lent.set(secret, caller)
  return secret
}

export function callerOf(raw: Headers, addresses: Addresses, account?: string): Caller {
  const headers = phoneHeaders(raw)
  const key = headers.get('authorization')?.replace(/^Bearer /, '')
  const lender = key && lent.get(key)
  if (lender) return { ...lender, headers }
  const id = readSessionCookie(headers.get('cookie'))
  const session = findSession({ key, id })
  if (!session) {
    throw new ApiError(401, {
      message: 'You are not signed in.',
      code: 'unauthorized',
      error_type: 'unauthorized',
    })
  }
  const { user } = session
  const named = account ?? headers.get('zorvak-account')
  // Whoever was removed from the business of their session is refused only where a request names it.
  const membership = named
    ? findMembership(user, named)
    : (findMembership(user, session.merchant) ?? user.memberships[0])
  if (!membership) {
    throw new ApiError(403, { message: 'You do not work in this business.', code: 'account_invalid' })
  }
  const { business, roles } = membership
  const testMode = headers.get('zorvak-livemode') === 'false' || business.testModeOnly
  const ledger = business.ledger(testMode)
  return { user, session, business, roles, testMode, headers, addresses, ledger }
}
