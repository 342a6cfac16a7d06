import type { ApolloCache, TypedDocumentNode } from '@apollo/client'
import { isWithin } from '@/utils/isWithin'
import { getDataResets } from '../client/dataResets'
import { getChangeCount } from '../client/links/changes'
import { getOperationKey } from '../client/links/operationKey'

type Request = { at: number; changeCount: number }
type Target = [ApolloCache, TypedDocumentNode<unknown, Record<string, unknown>>, Record<string, unknown>]

const keyOf = (...[cache, query, variables]: Target) =>
  getOperationKey({ query, variables }, getDataResets(cache))

/** Remembers the requests of the last `ms` milliseconds, until something is changed. */
function rememberRequests(ms: number) {
  const sent = new WeakMap<ApolloCache, Map<string, Request>>()
  const isRecent = ({ at, changeCount }: Request) => isWithin(at, ms) && changeCount === getChangeCount()
  return {
    mark: (...target: Target): void => {
      const [cache] = target
      const requests = sent.get(cache) ?? new Map<string, Request>()
      sent.set(cache, requests)
      // A chart has other variables each time, so the old ones would add up.
      for (const [key, request] of requests) if (!isRecent(request)) requests.delete(key)
      requests.set(keyOf(...target), { at: Date.now(), changeCount: getChangeCount() })
    },
    forget: (...target: Target) => void sent.get(target[0])?.delete(keyOf(...target)),
    has: (...target: Target): boolean => {
      const request = sent.get(target[0])?.get(keyOf(...target))
      return request !== undefined && isRecent(request)
    },
  }
}

/** A screen that opens while its query is among these does not renew it. */
export const recentRequests = rememberRequests(30_000)

/** While a list is among these, a renewal reads only its first page. Each one keeps it here for five more minutes. */
export const currentLists = rememberRequests(5 * 60_000)
