import { usePathname } from 'expo-router'
import { useEffect, useRef } from 'react'
import { useApprovalModalState } from '@/money-management/approvals/ApprovalModalContext'
import { leaveAnyway } from '@/navigation/leaveAnyway'
import { waitForModalToClose } from '@/navigation/modalClosingTime'
import { isPathWithin } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useReauthContext } from '@/security/reauth/ReauthContext'

/** Opens the approval screen when there is an outcome to show: inside the opener's flow, or over any other screen. */
export function ApprovalModalController() {
  const state = useApprovalModalState()
  const pathname = usePathname()
  // The outcome waits: requests are held until a reauthentication ends, so its screen must stay in front.
  const { reauthenticating, presentation } = useReauthContext()
  const isReauthActive = reauthenticating || presentation !== null
  const isShown = useRef(false)

  const flow = state?.flow && isPathWithin(pathname, state.flow) ? state.flow : undefined

  useEffect(() => {
    if (!state) isShown.current = false
    // Navigates once per approval; after that the user can navigate freely.
    if (!state || isShown.current || isReauthActive) return
    if (flow) {
      isShown.current = true
      // The flow may still hold its leave guard for the request that was just refused.
      return leaveAnyway(() => router.replace(`/(signedIn)/(merchant_root)/${flow}/approvalConfirmation`))
    }
    let isCurrent = true
    const open = async () => {
      // The sheet or dialog that sent the request may still be closing.
      await waitForModalToClose()
      if (!isCurrent) return
      isShown.current = true
      // Over the settings this opens a second merchant stack, which must not bring its own tabs.
      router.navigate('/(signedIn)/(merchant_root)/approvalConfirmation', { withAnchor: false })
    }
    void open()
    return () => {
      isCurrent = false
    }
  }, [state, flow, isReauthActive])

  return null
}
