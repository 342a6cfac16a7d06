import type { AnyDocument } from '../classic/operationTypes'
import { type Skip, skip } from '../revamped/skip'
import type { SuspenseV1Options } from './useUNSTABLE_V1Options'

type Defaults<Document extends AnyDocument> = Pick<SuspenseV1Options<Document>, 'doc' | 'expectedErrors'>

/** An operation's own defaults under what its caller asks for; the document stays the operation's. */
export function unstable_mergeV1Options<Document extends AnyDocument>(
  { doc, expectedErrors }: Defaults<Document>,
  options: Omit<SuspenseV1Options<Document>, 'doc'> | Skip,
): SuspenseV1Options<Document> | Skip {
  return options === skip ? skip : { expectedErrors, ...options, doc }
}
