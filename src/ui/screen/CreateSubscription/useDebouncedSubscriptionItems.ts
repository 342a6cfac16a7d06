import { useMemo } from 'react'
import { useDebouncedText } from '@/utils/useDebouncedText'
import type { SubscriptionItem } from './subscriptionCreateStore'

export type SubscriptionLine = Pick<SubscriptionItem, 'priceId' | 'quantity'>

const toKey = (items: readonly SubscriptionLine[]) =>
  JSON.stringify(items.map(({ priceId, quantity }) => ({ priceId, quantity })))

/**
 * The lines once they have not changed for the delay. The list keeps its identity until then, because each new one
 * starts a request.
 */
export function useDebouncedSubscriptionItems(items: readonly SubscriptionLine[], delayMs = 200) {
  const key = toKey(items)
  const settledKey = useDebouncedText(key, delayMs)
  const lines = useMemo(() => JSON.parse(settledKey) as SubscriptionLine[], [settledKey])
  return { lines, isSettled: key === settledKey }
}
