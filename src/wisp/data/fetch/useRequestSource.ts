import { useObservabilityConfig, useProject } from '@/observability/ObservabilityApiContext'
import { Headers } from '../Headers'
import type { HeaderRecord } from '../FetchFunction'
import { getRequestSourceHeader, getRequestSourceInformation, REQUEST_SOURCE_HEADER } from '../requestSource'
import type { FetchOptions } from './fetchTypes'

/** Returns a builder for the header that tells the backend which part of the app sent a request. */
export function useRequestSource(): (component?: string) => string {
  const service = useObservabilityConfig()?.service
  const project = useProject()
  return (component) => getRequestSourceHeader(getRequestSourceInformation({ service, project, component }))
}

/** Adds the request source header, unless the caller already set it. */
export function withRequestSource(source: string, headers: FetchOptions['headers']): HeaderRecord {
  const result = new Headers(headers)
  if (!result.has(REQUEST_SOURCE_HEADER)) result.set(REQUEST_SOURCE_HEADER, source)
  return result.getFetchHeaders()
}
