import { type Skip, skip } from '@wisp/data'
import type { AnyDocument } from '@wisp/data/classic/operationTypes'
import type { RevampedV2Options } from './useV2Options'

type Defaults<Document extends AnyDocument> = Pick<RevampedV2Options<Document>, 'doc' | 'expectedErrors'>

/** Merges an operation's defaults with the caller's options. The caller's win, except for the document. */
export function mergeV2Options<Document extends AnyDocument>(
  { doc, expectedErrors }: Defaults<Document>,
  options: Omit<RevampedV2Options<Document>, 'doc'> | Skip,
): RevampedV2Options<Document> | Skip {
  return options === skip ? skip : { expectedErrors, ...options, doc }
}
