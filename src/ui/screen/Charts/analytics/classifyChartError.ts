/**
 * Turns an unknown thrown value into one of five classes by checking its text, status code and
 * GraphQL or network fields. The first match wins, so an error whose message mentions an abort
 * stays 'cancelled' even with a status code of 500.
 */
export type ChartErrorClass = 'cancelled' | 'timeout' | 'server' | 'network' | 'unknown'

type ErrorParts = {
  name?: unknown
  message?: unknown
  statusCode?: unknown
  graphQLErrors?: unknown
  networkError?: unknown
}

export function classifyChartError(error: unknown): ChartErrorClass {
  if (typeof error !== 'object' || error === null) return 'unknown'
  const { name, message, statusCode, graphQLErrors, networkError }: ErrorParts = error
  const text = [name, message]
    .map((part) => (typeof part === 'string' ? part : ''))
    .join(' ')
    .toLowerCase()
  if (text.includes('abort') || text.includes('cancel')) return 'cancelled'
  if (text.includes('timeout')) return 'timeout'
  if (typeof statusCode === 'number' && statusCode >= 500) return 'server'
  if (graphQLErrors != null && networkError == null) return 'server'
  if (networkError != null || text.includes('network')) return 'network'
  return 'unknown'
}
