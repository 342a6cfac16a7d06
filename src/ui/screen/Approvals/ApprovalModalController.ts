import { usePathname } from 'expo-router'
import { useEffect, useRef } from 'react'
import { useApprovalModalState } from '@/money-management/approvals/ApprovalModalContext'
import { isPathWithin } from '@/navigation/paths'
import { router } from '@/navigation/router'

const flows = ['createPayment', 'createSubscription', 'refund'] as const

/** Opens the approval screen when there is an outcome to show: inside the current flow, or over any other screen. */
export function ApprovalModalController() {
  const isPending = useApprovalModalState() !== null
  const pathname = usePathname()
  const isShown = useRef(false)

  useEffect(() => {
    if (!isPending) isShown.current = false
    // Navigates once per approval; after that the user can navigate freely.
    if (!isPending || isShown.current) return
    isShown.current = true
    const flow = flows.find((name) => isPathWithin(pathname, name))
    if (flow) router.replace(`/(signedIn)/(merchant_root)/${flow}/approvalConfirmation`)
    else router.navigate('/(signedIn)/(merchant_root)/approvalConfirmation')
  }, [isPending, pathname])

  return null
}
