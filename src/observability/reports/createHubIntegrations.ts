/*
 * Builds a new list of integrations for one hub: filtering, clean-up of stack frames, collection
 * of context, and forwarding to analytics and optionally the event log. Event processors run in
 * list order and stop once one drops the event, so the position of an entry matters.
 */
import {
  breadcrumbsIntegration,
  browserApiErrorsIntegration,
  dedupeIntegration,
  eventFiltersIntegration,
  functionToStringIntegration,
  globalHandlersIntegration,
  httpContextIntegration,
  linkedErrorsIntegration,
  rewriteFramesIntegration,
} from '@sentry/react'
import { report } from '../analytics/report'
import type { ObservabilityConfig } from '../ObservabilityConfig'
import type { Integration } from './Hub'
import { observabilityIntegration } from './observabilityIntegration'
import { SentryAelIntegration } from './SentryAelIntegration'

/** Failed chunk loads are network errors that a retry fixes, so they are not reported. */
const failedImports = [
  /^Loading (CSS )?chunk \S+ failed/i,
  /dynamically imported module/i,
  /^Importing a module script failed/i,
]

/**
 * Matched against the script URL, so this has to run before stack frames are rewritten: afterwards
 * the extension scheme is gone.
 */
const browserExtensions = [/^(chrome|moz|safari(-web)?)-extension:\/\//i]

export function createHubIntegrations(config: ObservabilityConfig, isMainHub = false): Integration[] {
  const { captureUnhandledErrors, expectedJsErrors, reportErrorsToAel, whitelistUrls } = config.errors ?? {}
  // Passed explicitly as false for other hubs, because the library turns both global handlers on
  // when they are left out.
  const catchesAll = isMainHub && captureUnhandledErrors === true
  // The forwarding integrations come last, so errors that the filters or the deduplication drop
  // are not forwarded. An empty `allowUrls` allows every URL.
  return [
    eventFiltersIntegration({
      ignoreErrors: [...failedImports, ...(expectedJsErrors ?? [])],
      allowUrls: whitelistUrls ?? [],
      denyUrls: browserExtensions,
    }),
    staticAssetsIntegration(),
    dedupeIntegration(),
    functionToStringIntegration(),
    browserApiErrorsIntegration(),
    breadcrumbsIntegration(),
    globalHandlersIntegration({ onerror: catchesAll, onunhandledrejection: catchesAll }),
    linkedErrorsIntegration(),
    httpContextIntegration(),
    observabilityIntegration(config, report),
    ...(reportErrorsToAel ? [new SentryAelIntegration(config)] : []),
  ]
}

/** Strips directories from stack frames: they differ per device and host, and would stop equal errors from grouping. */
const staticAssetsIntegration = () =>
  rewriteFramesIntegration({
    iteratee: (frame) =>
      frame.filename ? { ...frame, filename: frame.filename.replace(/^.*\//, 'app:///') } : frame,
  })
