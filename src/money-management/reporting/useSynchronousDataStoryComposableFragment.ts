import { ApolloError, gql } from '@wisp/data'
import type { OperationErrors } from '@wisp/data/revamped/operationErrors'
import { toComposableFragment } from '@wisp/data/revamped/toComposableFragment'
import { useUNSTABLE_Fragment } from '@wisp/data/revamped/useUNSTABLE_Fragment'
import { type SuspenseV1Options, useUNSTABLE_V1Options } from '@wisp/data/v1/useUNSTABLE_V1Options'
import { useEffect, useMemo, useRef } from 'react'
import { useAnalytics } from '@/observability/useAnalytics'
import { storyFragmentErrors } from './queries/expectedErrors'
import { type BuiltParams, cleanParams } from './storyVariables'
import type { Extractor } from './useExtraction'
import {
  type StoryAnswer,
  type StoryParameters,
  type StoryResult,
  useStoryAnswer,
} from './useSynchronousDataStory'
import type {
  SynchronousDataStoryComposableFragment,
  SynchronousDataStoryComposableFragmentVariables,
} from './useSynchronousDataStoryComposableFragment.generated'

export const synchronousDataStoryComposableFragmentQuery = gql<
  SynchronousDataStoryComposableFragment,
  SynchronousDataStoryComposableFragmentVariables
>`
  query SynchronousDataStoryComposableFragment(
    $input: OpenapiGetV1ReportingExecuteDataStoryInput
    $v1Context: V1ContextInput!
  ) {
    v1ReportingExecuteDataStory(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/reporting/execute_data_story") {
      id
      columns {
        name
      }
      rows
      totalRowsCount: total_rows_count
      resultsMetadata: results_metadata {
        next_search_after
        previous_search_after
      }
    }
  }
`

export const synchronousDataStoryComposableFragment = toComposableFragment(
  synchronousDataStoryComposableFragmentQuery,
)

type ExecutionInput = { report_type: string; parameters: StoryParameters }

type Options = Omit<
  SuspenseV1Options<typeof synchronousDataStoryComposableFragmentQuery>,
  'doc' | 'variables'
> & {
  input: ExecutionInput
}

export function useGetSynchronousDataStoryComposableFragmentOptions({ input, ...options }: Options) {
  return useUNSTABLE_V1Options({
    doc: synchronousDataStoryComposableFragmentQuery,
    expectedErrors: storyFragmentErrors,
    ...options,
    component: `useSynchronousDataStory:${input.report_type}`,
    variables: { input },
  })
}

/** A data story as one fragment of a composition. Read it with `useSynchronousDataStoryFragmentResult`. */
export default function useSynchronousDataStoryComposableFragment(options: Options) {
  return useUNSTABLE_Fragment(useGetSynchronousDataStoryComposableFragmentOptions(options))
}

export function buildSynchronousDataStoryInput<Input>(
  story: { buildParams: (input: Input) => BuiltParams<StoryParameters | undefined> },
  input: Input,
): ExecutionInput {
  const { report_type, parameters: built = {} } = story.buildParams(input)
  const { parameters } = cleanParams({ report_type, parameters: built })
  const cursor = parameters.search_after
  return {
    report_type,
    parameters: Array.isArray(cursor) ? { ...parameters, search_after: cursor.map(String) } : parameters,
  }
}

type FragmentResult = Omit<ReturnType<typeof useSynchronousDataStoryComposableFragment>, 'refetch'>

type FragmentStory<Row, Input> = Pick<StoryResult<Row, Input>, 'refetch'> & {
  id: string
  project: string
  synchronousExtractor: Extractor<StoryAnswer, Row>
}

/** Gives a fragment's result the shape that `useSynchronousDataStory` returns. */
export function useSynchronousDataStoryFragmentResult<Row, Input>(
  { data, errors, isRefetching, variables }: FragmentResult,
  { id, project, synchronousExtractor, refetch }: FragmentStory<Row, Input>,
): StoryResult<Row, Input> {
  const analytics = useAnalytics()
  const loading = isRefetching || (!data && !errors)
  const loadStart = useRef<number | null>(null)
  const parameters = variables?.input?.parameters
  useEffect(() => {
    if (loading && loadStart.current === null) loadStart.current = Date.now()
    if (loading || loadStart.current === null) return
    analytics.action('execute_data_story_completed', {
      report_type: id,
      project,
      report_params: parameters,
      duration: Date.now() - loadStart.current,
      source: 'useSynchronousDataStoryFragmentResult',
    })
    loadStart.current = null
  }, [analytics, id, loading, parameters, project])
  // Screens compare errors by identity.
  const error = useMemo(() => errors && toStoryError(errors), [errors])
  return {
    ...useStoryAnswer(synchronousExtractor, data?.v1ReportingExecuteDataStory, error),
    loading,
    refetch,
  }
}

function toStoryError({ graphQlErrors, clientErrors, networkErrors }: OperationErrors): ApolloError | null {
  const first = graphQlErrors[0] ?? clientErrors[0] ?? networkErrors[0]
  if (!first) return null
  return new ApolloError({
    errorMessage: first.message,
    graphQLErrors: graphQlErrors,
    clientErrors,
    networkError: networkErrors[0],
  })
}
