/*
 * Translates the app's configuration into the options that a hub needs to create its client and
 * fill its scope.
 */
import type { ObservabilityConfig } from '../ObservabilityConfig'
import { createHubIntegrations } from './createHubIntegrations'
import { beforeSend } from './errorFilter'
import type { HubOptions } from './Hub'

const unknown = '<unknown>'

export function createHubConfig(config: ObservabilityConfig): HubOptions {
  const { errors, project, release, userId } = config
  // Configured tags come first so that they cannot override the fixed ones. The message and
  // handled tags are placeholders, replaced for each error event by the observability integration.
  return {
    enabled: !errors?.disabled,
    release,
    initialScope: {
      user: { id: userId },
      tags: {
        ...errors?.tags,
        service: config.service ?? unknown,
        project,
        page: config.page ?? unknown,
        release: release ?? unknown,
        error_message: unknown,
        error_handled: 'false',
        error_issue_id: unknown,
        error_issue_url: unknown,
      },
      extras: errors?.extras ?? {},
    },
    integrations: () => createHubIntegrations(config),
    beforeSend,
  }
}
