import { isFlowOpen } from '../findOwnerBeneath'
import { getModalClosingTime, waitForModalToClose } from '../modalClosingTime'
import { uncheckedHref } from '../href'
import { router } from '../router'
import { closeAllScreens, routeToWithoutBackstack } from '../routeToWithoutBackstack'
import { type DeepLinkHref, isDirectlyOpenedModalPath } from './classifyTarget'

/** Closes every open screen and shows the target. Passes all leave guards: the caller must wait for them. */
export function navigateFromDeepLink(href: DeepLinkHref): void {
  if (typeof href === 'string' && isDirectlyOpenedModalPath(href)) {
    closeAllScreens()
    router.push(uncheckedHref(href))
  } else routeToWithoutBackstack(uncheckedHref(href))
}

/** Closes what covers the tabs before a link opens, and waits until the link may open a modal screen. */
export async function closeFlows(): Promise<void> {
  if (getModalClosingTime() === 0 || !isFlowOpen()) return
  closeAllScreens()
  await waitForModalToClose()
}
