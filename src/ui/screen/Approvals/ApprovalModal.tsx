import { useNavigation } from 'expo-router'
import type { NavigationAction } from 'expo-router/react-navigation'
import { useEffect, useEffectEvent, useState } from 'react'
import { useApprovalModalState } from '@/money-management/approvals/ApprovalModalContext'
import { useFlow } from '@/navigation/useFlow'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { DarklaunchTokenPermissionEnforcement } from '@/transport/tokens/DarklaunchTokenPermissionEnforcement'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import {
  ApprovalModalErrorCodeContext,
  ApprovalRequestConfirmationModal,
} from './ApprovalRequestConfirmationModal'

type Props = {
  /** What closing leaves: this screen, or the whole flow that holds it. */
  dismissal?: 'screen' | 'modal'
}

const permissions = { Mutation_v1ApprovalsApprovalRequestsReasonId: true } as const

/** Shows the outcome of an action that met an approval rule. Every way out leaves first, then ends the modal. */
export function ApprovalModal({ dismissal = 'screen' }: Props) {
  const state = useApprovalModalState()
  const navigation = useNavigation()
  const [closing, setClosing] = useState<{ heldAction?: NavigationAction }>()
  const flow = useFlow()
  const endModal = () => state?.onClose()
  const closeFlow = useRouterSafeModalDismiss(endModal)

  const requestClose = (heldAction?: NavigationAction) => {
    if (!state) return
    setClosing((begun) => begun ?? { heldAction })
    if (dismissal === 'modal') closeFlow()
  }

  useLeaveGuard(state !== null && !closing, ({ action, isHeldBack }) => {
    if (isHeldBack) requestClose(action)
    // The screen goes without its close sequence. A modal left pending would hide every later one.
    else endModal()
  })

  // In an effect: the guard has to be lifted first.
  const closeScreen = useEffectEvent((heldAction?: NavigationAction) => {
    if (heldAction) navigation.dispatch(heldAction)
    else flow.close()
    endModal()
  })
  useEffect(() => {
    if (closing && dismissal === 'screen') closeScreen(closing.heldAction)
  }, [closing, dismissal])

  const onClose = () => requestClose()
  useNavigationOptions({ onClose, headerBackVisible: false })
  if (!state) return null

  return (
    <ApprovalModalErrorCodeContext value={state.errorCode}>
      <WithMobileToken>
        {(rootToken) => (
          <DarklaunchTokenPermissionEnforcement
            token={rootToken}
            permissions={permissions}
            routeName="kelmor-mobile-app"
            componentName="ApprovalRequestConfirmationModal"
          >
            {(token) => <ApprovalRequestConfirmationModal {...state} token={token} onClose={onClose} />}
          </DarklaunchTokenPermissionEnforcement>
        )}
      </WithMobileToken>
    </ApprovalModalErrorCodeContext>
  )
}
