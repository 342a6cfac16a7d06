/*
 * Connects the card id of the route and a feature flag to the wallet dialog. Closing leads to the
 * card's page in the tab that owns the route: "/cards/ic_1" in the cards tab, otherwise
 * "/balances/cards/ic_1". The key remounts the dialog for another card, so no state carries over.
 */
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { AddToAppleWallet } from './AddToAppleWallet'

export function AddToAppleWalletScreen() {
  const { cardId = '' } = useRouteParams('/cards/[cardId]/add-to-apple-wallet')
  const enabled = useHasFeatureFlag('ivro_mobile_cardora_apple_pay_app_provisioning_enabled')
  const isInCardsTab = useNavigationRouteOwner() === 'cards'
  // An opened link has no card's page beneath it.
  const close = () =>
    router.dismissTo({
      pathname: isInCardsTab ? '/cards/[cardId]' : '/balances/cards/[cardId]',
      params: { cardId },
    })
  return (
    <AddToAppleWallet
      key={cardId}
      cardId={cardId}
      features={{ applePayPushProvisioning: { enabled } }}
      onDismiss={close}
    />
  )
}
