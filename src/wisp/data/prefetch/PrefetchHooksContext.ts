import { type ComponentType, createContext, type ReactNode } from 'react'
import type { BaseToken } from '../client/baseToken'

/** A query's own hook, bound to the options with which its screen will call it. */
export type PrefetchHook = (options: { token: BaseToken | undefined }) => {
  loading: boolean
  error?: unknown
}

export type PrefetchHooksByGroup = Readonly<Record<string, readonly PrefetchHook[]>>

export type PrefetchWrapper = ComponentType<{ children: ReactNode }>

export type PrefetchOptions = {
  /** By group. A group without one runs without a token. */
  tokens: Readonly<Record<string, BaseToken | undefined>>
  /** Ends the request early. */
  signal?: AbortSignal
  /** Goes around each hook, for what it needs from above. */
  wrapper?: PrefetchWrapper
}

/** By group, in the order of its hooks, how each ended. */
export type PrefetchOutcome = Record<string, PromiseSettledResult<undefined>[]>

export type AppendHooks = (hooks: PrefetchHooksByGroup, options: PrefetchOptions) => Promise<PrefetchOutcome>

/** Loads queries before the screen that asks for them. It never rejects. */
export const PrefetchHooksContext = createContext<AppendHooks | undefined>(undefined)
