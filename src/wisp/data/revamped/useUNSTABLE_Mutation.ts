/*
 * Runs a mutation outside the render cycle and reports its outcome through a promise. The returned
 * callback prepares the document, variables and context, hands them to the link executor, and on a
 * result writes the memory cache, starts invalidation and then resolves. Data and errors travel
 * together in the outcome, so callers branch on `errors` and need no catch for failures the
 * executor reports.
 */
import { useCallback, useState } from 'react'
import { useStable } from '@/utils/useStable'
import type { AnyDocument, ContextOptions, DataOf, VariablesOf } from '../classic/operationTypes'
import { withIdempotencyKey } from '../classic/withIdempotencyKey'
import { NO_ANSWER } from '../errors'
import { getOperationName, hasAnswer } from '../readDocument'
import { addTypename } from './addTypename'
import type { ExecutionResult } from './client/ApolloLinkExecutor'
import { useDataRevamp } from './DataRevampContext'
import { getApolloContext } from './getApolloContext'
import { type OperationErrors, toClientErrors } from './operationErrors'
import { useDataContext } from './useDataContext'
import { type InvalidationOptions, useUNSTABLE_InvalidateTopLevelFields } from './useInvalidateTopLevelFields'

export type SuspenseMutationOptions<Document extends AnyDocument> = Pick<
  ContextOptions,
  'component' | 'expectedErrors'
> & {
  doc: Document
  /** Root fields to invalidate after a success. */
  invalidateTopLevelFields?: readonly string[]
  invalidateTopLevelFieldsOptions?: InvalidationOptions
}

/** `data` is only guaranteed when there are no errors: check `errors` first. */
export type SuspenseMutationOutcome<Data> =
  { data: Data; errors: null } | { data: Data | null; errors: OperationErrors }

/** Returns a function that runs the mutation. On failure its promise resolves with `errors` instead of rejecting. */
export function useUNSTABLE_Mutation<Document extends AnyDocument>({
  doc,
  component,
  ...options
}: SuspenseMutationOptions<Document>) {
  const { apolloLinkExecutor, memoryCache } = useDataRevamp().client
  const dataContext = useDataContext()
  const invalidate = useUNSTABLE_InvalidateTopLevelFields()
  // Callers may pass these options as inline literals, so they are stabilized to keep the callback
  // below from changing on each render.
  const invalidateTopLevelFields = useStable(options.invalidateTopLevelFields)
  const invalidateTopLevelFieldsOptions = useStable(options.invalidateTopLevelFieldsOptions)
  // State keeps the array from the first render, so an inline list does not change the callback.
  // Lists passed on later renders have no effect.
  const [expectedErrors] = useState(options.expectedErrors ?? [])
  // Screens run it from effects, so it keeps its identity.
  return useCallback(
    ({ variables: given }: { variables: VariablesOf<Document> }) => {
      const document = addTypename(doc)
      const operationName = getOperationName(doc) || 'CouldNotFindMutationName'
      const operation = {
        type: 'MUTATION' as const,
        operationName,
        expectedErrors,
        unsafeExpectAllErrors: false,
      }
      // The variables returned here, not the given ones, are used for both the request and the
      // cache write, so the two agree.
      const { variables, context } = withIdempotencyKey(
        document,
        given as Record<string, unknown>,
        getApolloContext(dataContext, operation, component),
      )
      return new Promise<SuspenseMutationOutcome<DataOf<Document>>>((resolve) => {
        const onResult = ({ data, errors, isLate }: ExecutionResult) => {
          // A late result or an empty `{}` neither touches the cache nor triggers invalidation,
          // but it still goes on to resolve the promise.
          if (data && Object.keys(data).length > 0 && !isLate) {
            memoryCache.writeMutation(document, variables, data)
            // Not awaited: the mutation resolves without waiting for the refetches that the
            // invalidation starts.
            if (invalidateTopLevelFields?.length)
              void invalidate(invalidateTopLevelFields, invalidateTopLevelFieldsOptions)
          }
          // A response with neither errors nor an answer to the document would look like a
          // success, so it is turned into a client error. When the response is not silent,
          // `silence` is false and the original `errors` pass through, including null.
          const isSilent = !errors && !(data && hasAnswer(document, data))
          const silence = isSilent && toClientErrors(new Error(NO_ANSWER))
          resolve({ data, errors: silence || errors } as SuspenseMutationOutcome<DataOf<Document>>)
        }
        apolloLinkExecutor.execute(document, variables, context, onResult)
      })
    },
    [
      apolloLinkExecutor,
      memoryCache,
      dataContext,
      invalidate,
      expectedErrors,
      doc,
      component,
      invalidateTopLevelFields,
      invalidateTopLevelFieldsOptions,
    ],
  )
}
