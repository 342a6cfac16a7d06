import { randomUUID } from 'expo-crypto'
import { useMemo } from 'react'
import { onSessionChange } from '@/session/provider/sessionResets'
import { createStore } from '@/storage/createStore'
import { playLightImpact } from '@/ui/kit/playLightImpact'

export type SubscriptionItem = {
  priceId: string
  productId: string
  productName: string
  /** The amount's text when the price was picked. */
  formattedPrice: string | null
  currency: string
  /** Minor units. */
  unitAmount: number | null
  quantity: number
  interval: string
  intervalCount: number
}

/** What all prices of one subscription share. The first pick sets it. */
export type SubscriptionBillingConstraints = Pick<SubscriptionItem, 'interval' | 'intervalCount' | 'currency'>

export type SubscriptionCreateState = {
  /** Identifies one run of the flow in its analytics events. */
  flowId: string
  /** Unix seconds. */
  startTime: number
  /** By price id, in the order of the picks. */
  items: Record<string, SubscriptionItem>
  /** Null exactly when there are no items. */
  constraints: SubscriptionBillingConstraints | null
}

const startRun = (): SubscriptionCreateState => ({
  flowId: randomUUID(),
  startTime: Math.floor(Date.now() / 1000),
  items: {},
  constraints: null,
})

const store = createStore(startRun())

export const resetSubscriptionCreateStore = (): void => store.set(startRun())

onSessionChange(resetSubscriptionCreateStore)

function selectPrice(item: SubscriptionItem): void {
  playLightImpact()
  const { priceId, interval, intervalCount, currency } = item
  store.setValue((state) => {
    state.items[priceId] = item
    state.constraints ??= { interval, intervalCount, currency }
  })
}

function deselectPrice({ priceId }: { priceId: string }): void {
  playLightImpact()
  store.setValue((state) => {
    delete state.items[priceId]
    if (Object.keys(state.items).length === 0) state.constraints = null
  })
}

/** What has been picked for a new subscription, and the operations on it. */
export function useSubscriptionCreateStore() {
  const selection = store.useSelector((state) => state)
  return useMemo(
    () => ({
      selection,
      selectPrice,
      deselectPrice,
      quantityForPrice: (priceId: string) => selection.items[priceId]?.quantity ?? 0,
    }),
    [selection],
  )
}
