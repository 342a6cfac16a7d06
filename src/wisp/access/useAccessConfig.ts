import { useContext, useEffect } from 'react'
import { useReports } from '@/observability/useReports'
import { type AccessConfig, defaultAccessConfig } from './AccessConfig'
import { AccessConfigError } from './AccessConfigError'
import { AccessConfigContext } from './accessContexts'

let isReported = false

/** The configuration of the nearest provider. */
export function useAccessConfig(): AccessConfig {
  const config = useContext(AccessConfigContext)
  const { error } = useReports()
  const isMissing = config === defaultAccessConfig
  useEffect(() => {
    if (!isMissing || isReported) return
    isReported = true
    error(
      new AccessConfigError(
        'Make sure to provide the required config for access to AccessProvider upon initialization.',
      ),
      { tags: { namespace: 'access' } },
    )
  }, [isMissing, error])
  return config
}
