/*
 * Forwards each call to the dispatch function of the same name, with the configuration from the
 * constructor as first argument. That configuration can't be swapped later, so a change needs a
 * new instance, which ObservabilityApiProvider creates when its configuration object changes.
 */
import type { ObservabilityConfig } from '../ObservabilityConfig'
import type { AnalyticsFns, Parameters } from '../sinks'
import { dispatch } from './dispatch'

/** The five analytics verbs, bound to one configuration. */
export class Analytics implements AnalyticsFns {
  readonly #config: ObservabilityConfig

  constructor(config: ObservabilityConfig) {
    this.#config = config
  }

  action(eventName: string, parameters?: Parameters): void {
    dispatch.action(this.#config, eventName, parameters)
  }

  link(eventName: string, parameters?: Parameters): void {
    dispatch.link(this.#config, eventName, parameters)
  }

  modal(eventName: string, parameters?: Parameters): void {
    dispatch.modal(this.#config, eventName, parameters)
  }

  track(eventName: string, parameters?: Parameters): void {
    dispatch.track(this.#config, eventName, parameters)
  }

  viewed(eventName: string, parameters?: Parameters): void {
    dispatch.viewed(this.#config, eventName, parameters)
  }
}
