/*
 * Puts together the balances tab: it handles links into the tab, sets the header title and shows
 * the balances once the account is activated and a token is there. The title parts render nothing
 * and run only for their hooks. `BalancesWrapper` is keyed by account and mode, so a switch of
 * either starts it afresh and carries no state over.
 */
import { useNavigation } from 'expo-router'
import { useLayoutEffect } from 'react'
import { useDeepLinkDetail } from '@/navigation/deepLinks/useDeepLinkDetail'
import { usePendingCustomerNavigation } from '@/navigation/usePendingCustomerNavigation'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useIsAccountActivated } from '@/session/access/accountPredicates'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { ActivationWrapper } from '@/ui/screen/Activation/ActivationWrapper'
import { BalancesWrapper } from './overview/BalancesWrapper'
import { useBalancesTitle, useCachedBalancesTitle, useKnownBalancesTitle } from './useBalancesTitle'

/** The balances tab. */
export function BalancesIndex() {
  useDeepLinkDetail('balances', useRouteParams('/balances').deepLinkDetail)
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

// These two are components, so that the screen does not re-render when the title arrives.

function BalancesTitleOwner() {
  useBalancesTitle('BalancesIndex')
  return null
}

/**
 * Sits outside the activation and token wrappers, so the header has its title whatever they show.
 */
function HeaderTitle() {
  const navigation = useNavigation()
  const isActivated = useIsAccountActivated()
  const known = useKnownBalancesTitle()
  const anyway = useCachedBalancesTitle()
  // A known title wins. Until there is one, an activated account gets an empty title, and any
  // other gets the cached one.
  const title = known ?? (isActivated ? '' : anyway)
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])
  return null
}
