import {
  BrowserClient,
  defaultStackParser,
  getCurrentScope,
  makeFetchTransport,
  Scope,
  setCurrentClient,
  type ErrorEvent,
  type EventHint,
} from '@sentry/react'
import type { Tags } from '../sinks'
import { beforeBreadcrumb } from './errorFilter'

export type Integration = Parameters<BrowserClient['addIntegration']>[0]

export type HubOptions = {
  enabled: boolean
  release: string | undefined
  initialScope: { user: { id?: string }; tags: Tags; extras: Record<string, unknown> }
  /** A factory, because some integrations are stateful and hubs must not share them. */
  integrations: () => Integration[]
  beforeSend: (event: ErrorEvent, hint: EventHint) => ErrorEvent | null
}

export type ReportContext = { tags: Tags; extras: Record<string, unknown>; level: 'error' | 'warning' }

/**
 * One reporting project's client and scope. Every provider creates a hub per project and most never report anything, so
 * the client is created lazily.
 */
export class Hub {
  readonly #destination: string
  readonly #options: HubOptions
  #client: BrowserClient | undefined

  constructor(destination: string, options: HubOptions) {
    this.#destination = destination
    this.#options = options
  }

  capture(error: unknown, { tags, extras, level }: ReportContext): void {
    const scope = new Scope()
    scope.setClient(this.start())
    this.#fill(scope)
    scope.setTags(tags).setExtras(extras).setLevel(level)
    scope.captureException(error)
  }

  /** Routes the error-reporting library's global calls to this hub. */
  makeMain(): void {
    this.#fill(getCurrentScope())
    setCurrentClient(this.start())
  }

  /** Creates the client on the first call and installs its integrations, including global error handlers. */
  start(): BrowserClient {
    if (this.#client) return this.#client
    const { enabled, release, integrations, beforeSend } = this.#options
    this.#client = new BrowserClient({
      dsn: this.#destination,
      enabled,
      release,
      beforeSend,
      beforeBreadcrumb,
      integrations: integrations(),
      stackParser: defaultStackParser,
      transport: makeFetchTransport,
    })
    this.#client.init()
    return this.#client
  }

  #fill(scope: Scope): void {
    const { user, tags, extras } = this.#options.initialScope
    // An empty user would override the one that the session set for the whole app.
    if (user.id) scope.setUser(user)
    scope.setTags(tags).setExtras(extras)
  }
}
