/*
 * Obtains a token, reads the card's id from the route and shows that card in the classic or the
 * new look.
 */
import { useRouteParams } from '@/navigation/useRouteParams'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useNewUI } from '@/session/access/useNewUI'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { CardDetails, NewCardDetails } from './CardDetails'

/** The same page in the balances tab and in the cards tab. */
export const CardDetailsScreenWrapper = () => (
  <WithMobileToken>{(token) => <CardDetailsScreen token={token} />}</WithMobileToken>
)

function CardDetailsScreen({ token }: { token: CapabilityToken }) {
  const { cardId = '' } = useRouteParams('/cards/[cardId]')
  const enabled = useHasFeatureFlag('ivro_mobile_cardora_apple_pay_app_provisioning_enabled')
  const Details = useNewUI() ? NewCardDetails : CardDetails
  // The `key` mounts the page afresh for another card, so that state such as an open freeze
  // confirmation does not carry over from the one before.
  return (
    <Details
      key={cardId}
      cardId={cardId}
      token={token}
      features={{ applePayPushProvisioning: { enabled } }}
    />
  )
}
