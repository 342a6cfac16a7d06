import { MERCHANT_HOME_PATH } from '@/shell/homeHref'
import { router } from './router'

/** A flow that a link opened may be the only screen there is. */
export function dismissOrGoHome(): void {
  if (router.canDismiss()) router.dismiss()
  else router.replace(MERCHANT_HOME_PATH)
}
