import { type Skip, skip } from '@wisp/data'
import type { AnyDocument } from '@wisp/data/classic/operationTypes'
import type { RevampedV2Options } from './useV2Options'

type Defaults<Document extends AnyDocument> = Pick<RevampedV2Options<Document>, 'doc' | 'expectedErrors'>

/** An operation's own defaults under what its caller asks for; the document stays the operation's. */
export function mergeV2Options<Document extends AnyDocument>(
  { doc, expectedErrors }: Defaults<Document>,
  options: Omit<RevampedV2Options<Document>, 'doc'> | Skip,
): RevampedV2Options<Document> | Skip {
  return options === skip ? skip : { expectedErrors, ...options, doc }
}
