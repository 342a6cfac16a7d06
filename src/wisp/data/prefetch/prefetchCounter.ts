/*
 * Keeps a running balance for each operation and its variables: a counted prefetch adds one and a
 * screen's load takes one away. A positive balance means prefetches that nobody has used yet, a
 * negative one means loads that came without a prefetch. Leftover prefetches are reported when an
 * abort or expiry brings the balance down to zero, while missing ones wait for a call to
 * reportUnderPrefetchedQueries. The balances sit in one module-level map, whose entries are
 * changed in place and stay there even after a reset.
 */
import { getObservabilityMessenger } from '@/observability/comms/getObservabilityMessenger'
import { getEnvironment } from '@/observability/getEnvironment'
import type { AnalyticsFns, MetricsFns } from '@/observability/sinks'
import { calculateOperationCacheKey, KEY_VARIABLES_SEPARATOR } from '../client/links/createPrefetchLink'
import { setQuietTimeout } from '../client/setQuietTimeout'
import { getRequestSourceInformation, type RequestSource } from '../requestSource'
import { getWillGoThroughApolloLinks } from './fetchPolicies'

type Source = Pick<RequestSource, 'service' | 'project' | 'component'>
type Sinks = { metrics?: Pick<MetricsFns, 'increment'>; analytics?: Pick<AnalyticsFns, 'track'> }

type Entry = Source & {
  /** The number of unused prefetches; if negative, the number of loads that were not prefetched. */
  count: number
  /** One callback per prefetch that marks it as unused, oldest first. */
  queue: (() => void)[]
  /**
   * Set once a screen has mounted or refetched the key. A prefetch creates the map entry too, so
   * the entry's existence alone can't tell countRender whether this is a screen's first mount.
   */
  mountedInRenderMode: boolean
  /**
   * Concerns underprefetch reports only, and survives a reset. Overprefetch can be reported again
   * whenever the balance returns to zero through an abort or expiry.
   */
  reported: boolean
}

declare global {
  /** Exposed for debugging. */
  var globalPrefetchingCounter: ReadonlyMap<string, Entry> | undefined
}

const entries = new Map<string, Entry>()
let pendingCleanups: (() => void)[] = []
let pendingTimers: (() => void)[] = []

/** The counter key: an operation's name and variables, ignoring API keys. */
export const countingKeyOf = (operationName: string, variables: unknown) =>
  calculateOperationCacheKey(operationName, withoutApiKeys(variables))

/**
 * The JSON round trip drops apiKey at any depth, and undefined properties with it: { id: 1,
 * apiKey: 'x' } and { id: 1, page: undefined } both count as { id: 1 }. Null or undefined
 * variables count as {}.
 */
const withoutApiKeys = (variables: unknown): unknown =>
  JSON.parse(
    JSON.stringify(variables ?? {}, (name, value: unknown) => (name === 'apiKey' ? undefined : value)),
  )

export function splitCacheKey(key: string): { operationName: string; variablesAsString: string } {
  const end = key.indexOf(KEY_VARIABLES_SEPARATOR)
  return {
    operationName: key.slice(0, end),
    variablesAsString: key.slice(end + KEY_VARIABLES_SEPARATOR.length),
  }
}

/**
 * The source given by the first caller for a key sticks; later callers get the existing entry and
 * their source is ignored.
 */
function entryOf(key: string, source: Partial<Source>): Entry {
  const known = entries.get(key)
  if (known) return known
  if (getEnvironment() === 'development') globalThis.globalPrefetchingCounter = entries
  const { service, project, component } = getRequestSourceInformation(source)
  const entry = {
    service,
    project,
    component,
    count: 0,
    queue: [],
    mountedInRenderMode: false,
    reported: false,
  }
  entries.set(key, entry)
  return entry
}

type Prefetch = Sinks & { fetchPolicy: string; expireAfterMs: number; signal: AbortSignal | undefined }

