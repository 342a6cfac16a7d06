import { useMemo } from 'react'

import { useAnalytics } from '@/observability/useAnalytics'
import { useReports } from '@/observability/useReports'

import { useIntlConfig } from './config/useIntlConfig'
import { createIntlObject, type IntlObject } from './createIntlObject'

export function useIntl(): IntlObject {
  const reports = useReports()
  const analytics = useAnalytics()
  const config = useIntlConfig()
  // Components list the object among the dependencies of their effects: it changes only with these three.
  return useMemo(() => createIntlObject(config, reports, analytics), [config, reports, analytics])
}
