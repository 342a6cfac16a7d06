import type { OpenapiGetV1ReportingExecuteDataStoryInputParameters } from '@contracts/v1.generated'
import type { ApolloError } from '@wisp/data'
import type { QueryOptions } from '@wisp/data/classic/operationTypes'
import { useEffect, useRef } from 'react'
import { useAnalytics } from '@/observability/useAnalytics'
import { synchronousStoryErrors } from './queries/expectedErrors'
import useV1ReportingExecuteDataStoryQuery from './queries/useV1ReportingExecuteDataStoryQuery'
import type { V1ReportingExecuteDataStoryQuery } from './queries/useV1ReportingExecuteDataStoryQuery.generated'
import { type BuiltParams, cleanParams, createOverrideObject } from './storyVariables'
import { type Extractor, useExtraction } from './useExtraction'

export type StoryParameters = OpenapiGetV1ReportingExecuteDataStoryInputParameters
export type StoryAnswer = NonNullable<V1ReportingExecuteDataStoryQuery['v1ReportingExecuteDataStory']>

/** A position in a report. Only the server knows what its values mean. */
export type Cursor = readonly (string | number)[]

export type StoryOptions = Pick<QueryOptions<unknown, unknown>, 'skip' | 'fetchPolicy' | 'pollInterval'> & {
  zorvakAccountHeaderOverride?: string
  zorvakLivemodeHeaderOverride?: boolean
}

export type StoryResult<Row, Input> = {
  /** Undefined while there is no response. */
  result: Row[] | undefined
  totalResultCount: number | undefined
  /** Null where there is no such page. */
  resultsMetadata: { nextSearchAfter: Cursor | null; previousSearchAfter: Cursor | null }
  loading: boolean
  /** The request failed, or its response could not be read. */
  apolloError: ApolloError | null
  error: string | null
  /** Rejects when the request fails. `loading` stays false meanwhile. */
  refetch: (input?: Input) => Promise<unknown>
}

/** Runs a data story in one request. */
export function useSynchronousDataStory<Input, Row>(
  reportTypeId: string,
  project: string,
  extractor: Extractor<StoryAnswer, Row>,
  buildParams: (input: Input) => BuiltParams<StoryParameters>,
  input: Input,
  options: StoryOptions = {},
): StoryResult<Row, Input> {
  const { skip, fetchPolicy = 'cache-and-network', pollInterval } = options
  const analytics = useAnalytics()
  const loadStart = useRef<number | null>(null)
  const variables = {
    ...cleanParams(buildParams(input)),
    ...createOverrideObject(options.zorvakAccountHeaderOverride, options.zorvakLivemodeHeaderOverride),
  }
  const { data, loading, error, refetch } = useV1ReportingExecuteDataStoryQuery({
    variables,
    skip,
    fetchPolicy,
    pollInterval,
    expectedErrors: synchronousStoryErrors,
    component: `useSynchronousDataStory:${reportTypeId}`,
    onCompleted: () => {
      analytics.action('execute_data_story_completed', {
        report_type: reportTypeId,
        project,
        report_params: variables.parameters,
        duration: loadStart.current === null ? null : Date.now() - loadStart.current,
        source: 'useSynchronousDataStory',
      })
      loadStart.current = null
    },
  })
  useEffect(() => {
    if (loading) loadStart.current = Date.now()
  }, [loading])
  return {
    ...useStoryAnswer(extractor, data?.v1ReportingExecuteDataStory, error),
    loading,
    // The query keeps its `v1Context`, in which the overrides are merged with the screen's account and mode.
    refetch: (changed) => refetch(changed === undefined ? undefined : cleanParams(buildParams(changed))),
  }
}

/** The part of a story's result that comes from its response. */
export function useStoryAnswer<Row>(
  extractor: Extractor<StoryAnswer, Row>,
  answer: StoryAnswer | null | undefined,
  requestError: ApolloError | null | undefined,
): Omit<StoryResult<Row, never>, 'loading' | 'refetch'> {
  const extraction = useExtraction(extractor, answer)
  const apolloError = requestError ?? extraction?.error ?? null
  return {
    result: extraction?.rows,
    totalResultCount: answer?.totalRowsCount ?? extraction?.rows.length,
    resultsMetadata: {
      nextSearchAfter: toCursor(answer?.resultsMetadata?.next_search_after),
      previousSearchAfter: toCursor(answer?.resultsMetadata?.previous_search_after),
    },
    apolloError,
    error: apolloError?.message ?? null,
  }
}

const toCursor = (value: unknown) => (Array.isArray(value) && value.length > 0 ? (value as Cursor) : null)
