/*
 * Builds the callback that turns a failed response into a log record. Service and project come
 * from React context, while expected and muted statuses combine the app's config with the options
 * of the single request. Expected failures are dropped by default, whereas muted ones are still
 * logged and only carry a flag.
 */
import { useCallback } from 'react'
import { useObservabilityConfig, useProject } from '@/observability/ObservabilityApiContext'
import useObservabilityFns from '@/observability/useObservabilityFns'
import type { DataConfig } from '../client/DataConfig'
import { withoutQuery } from '../report/describeOperation'
import { logHttp } from '../report/logHttp'
import type { LogFetch } from './fetchTypes'

const unknown = '<unknown>'

/** Reports failed fetches in the same format as failed GraphQL operations. */
export function useLogFetch(
  { expectedApiErrors, mutedApiErrors }: DataConfig['observability'],
  { isExpectedLogged = false } = {},
): LogFetch {
  const fns = useObservabilityFns()
  const service = useObservabilityConfig()?.service ?? unknown
  const project = useProject() ?? unknown
  // Identity matters: a mounted fetch sends its request again when its logger changes.
  return useCallback<LogFetch>(
    ({ headers, status, statusText, url }, duration, start, end, options) => {
      // The comparison is strict: 404 in either list matches status 404, but the string "404"
      // would not.
      const errorExpected = [...expectedApiErrors, ...(options.expectedErrors ?? [])].includes(status)
      if (errorExpected && !isExpectedLogged) return
      logHttp('Fetch', fns, {
        service,
        project,
        component: unknown,
        errorCode: `HTTP ${status}`,
        errorMessage: statusText,
        errorPath: '',
        errorExpected,
        errorMuted: [...mutedApiErrors, ...(options.mutedErrors ?? [])].includes(status),
        errorSource: sourceOf(status),
        operationTag: 'http',
        operationName: withoutQuery(url),
        operationDeduplicate: false,
        operationPrefetch: false,
        operationPrefetchHit: false,
        networkDuration: duration,
        networkStart: start,
        networkEnd: end,
        networkStatus: status,
        networkActionId: null,
        networkTraceId: null,
        networkRequestId: headers.get('Request-Id'),
      })
    },
    [expectedApiErrors, mutedApiErrors, isExpectedLogged, fns, service, project],
  )
}

/**
 * Statuses below 100, such as -1 or 0, count as network failures. So 404 gives client and 503
 * gives server, while 302 or 600 falls through to the unknown label.
 */
function sourceOf(status: number): string {
  if (status < 100) return 'network'
  if (status >= 400 && status < 500) return 'client'
  return status >= 500 && status < 600 ? 'server' : unknown
}
