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
  /** Tokens by group. A group without one runs without a token. */
  tokens: Readonly<Record<string, BaseToken | undefined>>
  /** Aborts the prefetch. */
  signal?: AbortSignal
  /** Wraps each hook, to provide the contexts it needs. */
  wrapper?: PrefetchWrapper
}

/** The outcome of each hook, by group and in hook order. */
export type PrefetchOutcome = Record<string, PromiseSettledResult<undefined>[]>

export type AppendHooks = (hooks: PrefetchHooksByGroup, options: PrefetchOptions) => Promise<PrefetchOutcome>

/** Provides the function that loads queries before their screen mounts. Its promise never rejects. */
export const PrefetchHooksContext = createContext<AppendHooks | undefined>(undefined)
