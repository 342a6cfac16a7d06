import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { customerFlowState } from './customerFlowState'
import { fullPathToDetail } from './paths'
import type { RouteOwner } from './routeOwner'
import { router } from './router'

/** Opens the customer that a form over the tabs has just created, in the stack of the screen it returned to. */
export function usePendingCustomerNavigation(owner: RouteOwner): void {
  // A new function would run the effect again.
  const openPendingCustomer = useCallback(() => {
    const customer = customerFlowState.getPendingCustomerDetail()
    if (!customer) return
    customerFlowState.clearPendingCustomerDetail()
    router.push({ pathname: fullPathToDetail(owner, 'customer'), params: customer })
  }, [owner])
  useFocusEffect(openPendingCustomer)
}
