import type { Context as HonoContext, Hono } from 'hono'
import type { Mutation, Query } from '@contracts/v1.generated'
import type { Mutation as GatewayMutation, Query as GatewayQuery } from '@contracts/v2.generated'
import type { Session } from '../auth/registry'
import type { Ledger } from '../ledger/ledger'
import type { Business } from '../seed/business'
import type { User } from '../seed/scenario'
import type { Addresses } from '../addresses'

/** Who asks, and for which business and mode. */
export type Asker = {
  user: User
  session: Session
  business: Business
  /** The user's roles in this business. */
  roles: string[]
  testMode: boolean
  /** What happened in this business in this mode. */
  ledger: Ledger
  /** As a phone sends them. */
  headers: Headers
  /** Where this backend can be reached: for the web pages that answers point to. */
  addresses: Addresses
}

/** The parameters of a call: those of the path, the query and the body in one record, under their REST names. */
export type Input = Record<string, unknown>

type RestHandler<Result> = (input: Input, asker: Asker) => Result
type Unwrapped<Handler> = Handler extends (...args: never[]) => infer Result ? Result : never
type Method = 'GET' | 'POST' | 'DELETE'

export type RestRoute = { method: Method; path: string; handle: RestHandler<unknown> }

/**
 * An endpoint of the contract; its answer has the type of the root field. A related object is written as a function:
 * the caller gets its id, and the whole object only on asking for it with `expand`.
 */
export function get<Field extends keyof Query<Asker>>(
  path: string,
  _field: Field,
  handle: RestHandler<Unwrapped<Query<Asker>[Field]>>,
): RestRoute {
  return { method: 'GET', path, handle }
}

export function post<Field extends keyof Mutation<Asker>>(
  path: string,
  _field: Field,
  handle: RestHandler<Unwrapped<Mutation<Asker>[Field]>>,
): RestRoute {
  return { method: 'POST', path, handle }
}

export function del<Field extends keyof Mutation<Asker>>(
  path: string,
  _field: Field,
  handle: RestHandler<Unwrapped<Mutation<Asker>[Field]>>,
): RestRoute {
  return { method: 'DELETE', path, handle }
}

/** An endpoint that the app calls with a plain request, outside the contract. */
export function plain(method: Method, path: string, handle: RestHandler<unknown>): RestRoute {
  return { method, path, handle }
}

/** Thrown by a handler to refuse a call the way the real API does. */
export class Refusal extends Error {
  readonly status: number
  readonly error: Record<string, unknown>

  constructor(status: number, error: { message: string } & Record<string, unknown>) {
    super(error.message)
    this.status = status
    this.error = error
  }

  /** How the gateway words it. */
  get extensions() {
    return { error: { ...this.error, status: this.status } }
  }
}

export const missing = (what: string) =>
  new Refusal(404, {
    code: 'resource_missing',
    message: `No such ${what}`,
    error_type: 'invalid_request_error',
  })

/** What one feature brings to the backend. */
export type Feature = {
  rest?: RestRoute[]
  query?: Partial<GatewayQuery<Asker>>
  mutation?: Partial<GatewayMutation<Asker>>
  /** Calls before anyone is signed in, and calls that need the raw request. */
  open?: { method: Method; path: string; handle: (context: HonoContext) => Response | Promise<Response> }[]
  /** Web pages of the second address. */
  pages?: (pages: Hono, addresses: Addresses) => void
}
