import { useFocusEffect, useNavigation } from 'expo-router'
import { useCallback, useLayoutEffect } from 'react'
import { getDeepLinkDetailHref } from '@/navigation/deepLinks/getDeepLinkDetailHref'
import { router } from '@/navigation/router'
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useRouteParams } from '@/navigation/useRouteParams'
import { AppLogger } from '@/observability/AppLogger'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { BalancesWrapper } from './overview/BalancesWrapper'
import { useBalancesTitle, useCachedBalancesTitle, useKnownBalancesTitle } from './useBalancesTitle'

/** The balances tab. */
export function BalancesIndex() {
  useBalancesDeepLink()
  usePendingCustomerNavigation('balances')
  return (
    <>
      <HeaderTitle />
      <ActivationWrapper>
        <WithMobileToken>
          {(token, _scopeId, { accountToken, liveMode }) => (
            <>
              <BalancesTitleOwner />
              <BalancesWrapper key={`${accountToken} ${liveMode}`} token={token} />
            </>
          )}
        </WithMobileToken>
      </ActivationWrapper>
    </>
  )
}

/** Opens the detail that a link names. Only once: on return, the tab stays. */
function useBalancesDeepLink() {
  const { deepLinkDetail } = useRouteParams('/balances')
  // Memoized: a new callback would re-run the focus effect.
  useFocusEffect(
    useCallback(() => {
      if (!deepLinkDetail) return
      router.setParams<'/balances'>({ deepLinkDetail: undefined })
      const href = getDeepLinkDetailHref('balances', deepLinkDetail)
      if (href) router.push(href)
      else AppLogger.warn('[Deep Link] Ignoring invalid balances detail descriptor')
    }, [deepLinkDetail]),
  )
}

// These two are components, so that the screen does not re-render when the title arrives.

function BalancesTitleOwner() {
  useBalancesTitle('BalancesIndex')
  return null
}

function HeaderTitle() {
  const navigation = useNavigation()
  const isActivated = useIsAccountActivated()
  const known = useKnownBalancesTitle()
  const anyway = useCachedBalancesTitle()
  const title = known ?? (isActivated ? '' : anyway)
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])
  return null
}
