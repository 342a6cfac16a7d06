import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { router } from '@/navigation/router'

/** Opened by a link, the onboarding has nothing beneath it. */
export function leaveOnboarding(): void {
  if (router.canGoBack()) router.back()
  else router.replace(MERCHANT_HOME_PATH)
}
