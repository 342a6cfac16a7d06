import { randomUUID } from 'expo-crypto'
import type { Href } from '@/navigation/href'
import { onSessionChange } from '@/session/provider/sessionResets'

export type PaymentCustomer = { id: string; name: string | null; email: string | null }

const initial = {
  flowId: null as string | null,
  originRoute: null as Href | null,
  customer: null as PaymentCustomer | null,
  /** Minor units. */
  amount: null as number | null,
  currency: null as string | null,
  description: null as string | null,
}

let state = { ...initial }

/**
 * Placeholder for the state shared between the payment flow's steps. For now, only what the screens around the flow
 * use: nothing sets the amount, currency or description yet.
 */
export const createPaymentStore = {
  reset: () => void (state = { ...initial }),
  setOriginRoute: (route: Href) => void (state.originRoute = route),
  getOriginRoute: () => state.originRoute,
  setCustomer: (customer: PaymentCustomer) => void (state.customer = customer),
  getCustomer: () => state.customer,
  getFlowId: () => (state.flowId ??= randomUUID()),
  getAmount: () => state.amount,
  getCurrency: () => state.currency,
  getDescription: () => state.description,
}

// One account's customer must not be charged in another.
onSessionChange(createPaymentStore.reset)
