/*
 * Turns gateway options that hold a token into the data library's Suspense options, whose
 * variables hold the matching v2Context. A skip passes through untouched.
 */
import { type Skip, skip } from '@wisp/data'
import type { AnyDocument } from '@wisp/data/classic/operationTypes'
import type { SuspenseQueryOptions } from '@wisp/data/revamped/SuspenseQueryOptions'
import type { MaybeToken, V2VariablesOf } from '../classic/v2Types'
import { getV2Context } from '../getV2Context'

export type RevampedV2Options<Document extends AnyDocument> = Omit<
  SuspenseQueryOptions<Document>,
  'token' | 'variables'
> & { token?: MaybeToken; variables?: V2VariablesOf<Document> }

/** Builds the options for composable fragments. Not a hook, despite its name. */
export function useV2Options<Document extends AnyDocument>(
  options: RevampedV2Options<Document> | Skip,
): SuspenseQueryOptions<Document> | Skip {
  // Includes liveMode, unlike the context that useV2Query passes to withV2Context.
  return options === skip ? skip : withV2Context(options, getV2Context(options.token))
}

/**
 * Shared with useV2Query. The context is written last, so it replaces any v2Context among the
 * caller's variables.
 */
export const withV2Context = <Document extends AnyDocument>(
  options: RevampedV2Options<Document>,
  v2Context: object,
) => ({ ...options, variables: { ...options.variables, v2Context } }) as SuspenseQueryOptions<Document>

export { useV2Options as useUNSTABLE_V2Options }
