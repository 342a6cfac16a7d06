/*
 * Turns each metric call into one payload and passes it to a shared private sender, which applies
 * the configuration and queues the request through `sendSoon`.
 */
import { endpoints } from '../endpoints'
import type { ObservabilityConfig } from '../ObservabilityConfig'
import { sendSoon } from '../sendSoon'
import type { MetricsFns, Tags } from '../sinks'

/** Sends metrics under one configuration. */
export class Metrics implements MetricsFns {
  readonly #config: ObservabilityConfig

  constructor(config: ObservabilityConfig) {
    this.#config = config
  }

  increment(name: string, tags?: Tags): void {
    this.#send({ type: 'increment', name, value: 1, tags })
  }

  gauge(name: string, value: { duration: number }, tags?: Tags): void {
    // The value stays an object with a `duration`, unlike the plain number 1 of an increment.
    this.#send({ type: 'gauge', name, value, tags })
  }

  set(name: string, value: unknown, tags?: Tags): void {
    this.#send({ type: 'set', name, value, tags })
  }

  #send(metric: { type: string; name: string; value: unknown; tags: Tags | undefined }): void {
    const { metrics, service, project } = this.#config
    // Only an explicit `disabled` stops sending; without any metrics settings, metrics go to the
    // default endpoint.
    if (metrics?.disabled) return
    const url = metrics?.useAelMetricsEndpoint ? endpoints.eventLogMetrics : endpoints.metrics
    sendSoon(url, { ...metric, service, project })
  }
}
