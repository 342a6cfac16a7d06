import type {
  AnyDocument,
  DataOf,
  LazyQueryOptions,
  MutationOptions,
  QueryOptions,
  VariablesOf,
} from '../classic/operationTypes'
import type { V1ContextInput } from './V1Context'

/** The hooks fill `v1Context` in; a caller gives only what differs for this call. */
export type V1VariablesOf<Document> = Omit<VariablesOf<Document>, 'v1Context' | 'idempotencyKey'> & {
  v1Context?: V1ContextInput
  idempotencyKey?: string
}

/** The options of an operation's own hook: `V1QueryOptions<typeof payoutsListQuery>`. */
export type V1QueryOptions<Document extends AnyDocument> = QueryOptions<
  DataOf<Document>,
  V1VariablesOf<Document>
>
export type V1LazyQueryOptions<Document extends AnyDocument> = LazyQueryOptions<
  DataOf<Document>,
  V1VariablesOf<Document>
>
export type V1MutationOptions<Document extends AnyDocument> = MutationOptions<
  DataOf<Document>,
  V1VariablesOf<Document>
>
