/*
 * Joins a report run, its paged results, an extractor and the frontend cache into one hook result.
 * The built parameters, account and mode form a request, which `useReportRun` turns into a run;
 * once that has succeeded, its query id fetches the page at `offset`, and the extractor makes rows
 * of it. The cache is read before the run, because a hit under "cache-first" means that no run is
 * created. Under "cache-and-network" cached rows fill in as long as there are no fresh ones.
 */
import { ApolloError, type BaseToken } from '@wisp/data'
import { useV1Context } from '@wisp/data/v1/V1Context'
import { useMemo } from 'react'
import { useAnalytics } from '@/observability/useAnalytics'
import { useReports } from '@/observability/useReports'
import { useStable } from '@/utils/useStable'
import { cache } from './DataStoryCache'
import usePollTabuloPaginatedV2Query from './queries/usePollTabuloPaginatedV2Query'
import { convertDataToCompletedTabuloQueryState, type QueryState } from './queryState'
import { type BuiltParams, cleanParams, createOverrideObject } from './storyVariables'
import { type Extractor, useExtraction } from './useExtraction'
import { reportingTags, type RunParameters, useReportRun } from './useReportRun'

export type DataStoryOptions = {
  skip?: boolean
  /** "cache-first" and "cache-and-network" use the `DataStoryCache`. */
  fetchPolicy?: string
  /** Changing it or `limit` fetches another page of the same run. */
  offset?: number
  /**
   * With the default of 1000, an `offset` of 2000 gives the third page.
   */
  limit?: number
  /** False only creates the run. */
  shouldFetchResults?: boolean
  /**
   * Takes the place of the context's account as the owner of the run and of the cached rows.
   */
  zorvakAccountHeaderOverride?: string
  token?: BaseToken | null
}

/** Runs a slow report: creates a run, waits for it, and returns one page of its rows. */
export function useDataStory<Input, Row>(
  _reportTypeId: string,
  project: string,
  extractor: Extractor<QueryState, Row>,
  buildParams: (input: Input) => BuiltParams<RunParameters>,
  input: Input,
  options: DataStoryOptions = {},
) {
  const { skip = false, fetchPolicy, offset = 0, limit = 1000, shouldFetchResults = true, token } = options
  const analytics = useAnalytics()
  const reports = useReports()
  const context = useV1Context()
  const override = createOverrideObject(options.zorvakAccountHeaderOverride)
  // The effect that creates the run depends on this object. Account and mode are part of it
  // because the same parameters need another run there.
  const request = useStable({
    variables: { ...cleanParams(buildParams(input)), ...override },
    livemode: context.liveMode === 'FORCE_LIVE',
    effectiveAccountId: options.zorvakAccountHeaderOverride ?? context.accountId ?? null,
  })
  const { variables, ...owner } = request
  // `offset` and `limit` belong here but not in `request`: another page needs its own cache entry,
  // yet must not create another run.
  const cacheKey = { ...variables, ...owner, offset, limit }
  const usesCache = fetchPolicy === 'cache-first' || fetchPolicy === 'cache-and-network'
  const cached = usesCache ? cache.get<Row>(cacheKey) : null
  // Cached rows can still be shown while `skip` is set, if the policy uses the cache.
  const isSettled = skip || (fetchPolicy === 'cache-first' && cached !== null)

  // With no results to fetch there is nothing to wait for, so the run is created but not polled.
  const run = useReportRun(request, { skip: isSettled, shouldPoll: shouldFetchResults, token })
  // The id stored with cached rows counts only when no new run is due. Under "cache-and-network"
  // it stays empty until the new run has one, even while cached rows are shown.
  const queryId = run.queryId ?? (isSettled ? cached?.queryId : undefined) ?? ''
  const results = usePollTabuloPaginatedV2Query({
    variables: { id: queryId, limit, offset, ...override },
    fetchPolicy: 'no-cache',
    component: 'useDataStory',
    token,
    skip: isSettled || !shouldFetchResults || !run.hasSucceeded,
    onCompleted: (data) => onResults(data.v1TabuloQueriesReportingQueryResults),
  })
  const loading = run.loading || results.loading
  // Hides the last page while another run or page loads, so that old rows are not returned as the
  // answer to a new request.
  const page = loading ? undefined : results.data?.v1TabuloQueriesReportingQueryResults
  // A new state would extract and report again.
  const state = useMemo(() => page && convertDataToCompletedTabuloQueryState(page), [page])
  const extraction = useExtraction(extractor, state)
  const fresh = extraction &&
    state && { rows: extraction.rows, totalRowCount: state.value.row_count, queryId }

  function onResults(result: object | null) {
    if (!result) {
      reports.error(new Error('useDataStory query result returned null data'), {
        tags: reportingTags,
        extras: { queryId, result },
      })
    }
    analytics.action('report_run_created_from_tillbook', {
      report_type: variables.reportType,
      project,
      report_params: variables.parameters,
      duration: millisecondsSince(run.startedAt),
      frontend_cache_used: usesCache,
      cache_used: false,
      query_id: queryId,
      source: 'hook',
    })
    // Rows whose extraction reported an error are kept out of the cache.
    if (usesCache && fresh && !extraction.error) cache.set(cacheKey, fresh)
  }

  const failure = extraction?.error?.message ?? run.failure
  // Screens compare errors by identity.
  const failureError = useMemo(() => (failure ? new ApolloError({ errorMessage: failure }) : null), [failure])
  const requestError = run.requestError ?? results.error
  const shown = fresh ?? cached
  // With both a failure and a request error, `apolloError` gives the request error and `error` the
  // failure. A total of 0 comes out as null.
  return {
    result: shown?.rows ?? null,
    totalResultCount: shown?.totalRowCount || null,
    loading,
    progressPercentage: run.progressPercentage,
    apolloError: requestError ?? failureError,
    /** Empty after a network failure: check `apolloError`. */
    error: failure ?? requestError?.graphQLErrors.map(({ message }) => message).join('\n') ?? null,
    ...(queryId && { metadata: { queryId } }),
  }
}

const millisecondsSince = (start: number | undefined) => (start === undefined ? null : Date.now() - start)
