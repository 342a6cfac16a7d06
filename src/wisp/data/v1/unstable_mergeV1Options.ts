/*
 * Puts a caller's options together with an operation's defaults, or passes skip through. Spread
 * order decides: a given expectedErrors replaces the default as a whole, and doc comes last so
 * that it wins.
 */
import type { AnyDocument } from '../classic/operationTypes'
import { type Skip, skip } from '../revamped/skip'
import type { SuspenseV1Options } from './useUNSTABLE_V1Options'

type Defaults<Document extends AnyDocument> = Pick<SuspenseV1Options<Document>, 'doc' | 'expectedErrors'>

/** Merges the caller's options over an operation's defaults. `doc` cannot be overridden. */
export function unstable_mergeV1Options<Document extends AnyDocument>(
  { doc, expectedErrors }: Defaults<Document>,
  options: Omit<SuspenseV1Options<Document>, 'doc'> | Skip,
): SuspenseV1Options<Document> | Skip {
  return options === skip ? skip : { expectedErrors, ...options, doc }
}