/** Counts a query that mounted in prefetch mode. */
export function countPrefetch(key: string, source: Partial<Source>, prefetch: Prefetch): void {
  // Must be read before entryOf, which adds the key and would make this false every time.
  const firstTimeMounted = !entries.has(key)
  const entry = entryOf(key, source)
  const { fetchPolicy, expireAfterMs, signal } = prefetch
  if (!getWillGoThroughApolloLinks({ firstTimeMounted, fetchPolicy })) return
  entry.count++
  const consume = () => tellUnused(key, entry, consume, prefetch)
  entry.queue.push(consume)
  signal?.addEventListener('abort', consume)
  pendingCleanups.push(() => signal?.removeEventListener('abort', consume))
  pendingTimers.push(
    setQuietTimeout(() => {
      // Emptying the queue first is what tells tellUnused that this is an expiry. With three
      // prefetches waiting, the first timer takes the count from 3 to 0 and reports once; the
      // other two then find 0 and return.
      entry.queue = []
      consume()
    }, expireAfterMs),
  )
}

/** Marks one prefetch as unused, or on expiry all of the key's. Reports once, when the count reaches zero. */
function tellUnused(key: string, entry: Entry, consume: () => void, sinks: Sinks): void {
  if (entry.count <= 0) return
  // An abort whose prefetch a screen has already taken finds its callback gone and changes nothing
  // while others are still queued.
  if (entry.queue.includes(consume)) {
    entry.count--
    entry.queue = entry.queue.filter((other) => other !== consume)
  } else if (entry.queue.length === 0) entry.count = 0
  if (entry.count === 0) report('overprefetch', key, entry, sinks)
}

/** Counts a query that a screen mounted. */
export function countRender(key: string, source: Partial<Source>, fetchPolicy: string): void {
  const entry = entryOf(key, source)
  const firstTimeMounted = !entry.mountedInRenderMode
  if (getWillGoThroughApolloLinks({ firstTimeMounted, fetchPolicy })) takeOne(entry)
  entry.mountedInRenderMode = true
}

type Refetch = Partial<Source> & { operationName: string; variables: unknown }

/** Counts an explicit refetch by a screen. */
export function decrementPrefetchCounter({ operationName, variables, ...source }: Refetch): void {
  const entry = entryOf(countingKeyOf(operationName, variables), source)
  takeOne(entry)
  entry.mountedInRenderMode = true
}

/**
 * Without a waiting prefetch the shift does nothing and the count drops below zero, which is how
 * an unprefetched load is recorded.
 */
function takeOne(entry: Entry): void {
  entry.count--
  entry.queue.shift()
}

/** Reports each load that was not prefetched, once per key per app launch. */
export function reportUnderPrefetchedQueries(sinks: Sinks): void {
  for (const [key, entry] of entries) {
    if (entry.count >= 0 || entry.reported) continue
    entry.reported = true
    report('underprefetch', key, entry, sinks)
  }
}

export function resetPrefetchMismatchMetrics(): void {
  // Entries are reset in place because callbacks already handed out hold on to them; with a count
  // of 0 such a callback returns early.
  for (const entry of entries.values()) Object.assign(entry, { count: 0, queue: [] })
  for (const stop of [...pendingTimers, ...pendingCleanups]) stop()
  pendingTimers = []
  pendingCleanups = []
}

const metricNames = {
  overprefetch: 'frontend.data.overprefetch',
  underprefetch: 'frontend.data.underprefetch',
}

function report(
  typeOfMetric: keyof typeof metricNames,
  key: string,
  { service, project, component }: Entry,
  { metrics, analytics }: Sinks,
): void {
  const { operationName } = splitCacheKey(key)
  const tags = { service, project, component, operation_name: operationName }
  metrics?.increment(metricNames[typeOfMetric], tags)
  analytics?.track(metricNames[typeOfMetric], tags)
  getObservabilityMessenger()?.sendMessage('wisp_data_prefetch_counter_event', {
    typeOfMetric,
    operationName,
    service,
    project,
    component,
    pathname: globalThis.location?.pathname ?? '',
  })
}
