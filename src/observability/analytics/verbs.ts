/*
 * Names the analytics verbs and builds their functions from a single template, so that they cannot
 * drift apart.
 */
import type { ObservabilityConfig } from '../ObservabilityConfig'
import type { Parameters } from '../sinks'

export type Verb = 'action' | 'link' | 'modal' | 'track' | 'viewed'

/**
 * The configuration may be absent, so an implementation must handle null and undefined.
 */
export type SendEvent = (
  config: ObservabilityConfig | null | undefined,
  eventName: string,
  parameters?: Parameters,
) => void

export type AnalyticsVerbs = Readonly<Record<Verb, SendEvent>>

/** The same behaviour for all five verbs. */
export const forEachVerb = (make: (verb: Verb) => SendEvent): AnalyticsVerbs => ({
  action: make('action'),
  link: make('link'),
  modal: make('modal'),
  track: make('track'),
  viewed: make('viewed'),
})
