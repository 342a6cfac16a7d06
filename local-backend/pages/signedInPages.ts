import type { Context } from 'hono'
import { readSessionCookie } from '../api/readSessionCookie'
import { findSession } from '../auth/sessions'
import type { User } from '../seed/scenario'

/** The user whose session cookie the web view sent. */
export const visitorOf = (context: Context): User | undefined =>
  findSession({ id: readSessionCookie(context.req.header('cookie')) })?.user

/** How the pages misbehave for one user, set at `/_control/pages`. */
export type PageFaults = {
  /** The two-factor page and the chat never tell the app that they are ready. */
  isSilent?: boolean
  /** How many more times the chat leaves for another page before its conversation has loaded. */
  chatLeaves?: number
  /** The form for a recipient's details asks for a step-up before it saves them. */
  recipientNeedsStepUp?: boolean
}

const faults = new WeakMap<User, PageFaults>()

export const pageFaultsOf = (user: User): PageFaults => faults.get(user) ?? {}
export const setPageFaults = (user: User, pageFaults: PageFaults) => faults.set(user, pageFaults)
