import { type Skip, skip } from '@wisp/data'
import type { AnyDocument } from '@wisp/data/classic/operationTypes'
import { useUNSTABLE_Query } from '@wisp/data/revamped/useUNSTABLE_Query'
import { getApiKeyFromToken, getIdFromToken } from '../../tokens/tokenFields'
import { type RevampedV2Options, withV2Context } from './useV2Options'

/** Suspends until the gateway responds. Unlike the classic hook, it sends no mode: the token's id implies it. */
export function useV2Query<Document extends AnyDocument>(options: RevampedV2Options<Document> | Skip) {
  return useUNSTABLE_Query(
    options === skip
      ? skip
      : withV2Context(options, {
          apiKey: getApiKeyFromToken(options.token),
          id: getIdFromToken(options.token),
        }),
  )
}
