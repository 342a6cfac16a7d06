import { randomUUID } from 'node:crypto'
import type { Business } from '../seed/business'
import { type Membership, type Persona, createScenario, type User } from '../seed/scenario'

/** `merchant`: the business that the user switched to; used for requests that name none. */
export type Session = { key: string; id: string; user: User; merchant?: string }

const users = new Map<string, User>()
const sessions = new Map<string, Session>()
let scenarios = 0

/** Registers a fresh scenario's users. Only the first scenario's e-mail addresses have no number. */
export function addScenario(): Record<Persona, User> {
  const scenario = createScenario(scenarios === 0 ? '' : String(scenarios))
  scenarios++
  for (const user of Object.values(scenario)) users.set(user.email, user)
  return scenario
}

export function findUser(email: string): User | undefined {
  return users.get(email.trim().toLowerCase())
}

export function addUser(user: User): void {
  users.set(user.email, user)
}

export function createSession(user: User): Session {
  const session: Session = { key: `sk_session_${randomUUID()}`, id: `sess_${randomUUID()}`, user }
  sessions.set(session.key, session)
  return session
}

export function deleteSession(session: Session): void {
  sessions.delete(session.key)
}

export function findSession(match: { key?: string; id?: string }): Session | undefined {
  if (match.key) return sessions.get(match.key)
  return match.id ? [...sessions.values()].find((session) => session.id === match.id) : undefined
}

/** The user's membership of a business or sandbox, by account or workspace id. Undefined if they are no member. */
export function findMembership(user: User, id: string | undefined): Membership | undefined {
  if (!id) return user.memberships[0]
  const isMatch = (business: Business) =>
    [business.id, business.workspaceId, business.testWorkspaceId].includes(id)
  for (const { business, roles } of user.memberships) {
    const found = [business, ...business.sandboxes].find(isMatch)
    if (found) return { business: found, roles }
  }
  return undefined
}
