import { getNavigationContainer } from './getNavigationContainer'
import { homeHref } from './homeHref'
import { router } from './router'

/** A flow that a link opened may be the only screen there is. */
export function dismissOrGoHome(): void {
  if (router.canDismiss()) router.dismiss()
  else router.replace(homeHref(isCardholderApp()))
}

/** Of the two roots, only the one that belongs to the signed-in person exists. */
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
