/*
 * Copies error events to the event log while the error-reporting library processes them, and hands
 * each event on unchanged. Entries go through the shared batching queue, so processing does not
 * wait for the network.
 */
import type { Event, EventHint } from '@sentry/react'
import { endpoints } from '../endpoints'
import type { ObservabilityConfig } from '../ObservabilityConfig'
import { sendSoon } from '../sendSoon'
import type { Integration } from './Hub'
import { errorParameters } from './observabilityIntegration'

/** Also writes each error to the event log, alongside the product events. */
export class SentryAelIntegration implements Integration {
  readonly name = 'SentryAelIntegration'
  readonly #config: ObservabilityConfig

  constructor(config: ObservabilityConfig) {
    this.#config = config
  }

  setupOnce(): void {}

  processEvent(event: Event, _hint: EventHint): Event {
    // Error events have no type; others, such as transactions, do and are skipped.
    if (event.type) return event
    const { service, project, release } = this.#config
    // The configuration's values follow the spread, so they win over the event's tags of the same
    // name.
    sendSoon(endpoints.eventLogErrors, {
      ...errorParameters(event),
      service,
      project,
      release,
      level: event.level,
      event_id: event.event_id,
      created: event.timestamp,
    })
    return event
  }
}
