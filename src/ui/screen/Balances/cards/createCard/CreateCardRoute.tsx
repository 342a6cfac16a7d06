/*
 * Decides whether the create-card form may be shown. The feature flag comes first, then the mobile
 * token, then the permission to create cards; failing the first leads to the balances page,
 * failing the last to a message. Past these checks the form runs inside the flow's provider, and
 * the flow closes once a card is created.
 */
import { useEffect } from 'react'
import { CreateCardFlowProvider } from '@/money-management'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useFlow } from '@/navigation/useFlow'
import { AppLogger } from '@/observability/AppLogger'
import { useFeatureFlagV2 } from '@/session/access/useFeatureFlagV2'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import useMobileV1PermissionsQuery from '@/transport/tokens/useMobileV1PermissionsQuery'
import { useLastGoodValue } from '@/transport/tokens/usePermissions'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { CreateCard } from './CreateCard'
import { createCardMessages as messages } from './createCardMessages'
import { narrowToCreateCards } from './createCardToken'

export function CreateCardRoute() {
  const { hasLoaded } = useFeatureFlagV2()
  const isEnabled = useHasFeatureFlag('ivro_mobile_holdra_create_card_flow_enabled')
  // Redirects only once the flags have loaded. Before that, a flag that reads as off proves
  // nothing, and a user who has it would be sent away.
  if (hasLoaded && !isEnabled) return <NotEnabled />
  // The key joins the token's id and live mode. A change of either remounts the content and drops
  // the kept token and the typed form; a renewed token with the same two values leaves them alone.
  return (
    <WithMobileToken>
      {(token) => <CreateCardRouteContent key={`${token.ID} ${token.LIVE_MODE}`} token={token} />}
    </WithMobileToken>
  )
}

function NotEnabled() {
  // Logged from an effect, so that rendering again does not repeat the warning.
  useEffect(
    () => AppLogger.warn('Create card flow is not enabled for this user, redirecting to balances page'),
    [],
  )
  return <RedirectTo path="/(signedIn)/(merchant_root)/(root)/balances" />
}

function CreateCardRouteContent({ token }: { token: CapabilityToken }) {
  const merchantCountry = useCurrentAccount().address?.country ?? ''
  const currency = useDefaultCurrency()
  const flow = useFlow()
  const currentToken = narrowToCreateCards(token)
  // A phone that stays offline gets a token without permissions. The form must outlast it: it keeps what was typed, and
  // the request for a card that may already exist.
  const createToken = useLastGoodValue(!currentToken, currentToken)
  // Reached only while no token since the mount has had the permission. Once one has, that token
  // is kept and the form stays.
  if (!createToken) return <NoAccess />
  return (
    <CreateCardFlowProvider>
      <CreateCard
        token={createToken}
        merchantCountry={merchantCountry}
        preferredBalanceCurrency={currency}
        cardCurrency={currency}
        onCardCreated={flow.close}
      />
    </CreateCardFlowProvider>
  )
}

function NoAccess() {
  const intl = useIntl()
  // The first token lacks the permissions that are still loading.
  const { loading } = useMobileV1PermissionsQuery({ component: 'CreateCard' })
  return loading ? <LoadingScreen /> : <MessageScreen subtitle={intl.formatMessage(messages.noAccess)} />
}
