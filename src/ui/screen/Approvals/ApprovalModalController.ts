import { usePathname } from 'expo-router'
import { useEffect, useRef } from 'react'
import { useApprovalModalState } from '@/money-management/approvals/ApprovalModalContext'
import { isPathWithin } from '@/navigation/paths'
import { router } from '@/navigation/router'

const flows = ['createPayment', 'createSubscription', 'refund'] as const

/** Takes the person to what there is to tell: within the flow that they are in, or over any other screen. */
export function ApprovalModalController() {
  const isPending = useApprovalModalState() !== null
  const pathname = usePathname()
  const isShown = useRef(false)

  useEffect(() => {
    if (!isPending) isShown.current = false
    // Once for each: from then on the person goes where they like.
    if (!isPending || isShown.current) return
    isShown.current = true
    const flow = flows.find((name) => isPathWithin(pathname, name))
    if (flow) router.replace(`/(signedIn)/(merchant_root)/${flow}/approvalConfirmation`)
    else router.navigate('/(signedIn)/(merchant_root)/approvalConfirmation')
  }, [isPending, pathname])

  return null
}
