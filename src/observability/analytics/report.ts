/*
 * Looks up the shared reporter for a configuration and calls its method named after the verb.
 */
import { buildParams } from './buildParams'
import { createAnalyticsReporter } from './createAnalyticsReporter'
import { forEachVerb } from './verbs'

/** Sends an event straight to the reporter of its configuration. */
export const report = forEachVerb((verb) => (config, eventName, parameters) => {
  if (!config || config.analytics?.disabled) return
  const { service, userId, pageViewToken } = config
  const analytics = config.analytics ?? {}
  // Only settings that shape the reporter go in. Page, project and release travel with the event
  // instead, so a page change does not create another reporter.
  const reporter = createAnalyticsReporter({
    service,
    userId,
    pageViewToken,
    parametersAllowList: analytics.parametersAllowList,
    disableCookies: analytics.disableCookies,
    cookieEnforcementMode: analytics.cookieEnforcementMode,
    useLegacyEndpoint: analytics.useLegacyEndpoint,
    maxPageLength: analytics.maxPageLength,
    sessionization: analytics.sessionization,
    sessionizationDomain: analytics.sessionizationDomain,
  })
  // Without a service there is no reporter, and the event is dropped here without an error.
  reporter?.[verb]?.(eventName, buildParams(config, eventName, parameters))
})
