/*
 * Passes the current banner and its two handlers to the classic view, and renders nothing without
 * a banner.
 */
import { AccountStatusBannerView } from './AccountStatusBannerView'
import { useAccountStatusBanner } from './useAccountStatusBanner'

export function AccountStatusBanner() {
  const { banner, onDismiss, onCtaPress } = useAccountStatusBanner()
  return banner && <AccountStatusBannerView banner={banner} onDismiss={onDismiss} onCtaPress={onCtaPress} />
}
