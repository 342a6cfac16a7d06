import { skipToken, useSuspenseQuery } from '@apollo/client/react'
import { parse } from 'graphql'
import type { AnyDocument, ContextOptions, DataOf, VariablesOf } from '../classic/operationTypes'
import { useGetApolloContext } from '../classic/useGetApolloContext'
import { toApolloError } from '../errors'
import { type OperationErrors, toOperationErrors } from './operationErrors'
import { type Skip, skip } from './skip'

export type SuspenseQueryOptions<Document extends AnyDocument> = ContextOptions & {
  doc: Document
  variables?: VariablesOf<Document>
}

export type SuspenseQueryResult<Document extends AnyDocument> = {
  data: DataOf<Document> | null
  errors: OperationErrors | null
  isRefetching: boolean
  refetch: () => void
  variables: VariablesOf<Document> | undefined
}

const noOptions = {}
const noDocument = parse('{ __typename }')

// Placeholder: suspends and reads, without polling, retries, a time to go stale, or raising unexpected errors.
export function useUNSTABLE_Query<Document extends AnyDocument>(
  options: SuspenseQueryOptions<Document> | Skip,
): SuspenseQueryResult<Document> {
  const given = options === skip ? undefined : options
  const context = useGetApolloContext(given ?? noOptions)
  const { data, error, networkStatus, refetch } = useSuspenseQuery<DataOf<Document>, Record<string, unknown>>(
    (given?.doc ?? noDocument) as never,
    given ? { variables: given.variables as never, context, errorPolicy: 'all' } : skipToken,
  )
  return {
    data: (data as DataOf<Document> | undefined) ?? null,
    errors: toOperationErrors(error && toApolloError(error)),
    isRefetching: networkStatus === 4,
    refetch: () => void (given && refetch()),
    variables: given?.variables,
  }
}
