import type { AnyDocument } from '../classic/operationTypes'
import type { Skip } from './skip'
import { type SuspenseQueryOptions, useUNSTABLE_Query } from './useUNSTABLE_Query'

// Placeholder: each fragment asks for itself, instead of reading from the root query of its composition.
export function useUNSTABLE_Fragment<Document extends AnyDocument>(
  options: SuspenseQueryOptions<Document> | Skip,
) {
  return useUNSTABLE_Query(options)
}
