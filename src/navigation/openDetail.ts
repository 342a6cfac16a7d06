import { StackActions } from 'expo-router/react-navigation'
import { useOptionalAppPhase } from '@/session/phase/AppStateContext'
import { isCardholderOnlyUser } from '@/session/records/isCardholderOnlyUser'
import type { DetailKind, DetailRouteParams } from './DetailRouteParams'
import { findOwnerBeneath } from './findOwnerBeneath'
import { getNavigationContainer } from './getNavigationContainer'
import { detailHref, idParam } from './paths'
import { router } from './router'

/**
 * Opens a record in the stack in front: a tab's, or recent activity's. A detail never opens inside a flow: the flow
 * closes, and the detail opens in the tab beneath, or in home.
 */
export function openDetail<Kind extends DetailKind>(kind: Kind, params: DetailRouteParams<Kind>): void {
  const container = getNavigationContainer()
  const beneath = findOwnerBeneath(container?.getRootState())
  for (const { stackKey, count } of beneath?.covers ?? []) {
    container?.dispatch({ ...StackActions.pop(count), target: stackKey })
  }
  const { [idParam(kind)]: id = '' } = params as Record<string, string | undefined>
  router.push(detailHref<DetailKind>(beneath?.owner ?? 'home', kind, id, params))
}

/**
 * For rows that a cardholder-only user sees too. Null for them: they may not open the account's details, so their rows
 * are not pressable.
 */
export function useOpenDetail(): typeof openDetail | null {
  const phase = useOptionalAppPhase()
  const session = phase && 'session' in phase ? phase.session : null
  return isCardholderOnlyUser(session?.user) ? null : openDetail
}
