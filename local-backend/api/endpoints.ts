import type { Context as HonoContext, Hono } from 'hono'
import type { Endpoints } from '@contracts/v1.generated'
import type { Mutation as GatewayMutation, Query as GatewayQuery } from '@contracts/v2.generated'
import type { Addresses } from '../addresses'
import type { Caller } from './caller'
import { convertInput } from './input'
import type { Input } from './parameters'

type Method = keyof Endpoints

export type RestRoute = { method: Method; path: string; handle: (input: Input, caller: Caller) => unknown }

type Handler<Endpoint> = Endpoint extends { input: infer In; result: infer Result }
  ? (input: In, caller: Caller) => Result | Promise<Result>
  : never

const endpoint =
  <M extends Method>(method: M) =>
  <Path extends keyof Endpoints[M] & string>(path: Path, handle: Handler<Endpoints[M][Path]>): RestRoute => ({
    method,
    path,
    handle: (input, caller) => handle(convertInput(method, path, input), caller),
  })

/**
 * Handles an endpoint of the contract, which gives the types of path, input and result. Return a related object as a
 * function: the response then has its id, or the whole object if the request names it in `expand`. Other fields that
 * come only with `expand` go through `sentOnRequest`.
 */
export const get = endpoint('GET')
export const post = endpoint('POST')
export const del = endpoint('DELETE')

/** Handles an endpoint that the app calls with a plain fetch. Nothing checks its path or converts its input. */
export function outsideContract(method: Method, path: string, handle: RestRoute['handle']): RestRoute {
  return { method, path, handle }
}

/** The endpoints and pages of one feature. */
export type Feature = {
  rest?: RestRoute[]
  query?: Partial<GatewayQuery<Caller>>
  mutation?: Partial<GatewayMutation<Caller>>
  /** Endpoints that need no session, or need the raw request. */
  raw?: { method: Method; path: string; handle: (context: HonoContext) => Response | Promise<Response> }[]
  /** Web pages, served from the second address. */
  pages?: (pages: Hono, addresses: Addresses) => void
}
