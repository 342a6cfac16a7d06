/*
 * Stores the customer for a check deposit and closes the screen. The customer comes either from a
 * tap in the picker or from one just created elsewhere, and both go through choose, which acts
 * once.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback, useRef } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { customerFlowState } from '@/navigation/customerFlowState'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { type CheckScanCustomer, checkScanStore } from '@/ui/records/check/checkScanStore'
import { ChooseCustomer } from '@/ui/screen/Customers/picker/ChooseCustomer'

export function CheckScanChooseCustomer() {
  const { track } = useAnalytics()
  const dismiss = useRouterSafeDismiss()
  // A second tap can come while the screen closes.
  const isChosen = useRef(false)

  const choose = useCallback(
    ({ id, name, email }: CheckScanCustomer) => {
      // A ref changes at once, whereas state would still hold the old value for a tap before the
      // next render.
      if (isChosen.current) return
      isChosen.current = true
      checkScanStore.setSelectedCustomer({ id, name, email })
      const { flowId } = checkScanStore.getState()
      void track('check_scan.customer_selected', { flow_id: flowId, customer_id: id })
      dismiss()
    },
    [track, dismiss],
  )
  useFocusEffect(
    useCallback(() => {
      // Runs whenever the screen gains focus, so it finds a customer created on a screen above
      // this one.
      const created = customerFlowState.consumePendingCustomerSelection()
      if (created) choose({ id: created.customerId, name: created.name, email: created.email })
    }, [choose]),
  )

  return (
    <ChooseCustomer
      originRoute="/(signedIn)/(merchant_root)/checkScan/chooseCustomer"
      onCustomerSelected={choose}
    />
  )
}
