/*
 * Turns a configuration into a set of hubs and routes each report to one of them. The constructor
 * merges the destinations and creates a hub for each, and `error` and `warning` then pass through
 * `report`, which picks the hub by project name. The hub of the configuration's own project is the
 * main one, and only it can catch unhandled errors.
 */
import type { ObservabilityConfig } from '../ObservabilityConfig'
import { reportDiagnostic } from '../reportDiagnostic'
import type { ReportOptions, ReportsFns } from '../sinks'
import { createHubConfig } from './createHubConfig'
import { createHubIntegrations } from './createHubIntegrations'
import { Hub } from './Hub'
import { reportingProjects } from './reportingProjects'

export const DEFAULT_OBSERVABILITY_CONFIG: ObservabilityConfig = { errors: { projects: reportingProjects } }

type Level = 'error' | 'warning'

/** Reports errors under one configuration, with one hub for each reporting project. */
export class ReportsServer implements ReportsFns {
  readonly #config: ObservabilityConfig
  readonly #hubs = new Map<string, Hub>()

  constructor(config: ObservabilityConfig) {
    // Given destinations are spread last: they replace built-in ones of the same name and leave
    // the others in place.
    const projects = { ...DEFAULT_OBSERVABILITY_CONFIG.errors?.projects, ...config.errors?.projects }
    this.#config = { ...config, errors: { ...config.errors, projects } }
    // Needs `#config` to be set already, since the hub options are built from it.
    this.#createHubs(projects)
  }

  /**
   * An arrow property, so that callers can destructure it.
   */
  readonly error = (errorOrMessage: unknown, options?: ReportOptions): void =>
    this.report('error', errorOrMessage, options)

  readonly warning = (errorOrMessage: unknown, options?: ReportOptions): void =>
    this.report('warning', errorOrMessage, options)

  readonly getMainHub = (): Hub | undefined => this.#hubs.get(this.#config.project ?? '')

  report(level: Level, errorOrMessage: unknown, options: ReportOptions = {}): void {
    const { errors, project } = this.#config
    const hub = this.#hubs.get(options.project ?? project ?? '')
    // A report to an unknown project is dropped silently; a diagnostic is raised only for a
    // missing main hub, at construction.
    if (errors?.disabled || errors?._internal_injected_methods_only || !hub) return
    // A string gets an Error to carry it; other values are passed on as they are.
    const error = typeof errorOrMessage === 'string' ? new Error(errorOrMessage) : errorOrMessage
    hub.capture(error, { tags: options.tags ?? {}, extras: options.extras ?? {}, level })
  }

  #createHubs(projects: Record<string, string>): void {
    const { errors, project = '' } = this.#config
    const options = createHubConfig(this.#config)
    // Differs from the other hubs only in its integrations. If more than one hub listened
    // globally, an unhandled error would be reported by each of them.
    const mainOptions = { ...options, integrations: () => createHubIntegrations(this.#config, true) }
    for (const [name, destination] of Object.entries(projects)) {
      this.#hubs.set(name, new Hub(destination, name === project ? mainOptions : options))
    }
    const mainHub = this.#hubs.get(project)
    if (!mainHub) reportDiagnostic(new Error(`Missing hub ${project}`))
    // Start it now: it must be listening for unhandled errors before the first explicit report.
    else if (errors?.captureUnhandledErrors && !errors.disabled) mainHub.start()
  }
}
