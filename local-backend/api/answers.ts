import type { Context as HonoContext } from 'hono'
import type { Mutation, Query } from '@contracts/v1.types'
import type { Mutation as GatewayMutation, Query as GatewayQuery } from '@contracts/v2.types'
import type { Business } from '../people/business'

/** Who asks, and for which account and mode. */
export type Asker = {
  business: Business
  /** The signed-in user's session, by the key that the app sends. */
  session: Session
  testMode: boolean
  headers: Headers
}

export type Session = { key: string; id: string; businessId: string }

/** The parameters of a call: those of the path, the query and the body in one record, as the app gave them. */
export type Input = Record<string, unknown>

type RestHandler<Result> = (input: Input, asker: Asker) => Result
type Unwrapped<Handler> = Handler extends (...args: never[]) => infer Result ? Result : never

export type RestRoute = { method: 'GET' | 'POST' | 'DELETE'; path: string; handle: RestHandler<unknown> }

/** An endpoint of the contract: the answer's type is that of the root field. */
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
export function plain(method: RestRoute['method'], path: string, handle: RestHandler<unknown>): RestRoute {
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
}

/** What one feature brings to the backend. */
export type Feature = {
  rest?: RestRoute[]
  query?: Partial<GatewayQuery<Asker>>
  mutation?: Partial<GatewayMutation<Asker>>
  /** Calls before anyone is signed in, and calls that need the raw request. */
  open?: {
    method: 'GET' | 'POST' | 'DELETE'
    path: string
    handle: (context: HonoContext) => Response | Promise<Response>
  }[]
  /** Web pages of the second address. */
  pages?: { path: string; html: (url: URL) => string }[]
}
