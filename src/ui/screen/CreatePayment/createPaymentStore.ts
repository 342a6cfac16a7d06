import type { StaticPath } from '@/navigation/href'

let originRoute: StaticPath | null = null

/** Placeholder: what the payment flow keeps between its steps. For now, where it returns to. */
export const createPaymentStore = {
  reset: () => void (originRoute = null),
  setOriginRoute: (route: StaticPath) => void (originRoute = route),
  getOriginRoute: () => originRoute,
}
