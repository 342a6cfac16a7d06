import { StackActions } from 'expo-router/react-navigation'
import { useOptionalAppPhase } from '@/session/phase/AppStateContext'
import { isCardholderOnlyUser } from '@/session/records/isCardholderOnlyUser'
import type { DetailKind, DetailRouteParams } from './DetailRouteParams'
import { findOwnerBeneath } from './findOwnerBeneath'
import { getNavigationContainer } from './getNavigationContainer'
import { detailHref } from './paths'
import { router } from './router'

type OpenDetail = <Kind extends DetailKind>(kind: Kind, params: DetailRouteParams<Kind>) => void

/** A detail never opens inside a flow: the flow closes, and the detail opens in the tab beneath, or in home. */
const openDetail: OpenDetail = (kind, params) => {
  const container = getNavigationContainer()
  const beneath = findOwnerBeneath(container?.getRootState())
  for (const { stackKey, count } of beneath?.covers ?? []) {
    container?.dispatch({ ...StackActions.pop(count), target: stackKey })
  }
  const { [`${kind}Id`]: id = '' } = params as Record<string, string | undefined>
  router.push(detailHref<DetailKind>(beneath?.owner ?? 'home', kind, id, params))
}

/** Null for cardholder-only users: they may not open the account's details, so their rows are not pressable. */
export function useOpenDetail(): OpenDetail | null {
  const phase = useOptionalAppPhase()
  const session = phase && 'session' in phase ? phase.session : null
  return isCardholderOnlyUser(session?.user) ? null : openDetail
}
