import { onSessionChange } from '@/session/provider/sessionResets'
import type { Href } from './href'

export type CreatedCustomer = { customerId: string; name: string; email: string }

const initial = {
  originRoute: null as Href | null,
  pendingDetail: null as CreatedCustomer | null,
  pendingSelection: null as CreatedCustomer | null,
  shouldReturnCreatedCustomer: false,
  isNestedFlow: false,
}

let notes = { ...initial }

/** State shared between the customer form and the screens around it. Not reactive: read it when needed. */
export const customerFlowState = {
  getOriginRoute: () => notes.originRoute,
  setOriginRoute: (route: Href) => void (notes.originRoute = route),
  clearOriginRoute: () => void (notes.originRoute = null),
  setPendingCustomerDetail: (customerId: string, name: string, email: string) =>
    void (notes.pendingDetail = { customerId, name, email }),
  getPendingCustomerDetail: () => notes.pendingDetail,
  clearPendingCustomerDetail: () => void (notes.pendingDetail = null),
  setShouldReturnCreatedCustomer: (flag: boolean) => void (notes.shouldReturnCreatedCustomer = flag),
  shouldReturnCreatedCustomerToCaller: () => notes.shouldReturnCreatedCustomer,
  setPendingCustomerSelection: (customer: CreatedCustomer) => void (notes.pendingSelection = customer),
  consumePendingCustomerSelection: () => {
    const selection = notes.pendingSelection
    notes.pendingSelection = null
    return selection
  },
  setIsNestedFlow: (flag: boolean) => void (notes.isNestedFlow = flag),
  getIsNestedFlow: () => notes.isNestedFlow,
  reset: () => void (notes = { ...initial }),
}

// A customer just created in one account must not open after a switch to another.
onSessionChange(customerFlowState.reset)
