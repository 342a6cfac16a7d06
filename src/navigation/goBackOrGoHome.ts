import { MERCHANT_HOME_PATH } from './homeHref'
import { router } from './router'

/** A link may have opened the screen with nothing beneath it. */
export function goBackOrGoHome(): void {
  if (router.canGoBack()) router.back()
  else router.replace(MERCHANT_HOME_PATH)
}
