/*
 * Wraps the host's storage so that failures become warnings and writes become events. A write goes
 * to the storage first and then to the listeners registered for that same storage object, which is
 * how the hooks learn of it. Writes that bypass these adapters raise no event here.
 */
import type { ReportsFns } from '@/observability/sinks'
import type { BrowserStorage, CookieOptions, StorageAdapter, StorageChange } from './BrowserStorage'

/** Listeners per storage object, garbage-collected with it. */
function createListeners<Event>() {
  const all = new WeakMap<BrowserStorage, Set<(event: Event) => void>>()
  const of = (storage: BrowserStorage) => {
    // A set, so a listener that subscribes twice is called once and one removal is enough.
    const listeners = all.get(storage) ?? new Set()
    all.set(storage, listeners)
    return listeners
  }
  return {
    subscribe: (storage: BrowserStorage, listener: (event: Event) => void) => void of(storage).add(listener),
    unsubscribe: (storage: BrowserStorage, listener: (event: Event) => void) =>
      void of(storage).delete(listener),
    notify: (storage: BrowserStorage, event: Event) => of(storage).forEach((listener) => listener(event)),
  }
}

/** A full or blocked storage must not throw: reports a warning and returns `otherwise`. */
function attempt<Result>(reports: ReportsFns, otherwise: Result, act: () => Result): Result {
  try {
    return act()
  } catch (error) {
    reports.warning(error, { project: 'wisp_core' })
    return otherwise
  }
}

function createAdapter(area: 'localStorage' | 'sessionStorage'): StorageAdapter {
  // Each adapter has listeners of its own, so local and session storage do not hear each other.
  // `notify` is kept out of the adapter, which leaves `set` as the source of events.
  const { notify, ...listening } = createListeners<StorageChange>()
  return {
    ...listening,
    get: (storage, key, reports) => attempt(reports, null, () => storage[area]?.getItem(key) ?? null),
    set: (storage, key, value, reports) =>
      attempt(reports, undefined, () => {
        // If this throws, for instance because the quota is used up, `notify` is skipped and
        // listeners keep the old value.
        storage[area]?.setItem(key, value)
        notify(storage, { type: 'set', key, value })
      }),
  }
}

export const localStorageAdapter = createAdapter('localStorage')
export const sessionStorageAdapter = createAdapter('sessionStorage')

const { notify: notifyCookies, ...cookieListening } = createListeners<void>()

export const cookieStore = {
  ...cookieListening,
  get: (storage: BrowserStorage, name: string, reports: ReportsFns) =>
    attempt(reports, undefined, () => storage.cookies?.get(name)),
  set: (storage: BrowserStorage, name: string, value: string, reports: ReportsFns, options?: CookieOptions) =>
    attempt(reports, undefined, () => {
      // Must come before the notification, because cookie listeners read the value back.
      storage.cookies?.set(name, value, options)
      notifyCookies(storage)
    }),
}
