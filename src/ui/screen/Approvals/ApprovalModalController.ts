import { usePathname } from 'expo-router'
import { useEffect, useRef } from 'react'
import { useApprovalModalState } from '@/money-management/approvals/ApprovalModalContext'
import { leaveAnyway } from '@/navigation/leaveAnyway'
import { isPathWithin } from '@/navigation/paths'
import { router } from '@/navigation/router'

/** Opens the approval screen when there is an outcome to show: inside the opener's flow, or over any other screen. */
export function ApprovalModalController() {
  const state = useApprovalModalState()
  const pathname = usePathname()
  const isShown = useRef(false)

  useEffect(() => {
    if (!state) isShown.current = false
    // Navigates once per approval; after that the user can navigate freely.
    if (!state || isShown.current) return
    isShown.current = true
    const { flow } = state
    if (flow && isPathWithin(pathname, flow)) {
      // The flow may still hold its leave guard for the request that was just refused.
      leaveAnyway(() => router.replace(`/(signedIn)/(merchant_root)/${flow}/approvalConfirmation`))
    } else router.navigate('/(signedIn)/(merchant_root)/approvalConfirmation')
  }, [state, pathname])

  return null
}
