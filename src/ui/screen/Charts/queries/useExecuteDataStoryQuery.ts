import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ExecuteDataStoryQuery,
  ExecuteDataStoryQueryVariables,
} from './useExecuteDataStoryQuery.generated'

export const executeDataStoryQuery = gql<ExecuteDataStoryQuery, ExecuteDataStoryQueryVariables>`
  query ExecuteDataStoryQuery($input: OpenapiGetAjaxExecuteDataStoryInput!, $v1Context: V1ContextInput!) {
    dataStory: ajaxExecuteDataStory(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/execute_data_story") {
      id
      queryId: query_id
      columns {
        name
      }
      rows
    }
  }
`

/** Runs a named query of the backend over a range of time. */
export default function useExecuteDataStoryQuery(options?: V1QueryOptions<typeof executeDataStoryQuery>) {
  return useV1Query(executeDataStoryQuery, options)
}
