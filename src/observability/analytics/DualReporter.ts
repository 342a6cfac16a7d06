/*
 * Wraps two AnalyticsReporters with separate configurations behind the same five verbs. Each verb
 * passes its own name to one private method, which calls that verb on the first reporter and then,
 * if the event qualifies, on the second.
 */
import type { Parameters } from '../sinks'
import { AnalyticsReporter, type ReporterConfig } from './AnalyticsReporter'
import type { Verb } from './verbs'

/** Sends each event to the first endpoint, and also to the second unless the event is excluded from it. */
export class DualReporter implements Record<Verb, (eventName: string, parameters?: Parameters) => void> {
  readonly #first: AnalyticsReporter
  readonly #second: AnalyticsReporter
  readonly #isForSecond: (eventName: string) => boolean

  constructor(
    first: ReporterConfig,
    second: ReporterConfig,
    leftOut: readonly string[],
    isForSecond: (eventName: string) => boolean,
  ) {
    this.#first = new AnalyticsReporter(first)
    this.#second = new AnalyticsReporter(second)
    // The exclusion list is checked first, so the predicate isn't asked about a listed event and
    // can't let it through.
    this.#isForSecond = (eventName) => !leftOut.includes(eventName) && isForSecond(eventName)
  }

  action(eventName: string, parameters?: Parameters): void {
    this.#send('action', eventName, parameters)
  }

  link(eventName: string, parameters?: Parameters): void {
    this.#send('link', eventName, parameters)
  }

  modal(eventName: string, parameters?: Parameters): void {
    this.#send('modal', eventName, parameters)
  }

  track(eventName: string, parameters?: Parameters): void {
    this.#send('track', eventName, parameters)
  }

  viewed(eventName: string, parameters?: Parameters): void {
    this.#send('viewed', eventName, parameters)
  }

  /**
   * Each reporter scrubs the parameters and creates the event_id itself, so the two copies of an
   * event carry different ids.
   */
  #send(verb: Verb, eventName: string, parameters?: Parameters): void {
    this.#first[verb](eventName, parameters)
    if (this.#isForSecond(eventName)) this.#second[verb](eventName, parameters)
  }
}
