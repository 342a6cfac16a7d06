import type { StaticPath } from '@/navigation/href'

let originRoute: StaticPath | null = null

/** Placeholder for the state shared between the payment flow's steps. For now, only the route to return to. */
export const createPaymentStore = {
  reset: () => void (originRoute = null),
  setOriginRoute: (route: StaticPath) => void (originRoute = route),
  getOriginRoute: () => originRoute,
}
