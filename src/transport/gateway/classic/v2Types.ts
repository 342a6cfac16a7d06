import type {
  AnyDocument,
  ContextOptions,
  DataOf,
  LazyQueryOptions,
  Mutate,
  MutationOptions,
  QueryOptions,
  RunOptions,
  VariablesOf,
} from '@wisp/data/classic/operationTypes'
import type { CapabilityToken } from '../../tokens/CapabilityToken'

export type MaybeToken = CapabilityToken | null | undefined

/** The hooks fill `v2Context` in from the token. */
export type V2VariablesOf<Document> = Omit<VariablesOf<Document>, 'v2Context'> & {
  v2Context?: Record<string, never>
}

/** The token sets the operation's scope. Skip the operation if there is no token with the required permissions. */
type WithToken<Options> = Omit<Options, 'token'> & { token?: MaybeToken }

/** The options of an operation's own hook: `V2QueryOptions<typeof payoutMethodsQuery>`. */
export type V2QueryOptions<Document extends AnyDocument> = WithToken<
  QueryOptions<DataOf<Document>, V2VariablesOf<Document>>
>
/** The token is passed with each call instead. */
export type V2LazyQueryOptions<Document extends AnyDocument> = Omit<
  LazyQueryOptions<DataOf<Document>, V2VariablesOf<Document>>,
  'token'
>
export type V2MutationOptions<Document extends AnyDocument> = Omit<
  MutationOptions<DataOf<Document>, V2VariablesOf<Document>>,
  'token'
>

export type V2RunOptions<Document extends AnyDocument> = WithToken<RunOptions<V2VariablesOf<Document>>>
export type V2MutateOptions<Document extends AnyDocument> = WithToken<
  Omit<MutationOptions<DataOf<Document>, V2VariablesOf<Document>>, keyof ContextOptions>
>
export type V2Mutate<Document extends AnyDocument> = (
  options?: V2MutateOptions<Document> | null,
) => ReturnType<Mutate<DataOf<Document>, never>>
