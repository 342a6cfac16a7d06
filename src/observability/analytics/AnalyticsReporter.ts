/*
 * Turns a named event and its parameters into one flat record and hands it to sendSoon. The public
 * methods differ just in the name fields they add; the private send method scrubs the parameters,
 * adds ids and a timestamp, and picks the URL. The allow list is built once in the constructor and
 * used for each event.
 */
import { randomUUID } from 'expo-crypto'
import { endpoints } from '../endpoints'
import { sendSoon } from '../sendSoon'
import type { Parameters } from '../sinks'
import { defaultAllowList } from './defaultAllowList'
import { piiScrubber } from './piiScrubber'
import type { Verb } from './verbs'

export type ReporterConfig = {
  clientId: string
  inProduction: boolean
  /** Names of parameters that may be sent as they are. */
  safeParams: Record<string, boolean>
  useCookies: 'disabled' | 'newCookies'
  maxPageLength: number
  zorvakCookiesEnforcementMode: string | undefined
  cookies: { user: string | undefined }
  pageviewtoken: string | undefined
  batchSettings: { enableBatching: boolean }
  sessionization: boolean
  sessionizationDomain: string
  runtime: 'auto'
  overrideTrackingUrl?: { prod: string; qa: string }
}

type SendEvent = (eventName: string, parameters?: Parameters) => void

/** Sends events to the tracking endpoint. The cookie and domain settings have no effect: a native app has neither. */
export class AnalyticsReporter implements Record<Verb, SendEvent> {
  readonly #config: ReporterConfig
  readonly #allowed: Readonly<Record<string, boolean>>

  constructor(config: ReporterConfig) {
    this.#config = config
    // The default list is spread last, so safeParams can add names but can't switch off a default
    // one.
    this.#allowed = { ...config.safeParams, ...defaultAllowList }
  }

  action(eventName: string, parameters?: Parameters): void {
    // The name is sent twice: action('paid') gives event_name 'paid' and action_name 'paid'.
    this.#send({ event_name: eventName, action_name: eventName }, parameters)
  }

  link(eventName: string, parameters?: Parameters): void {
    this.#send({ event_name: eventName, link_name: eventName }, parameters)
  }

  modal(eventName: string, parameters?: Parameters): void {
    this.#send({ event_name: eventName, modal_name: eventName }, parameters)
  }

  track(eventName: string, parameters?: Parameters): void {
    this.#send({ event_name: eventName }, parameters)
  }

  viewed(eventName: string, parameters?: Parameters): void {
    this.#send({ event_name: eventName, viewed_name: eventName }, parameters)
  }

  #send(names: Parameters, parameters: Parameters | undefined): void {
    const { clientId, cookies, inProduction, maxPageLength, overrideTrackingUrl, pageviewtoken } =
      this.#config
    // The order of the spreads decides who wins. Parameters that pass the scrubber may replace
    // user_id and page_view_id, but not the event's names, client_id, event_id or created. The
    // time is in seconds with a fraction: 1500 ms becomes 1.5.
    const event = {
      user_id: cookies.user,
      page_view_id: pageviewtoken,
      ...piiScrubber(parameters ?? {}, { allowed: this.#allowed, maxPageLength }),
      ...names,
      client_id: clientId,
      event_id: randomUUID(),
      created: Date.now() / 1000,
    }
    // An override needs both URLs; without one, production and other builds share the default
    // endpoint.
    const url = overrideTrackingUrl?.[inProduction ? 'prod' : 'qa'] ?? endpoints.events
    sendSoon(url, event)
  }
}
