/*
 * Gives components the intl config and reports a missing provider, while still returning the
 * default config. The report waits for an effect, which keeps rendering free of side effects.
 */
import { use, useEffect } from 'react'
import { useReports } from '@/observability/useReports'
import { IntlConfigError } from '../errors/intlErrors'
import type { IntlConfig } from '../types'
import { defaultConfig } from './defaultConfig'
import { IntlConfigContext } from './IntlProvider'

/**
 * Module-wide, so many components without a provider cause a single report.
 */
let hasReportedMissingProvider = false

export function useIntlConfig(): IntlConfig {
  const config = use(IntlConfigContext)
  const reports = useReports()
  useEffect(() => {
    if (config !== defaultConfig || hasReportedMissingProvider) return
    hasReportedMissingProvider = true
    const error = new IntlConfigError(
      'Make sure to provide the required config for intl to IntlProvider upon initialization.',
    )
    reports.error(error, { tags: { namespace: 'intl' } })
  }, [config, reports])
  return config
}
