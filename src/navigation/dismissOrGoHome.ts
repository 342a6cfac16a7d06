import { getNavigationContainer } from './getNavigationContainer'
import { homeHref } from './homeHref'
import { router } from './router'

/** Falls back to the home screen, because a flow opened by a link may be the only screen. */
export function dismissOrGoHome(): void {
  if (router.canDismiss()) router.dismiss()
  else router.replace(homeHref(isCardholderApp()))
}

/** Of the merchant and cardholder roots, only the signed-in user's is registered. */
function isCardholderApp(): boolean {
  let state: FocusedState | undefined = getNavigationContainer()?.getRootState()
  while (state && !state.routeNames?.includes('(cardholder_root)')) {
    state = state.routes[state.index ?? state.routes.length - 1]?.state
  }
  return state !== undefined
}

type FocusedState = {
  routeNames?: readonly string[] | undefined
  index?: number | undefined
  routes: readonly { state?: FocusedState | undefined }[]
}
