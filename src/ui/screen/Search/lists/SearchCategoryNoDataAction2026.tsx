/*
 * Offers a button that starts the creation flow matching an empty category. The tab key picks a
 * button component, which checks where needed whether the user may create such an object, and
 * otherwise renders nothing. A press prepares the flow's shared state, if it has any, and then
 * navigates.
 */
import { DSButton } from '@/design-system/button/DSButton'
import { useCanCreatePayout } from '@/money-management/payouts/useCanCreatePayout'
import { customerFlowState } from '@/navigation/customerFlowState'
import { router } from '@/navigation/router'
import { useEnablement } from '@/session/access/enablements'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { resetPaymentLinkCreateStore } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import { type MessageDescriptor, useIntl } from '@wisp/intl'
import { messages } from '../searchMessages'
import type { PagedTabKey } from '../searchObjects'
import { searchResultsHref } from '../searchResultsRoute'

const root = '/(signedIn)/(merchant_root)'
const source = 'empty_state'
const labels = messages.categoryNoDataAction

/** The button that creates a category's first object, where the app can and the user may. */
export function SearchCategoryNoDataAction2026({ tabKey }: { tabKey: PagedTabKey }) {
  // Each button is a component of its own, so its hooks run only for its own tab and their order
  // stays fixed. Tabs without a creation flow here get no button.
  switch (tabKey) {
    case 'payments':
      return <CreatePaymentButton />
    case 'customers':
      return <CreateCustomerButton />
    case 'payment_links':
      return <CreatePaymentLinkButton />
    case 'payouts':
      return <CreatePayoutButton />
    default:
      return null
  }
}

function CreatePaymentButton() {
  if (!useEnablement('CreatePayment').isEnabled) return null
  const start = () => {
    // The reset clears what an earlier flow left behind and has to come before `setOriginRoute`,
    // or it could wipe the route just set. Navigation comes last, so the new screen starts with
    // the prepared state.
    createPaymentStore.reset()
    createPaymentStore.setOriginRoute(searchResultsHref('payments'))
    router.push({ pathname: `${root}/createPayment`, params: { source } })
  }
  return <ActionButton label={labels.payments} onPress={start} />
}

function CreateCustomerButton() {
  const start = () => {
    customerFlowState.reset()
    customerFlowState.setOriginRoute(searchResultsHref('customers'))
    router.push(`${root}/customerForm`)
  }
  return <ActionButton label={labels.customers} onPress={start} />
}

function CreatePaymentLinkButton() {
  if (!useEnablement('CreatePaymentLink').isEnabled) return null
  const start = () => {
    resetPaymentLinkCreateStore()
    router.push(`${root}/createPaymentLink`)
  }
  return <ActionButton label={labels.paymentLinks} onPress={start} />
}

function CreatePayoutButton() {
  // The hook answers two questions at once: null means no button, and any other value is the
  // currency handed to the payout screen.
  const currency = useCanCreatePayout()
  if (currency === null) return null
  const start = () => router.push({ pathname: `${root}/createPayout`, params: { currency, source } })
  return <ActionButton label={labels.payouts} onPress={start} />
}

/**
 * Calls `useIntl` here because the buttons above may return early, after which they could not call
 * another hook.
 */
function ActionButton({ label, onPress }: { label: MessageDescriptor; onPress: () => void }) {
  return <DSButton type="tertiary" size="small" label={useIntl().formatMessage(label)} onPress={onPress} />
}
