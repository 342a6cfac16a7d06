import { type Analytics, useAnalytics } from '@/analytics/useAnalytics'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { getSearchMode, type ListContext } from '../events/searchEvents'
import { useSearchResultsAnalytics } from '../events/useSearchResultsAnalytics'
import { usePublishLoading } from '../searchStores'

/** What the screen gives every one of its lists. */
export type SearchListProps = {
  /** Whether the list's tab is the current one. Otherwise it renders and requests nothing. */
  isFocused: boolean
  surface?: string
  activeFilterIds?: readonly string[]
  /** Defaults to the shared loading store. */
  onLoadingChange?: (loading: boolean) => void
}

type Report = ListContext & {
  query: string
  newUI: boolean
  isFocused: boolean
  /** The request's input. */
  input: object
  list: { data?: readonly unknown[]; loading: boolean; fetchingMore: boolean; error?: unknown }
  /** The total, where the response has one. */
  count?: number
  /** The text has changed, but has not been requested yet. */
  isPending?: boolean
  onLoadingChange?: (loading: boolean) => void
}

/** Reports a list's request: a toast when it fails, and in the 2026 look the bar's spinner and the analytics. */
export function useReportResults({
  newUI,
  isFocused,
  input,
  list: { data, loading, fetchingMore, error },
  count,
  isPending = false,
  onLoadingChange,
  ...context
}: Report): Analytics {
  const analytics = useAnalytics()
  useToastOnError(isFocused && loading, isFocused ? error : undefined)
  usePublishLoading(newUI && isFocused && (loading || isPending), onLoadingChange)
  useSearchResultsAnalytics({
    ...context,
    analytics,
    mode: getSearchMode(context.query),
    loading: newUI && loading,
    fetchingMore,
    hasSettledData: data !== undefined,
    error,
    resultCount: count ?? data?.length ?? 0,
    requestIdentity: JSON.stringify({ input }),
  })
  return analytics
}
