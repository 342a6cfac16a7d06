/*
 * Types shared by the host's storage, the adapters and the hooks. An adapter gets the storage with
 * every call, so one adapter can serve several hosts, and it announces changes as `StorageChange`.
 */
import type { ReportsFns } from '@/observability/sinks'

type Area = { getItem(key: string): string | null; setItem(key: string, value: string): void }

export type CookieOptions = { maxAge?: number; path?: string; sameSite?: 'strict' | 'lax' | 'none' }

/** The storage that a host provides. The hooks only pass it on to the adapters. */
export type BrowserStorage = {
  /**
   * Areas are optional; reading from an absent one gives null.
   */
  localStorage?: Area
  sessionStorage?: Area
  cookies?: {
    get(name: string): string | undefined
    set(name: string, value: string, options?: CookieOptions): void
  }
}

export type StorageChange =
  { type: 'set'; key: string; value: string } | { type: 'remove'; key: string } | { type: 'clear' }

type Listener = (change: StorageChange) => void

export type StorageAdapter = {
  /**
   * Null also stands for a read that failed and was reported.
   */
  get(storage: BrowserStorage, key: string, reports: ReportsFns): string | null
  set(storage: BrowserStorage, key: string, value: string, reports: ReportsFns): void
  subscribe(storage: BrowserStorage, listener: Listener, reports: ReportsFns): void
  unsubscribe(storage: BrowserStorage, listener: Listener, reports: ReportsFns): void
}
