import { useCallback } from 'react'
import type { AnyDocument, ContextOptions, DataOf, VariablesOf } from '../classic/operationTypes'
import { useMutation } from '../classic/useMutation'
import { type OperationErrors, toOperationErrors } from './operationErrors'

export type SuspenseMutationOptions<Document extends AnyDocument> = ContextOptions & { doc: Document }

type Outcome<Document> = { data: DataOf<Document> | null; errors: OperationErrors | null }

// Placeholder: writes and never rejects, without outdating what is cached.
export function useUNSTABLE_Mutation<Document extends AnyDocument>({
  doc,
  ...options
}: SuspenseMutationOptions<Document>) {
  const [run] = useMutation<DataOf<Document>, Record<string, unknown>>(doc as never, options)
  return useCallback(
    async ({ variables }: { variables: VariablesOf<Document> }): Promise<Outcome<Document>> => {
      const { data, error } = await run({ variables: variables as Record<string, unknown> })
      return { data: data ?? null, errors: toOperationErrors(error) }
    },
    [run],
  )
}
