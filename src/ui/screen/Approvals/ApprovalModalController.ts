import { usePathname } from 'expo-router'
import { useEffect, useRef } from 'react'
import { useApprovalModalState } from '@/money-management/approvals/ApprovalModalContext'
import { leaveAnyway } from '@/navigation/leaveAnyway'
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

  useEffect(() => {
    if (!state) isShown.current = false
    // Navigates once per approval; after that the user can navigate freely.
    if (!state || isShown.current || isReauthActive) return
    isShown.current = true
    const { flow } = state
    if (flow && isPathWithin(pathname, flow)) {
      // The flow may still hold its leave guard for the request that was just refused.
      leaveAnyway(() => router.replace(`/(signedIn)/(merchant_root)/${flow}/approvalConfirmation`))
    } else {
      // Over the settings this opens a second merchant stack, which must not bring its own tabs.
      router.navigate('/(signedIn)/(merchant_root)/approvalConfirmation', { withAnchor: false })
    }
  }, [state, pathname, isReauthActive])

  return null
}
