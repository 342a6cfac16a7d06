import type { ApolloCache, TypedDocumentNode } from '@apollo/client'
import { isWithin } from '@/utils/isWithin'
import { getDataResets } from '../client/dataResets'
import { getChangeCount } from '../client/links/changes'
import { getOperationKey } from '../client/links/operationKey'

/** A screen that opens sooner than this many ms after a query was sent does not renew it, unless something was changed. */
const recentMs = 30_000

type Request = { at: number; changeCount: number }
type Target = [ApolloCache, TypedDocumentNode<unknown, Record<string, unknown>>, Record<string, unknown>]

const sent = new WeakMap<ApolloCache, Map<string, Request>>()

const isRecent = ({ at, changeCount }: Request) => isWithin(at, recentMs) && changeCount === getChangeCount()

const keyOf = (...[cache, query, variables]: Target) =>
  getOperationKey({ query, variables }, getDataResets(cache))

export function markSent(...target: Target): void {
  const [cache] = target
  const requests = sent.get(cache) ?? new Map<string, Request>()
  sent.set(cache, requests)
  // A chart has other variables each time, so the old ones would add up.
  for (const [key, request] of requests) if (!isRecent(request)) requests.delete(key)
  requests.set(keyOf(...target), { at: Date.now(), changeCount: getChangeCount() })
}

export const forget = (...target: Target) => void sent.get(target[0])?.delete(keyOf(...target))

export function isRecentlySent(...target: Target): boolean {
  const request = sent.get(target[0])?.get(keyOf(...target))
  return request !== undefined && isRecent(request)
}
