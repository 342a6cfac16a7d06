import { Platform } from 'react-native'
import { isFlowOpen } from '../findOwnerBeneath'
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

/** Longer than a modal screen takes to slide away. */
const closingTime = 700

/**
 * Closes what covers the tabs before a link opens. If a modal screen opens while one of another stack still slides away,
 * iOS does not show it, nor any later one.
 */
export async function closeFlows(): Promise<void> {
  if (Platform.OS !== 'ios' || !isFlowOpen()) return
  closeAllScreens()
  await new Promise((resolve) => setTimeout(resolve, closingTime))
}
