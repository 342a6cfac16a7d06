/*
 * Fetches the account status banner, decides whether it may show, and reports what the user does
 * with it. The key from the server goes to the dismissal hook, which looks up whether this account
 * has already dismissed it. What is left after loading, errors and dismissal is both returned to
 * the caller and passed to analytics, so a view is tracked only for a banner that the caller
 * received. Dismissing changes the local state first and storage second, so the banner disappears
 * at once.
 */
import { useEffect, useRef, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { AppLogger } from '@/observability/AppLogger'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { reportQueryError } from '@/transport/errors/reportQueryError'
import { getDismissalStorage, isBannerDismissed } from './bannerDismissals'
import useAccountStatusBannerQuery from './useAccountStatusBannerQuery'
import type { AccountStatusBannerQuery } from './useAccountStatusBannerQuery.generated'

/**
 * The response is nullable at two levels, so both are removed to leave the banner object itself.
 */
export type StatusBanner = NonNullable<
  NonNullable<AccountStatusBannerQuery['v1RiskUiAccountStatusBanner']>['banner']
>

const betaHeaders = { account_status_banner_beta: 'v1' }

/** The account status banner and its actions. `banner` is null while loading, on error and once dismissed. */
export function useAccountStatusBanner() {
  const { token } = useCurrentAccount()
  const { track } = useAnalytics()
  const { openUrlExternal } = useOpenUrl()
  const { data, loading, error } = useAccountStatusBannerQuery({
    variables: { input: {}, v1Context: { betaHeaders } },
    component: 'useAccountStatusBanner',
  })
  const serverBanner = data?.v1RiskUiAccountStatusBanner?.banner ?? null
  // The key is null while loading, which keeps storage from being read for a banner that may be
  // about to change.
  const { isDismissed, isKnown, dismiss } = useDismissal(token, loading ? null : (serverBanner?.key ?? null))
  // Waits for the stored dismissal; otherwise a dismissed banner would flash on every visit.
  const banner = loading || error || isDismissed || !isKnown ? null : serverBanner

  useEffect(() => {
    if (error) reportQueryError('[AccountStatusBanner] Failed to fetch account status banner', error)
  }, [error])
  // A failed query also counts as settled, with an empty key, because no banner shows then.
  useBannerAnalytics(banner?.key ?? '', !loading && (isKnown || error !== undefined))

  return {
    banner,
    loading,
    onDismiss: () => {
      if (!serverBanner) return
      void track('account_status_banner.dismissed', { key: serverBanner.key })
      dismiss(serverBanner.key)
    },
    onCtaPress: () => {
      if (!banner?.button) return
      void track('account_status_banner.cta_clicked', { key: banner.key })
      openUrlExternal(banner.button.url).catch((failure: unknown) =>
        AppLogger.error('[AccountStatusBanner] Opening failed', { error: failure }),
      )
    },
  }
}

type Dismissal = { token: string; key: string; isDismissed: boolean }

/** Dismissals are tracked per account: another account's banner may have the same key. */
function useDismissal(token: string, key: string | null) {
  // Holds the token and key it was read for, so an answer for the previous account or banner is
  // ignored even before the effect below runs again.
  const [known, setKnown] = useState<Dismissal | null>(null)
  useEffect(() => {
    if (key === null) return
    let isCurrent = true
    void isBannerDismissed(token, key, () => isCurrent).then((isDismissed) => {
      // A read after a refetch may return a record older than the user's latest dismissal.
      const keep = (now: Dismissal | null) => now?.token === token && now.key === key && now.isDismissed
      // If the user dismisses while a read is pending and the read then yields false, the
      // dismissal in state wins.
      if (isCurrent) setKnown((now) => (keep(now) ? now : { token, key, isDismissed }))
    })
    return () => {
      isCurrent = false
    }
  }, [token, key])
  // Without a key there is nothing to look up, so the answer counts as known at once.
  const isKnown = key === null || (known?.token === token && known.key === key)
  return {
    isKnown,
    isDismissed: key !== null && isKnown && known?.isDismissed === true,
    dismiss: (bannerKey: string) => {
      // Set before the write: if storing fails, the banner still stays hidden here and the failure
      // is only logged.
      setKnown({ token, key: bannerKey, isDismissed: true })
      getDismissalStorage(token)
        .update({ bannerKey, dismissedAt: Date.now() })
        .catch((error: unknown) =>
          AppLogger.warn('[AccountStatusBanner] Failed to store the dismissal', { error }),
        )
    },
  }
}

/** Tracks each banner view and each change of banner. The key is empty while no banner shows. */
function useBannerAnalytics(key: string, isSettled: boolean): void {
  const { track } = useAnalytics()
  // Not cleared when the banner disappears, so going from "a" to no banner and back to "a" tracks
  // one view but two changes.
  const lastViewed = useRef('')
  // Null until the first settled key, which therefore never counts as a change. Dismissing "a"
  // later tracks a change from "a" to the empty key.
  const lastKey = useRef<string | null>(null)
  useEffect(() => {
    if (!isSettled) return
    if (key && key !== lastViewed.current) {
      lastViewed.current = key
      void track('account_status_banner.viewed', { key })
    }
    if (lastKey.current !== null && lastKey.current !== key) {
      void track('account_status_banner.changed', { new_key: key, old_key: lastKey.current })
    }
    lastKey.current = key
  }, [key, isSettled, track])
}
