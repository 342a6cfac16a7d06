/*
 * Reads the configuration from the context and reports an error if there is no provider above the
 * caller. The caller still gets the empty default, so rendering goes on.
 */
import { useContext, useEffect } from 'react'
import { useReports } from '@/observability/useReports'
import { type AccessConfig, defaultAccessConfig } from './AccessConfig'
import { AccessConfigContext } from './accessContexts'

export class AccessConfigError extends Error {
  override readonly name = 'AccessConfigError'

  constructor(message: string) {
    super(`[@wisp/access] ${message}`)
  }
}

/**
 * Shared by the whole module, because each component that reads a value comes through here and
 * would repeat the report.
 */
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
