/*
 * Holds the businesses and the open sessions in memory, for as long as the process runs. A session
 * refers to its business by id and lasts until `closeSession` is called with its key.
 */
import { randomUUID } from 'node:crypto'
import type { Session } from '../api/answers'
import { type Business, createBusiness, type Kind } from './business'

const businesses = new Map<string, Business>()
const sessions = new Map<string, Session>()
let made = 0

export function addBusiness(kind: Kind): Business {
  // Both kinds share the counter: a believable business made first gets number 0, and an empty one
  // after it gets 1.
  const business = createBusiness(kind, made++)
  businesses.set(business.id, business)
  return business
}

export function findBusiness(id: string): Business | undefined {
  return businesses.get(id)
}

export function findByLogin(email: string, password: string): Business | undefined {
  return [...businesses.values()].find(({ owner }) => owner.email === email && owner.password === password)
}

export function openSession(business: Business): Session {
  const session = { key: `sk_session_${randomUUID()}`, id: `sess_${randomUUID()}`, businessId: business.id }
  sessions.set(session.key, session)
  return session
}

export function closeSession(key: string): void {
  sessions.delete(key)
}

export function findSession(match: { key?: string; id?: string }): Session | undefined {
  // A key takes precedence: if it matches no session, the id is not tried.
  if (match.key) return sessions.get(match.key)
  return match.id ? [...sessions.values()].find((session) => session.id === match.id) : undefined
}
