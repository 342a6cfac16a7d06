/*
 * Chooses and caches the reporter through which events leave. Settings become a string key; on the
 * first use of a key, `create` either reports a missing service or expands the settings into a
 * full `ReporterConfig` and builds a single or a dual reporter. Later calls with the same key get
 * the stored result.
 */
import { endpoints } from '../endpoints'
import { getEnvironment } from '../getEnvironment'
import type { AnalyticsConfig } from '../ObservabilityConfig'
import { reportDiagnostic } from '../reportDiagnostic'
import { AnalyticsReporter, type ReporterConfig } from './AnalyticsReporter'
import { DEFAULT_PARAMETERS_ALLOW_LIST } from './DEFAULT_PARAMETERS_ALLOW_LIST'
import { DualReporter } from './DualReporter'

export class MissingServiceObservabilityError extends Error {
  override readonly name = 'MissingServiceObservabilityError'

  constructor() {
    super('An observability configuration without a service sends no analytics.')
  }
}

/**
 * `disabled` and `parameters` are left out because they act on single events, not on the reporter.
 */
export type ReporterSettings = Omit<AnalyticsConfig, 'disabled' | 'parameters'> & {
  service?: string
  userId?: string
  pageViewToken?: string
}

const defaultMaxPageLength = 300
const defaultSessionizationDomain = '.zorvak.com'

const reporters = new Map<string, AnalyticsReporter | DualReporter | undefined>()

/** Returns one shared reporter per distinct settings, or undefined if no service is set. */
export function createAnalyticsReporter(
  settings: ReporterSettings,
): AnalyticsReporter | DualReporter | undefined {
  // The key follows property order, and JSON drops undefined fields, so `{ service }` and `{
  // service, userId: undefined }` share a reporter.
  const key = JSON.stringify(settings)
  // Tests `has` rather than the stored value, since undefined is a valid result: a missing service
  // is reported once per key, not once per event.
  if (!reporters.has(key)) reporters.set(key, create(settings))
  return reporters.get(key)
}

function create(settings: ReporterSettings): AnalyticsReporter | DualReporter | undefined {
  const { service, useLegacyEndpoint } = settings
  if (!service) {
    reportDiagnostic(new MissingServiceObservabilityError())
    return undefined
  }
  const config = reporterConfig(service, settings)
  if (!useLegacyEndpoint) return new AnalyticsReporter(config)
  // Same settings as the main reporter apart from the address, which is the legacy one for both
  // environments.
  const legacy = {
    ...config,
    overrideTrackingUrl: { prod: endpoints.legacyEvents, qa: endpoints.legacyEvents },
  }
  return new DualReporter(config, legacy, [], () => true)
}

export function reporterConfig(service: string, settings: ReporterSettings): ReporterConfig {
  // A name that is in both lists ends up as one key in `safeParams`.
  const safeNames = [...(settings.parametersAllowList ?? []), ...DEFAULT_PARAMETERS_ALLOW_LIST]
  return {
    clientId: service,
    inProduction: getEnvironment() === 'production',
    safeParams: Object.fromEntries(safeNames.map((name) => [name, true])),
    useCookies: settings.disableCookies ? 'disabled' : 'newCookies',
    maxPageLength: settings.maxPageLength ?? defaultMaxPageLength,
    zorvakCookiesEnforcementMode: settings.cookieEnforcementMode,
    cookies: { user: settings.userId },
    pageviewtoken: settings.pageViewToken,
    batchSettings: { enableBatching: true },
    sessionization: settings.sessionization ?? false,
    sessionizationDomain: settings.sessionizationDomain ?? defaultSessionizationDomain,
    runtime: 'auto',
  }
}
