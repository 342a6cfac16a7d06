/*
 * Gives the page one messenger for talking to the developer tools extension. The presence flag is
 * read on each call, while the messenger is built on the first call that finds the flag set and is
 * then reused. The page's own window serves as both ends of the channel.
 */
import {
  wispDataObservabilityEventSchema,
  wispDataPrefetchCounterEventSchema,
} from './dataObservabilityEvents'
import { noopLogger, noopMetrics } from './fallbacks'
import { ManagedMessenger, TRUST_LEVELS } from './ManagedMessenger'
import { targetContextFromWindow } from './targetContextFromWindow'

declare global {
  /** Set by the developer tools browser extension when it is present. */
  var WISP_CORE_DEV_TOOLS_PRESENT: boolean | undefined
}

/**
 * The keys are the message types that can be sent, and `ObservabilityMessenger` takes its types
 * from them.
 */
const schemasByType = {
  wisp_data_observability_event: wispDataObservabilityEventSchema,
  wisp_data_prefetch_counter_event: wispDataPrefetchCounterEventSchema,
}

export type ObservabilityMessenger = ManagedMessenger<typeof schemasByType>

let messenger: ObservabilityMessenger | undefined

/** The messenger to the developer tools extension, or undefined if the extension is not present. */
export function getObservabilityMessenger(): ObservabilityMessenger | undefined {
  // `typeof` avoids a ReferenceError where there is no window.
  if (typeof window === 'undefined' || !globalThis.WISP_CORE_DEV_TOOLS_PRESENT) return undefined
  messenger ??= createMessenger(window)
  return messenger
}

function createMessenger(page: Window): ObservabilityMessenger {
  const context = targetContextFromWindow(page)
  // With the no-op logger and metrics, a message that fails its schema disappears without a trace.
  return new ManagedMessenger({
    remote: { context, trustLevel: TRUST_LEVELS.TRUSTED, origin: page.location.origin },
    self: { context, trustLevel: TRUST_LEVELS.TRUSTED },
    logger: noopLogger,
    metrics: noopMetrics,
    schemasByType,
    communicationId: 'wisp-toolkit-page-to-extension',
  })
}
