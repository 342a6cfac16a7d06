import { uncheckedHref } from '../href'
import { router } from '../router'
import { closeAllScreens, routeToWithoutBackstack } from '../routeToWithoutBackstack'
import { type DeepLinkHref, isDirectlyOpenedModalPath } from './classifyTarget'

/** Closes every open screen and shows the target. Passes all leave guards: the caller must wait for them. */
export function navigateFromDeepLink(href: DeepLinkHref): void {
  if (typeof href === 'string' && isDirectlyOpenedModalPath(href)) {
    closeAllScreens()
    router.push(uncheckedHref(href))
  } else routeToWithoutBackstack(uncheckedHref(escapeParams(href)))
}

/** expo-router decodes a param once more when a screen reads it. In a modal's query, "%26" would start a new key. */
function escapeParams(href: DeepLinkHref): DeepLinkHref {
  if (typeof href === 'string') return href
  const entries = Object.entries(href.params).map(([name, value]) => [name, value?.replaceAll('%', '%25')])
  return { ...href, params: Object.fromEntries(entries) }
}
