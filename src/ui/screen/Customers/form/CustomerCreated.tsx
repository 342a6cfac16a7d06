/*
 * Shows the success page for a new customer in one of two modes. Nested under a picker, the main
 * button and the header's close handler both dismiss the page. Otherwise the header buttons
 * dismiss it, and the main button leads on to the customer by way of `customerFlowState`.
 */
import { useNavigation } from 'expo-router'
import { useLayoutEffect } from 'react'
import { type CreatedCustomer, customerFlowState } from '@/navigation/customerFlowState'
import type { Href } from '@/navigation/href'
import { router } from '@/navigation/router'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import AndroidHeaderTextButton from '@/ui/flow/AndroidHeaderTextButton'
import IOSHeaderCloseButton from '@/ui/flow/IOSHeaderCloseButton'
import { SuccessScreen } from '@/ui/flow/SuccessScreen'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { useIntl } from '@wisp/intl'
import { customerFormMessages as messages } from './customerFormMessages'

type CustomerCreatedProps = {
  title: string
  customer: CreatedCustomer
  /** A picker opened the form, and the page leads back to it. */
  isNested: boolean
  originRoute: Href | null
}

export function CustomerCreated({ title, customer, isNested, originRoute }: CustomerCreatedProps) {
  const intl = useIntl()
  const navigation = useNavigation()
  const dismiss = useRouterSafeDismiss()
  const done = intl.formatMessage(messages.done)

  useNavigationOptions({ title, headerBackVisible: isNested, onClose: isNested ? dismiss : undefined })
  // A layout effect sets the buttons before the screen is painted. The nested case returns from
  // inside, since a hook cannot be called conditionally.
  useLayoutEffect(() => {
    if (isNested) return
    navigation.setOptions({
      headerRight: () => (
        <>
          <IOSHeaderCloseButton onPress={dismiss} />
          <AndroidHeaderTextButton text={done} onPress={dismiss} />
        </>
      ),
    })
  }, [navigation, isNested, done, dismiss])

  // The screen at the origin opens the customer when it gains focus: see `usePendingCustomerNavigation`.
  const handleGoToCustomer = () => {
    // Stored before the dismissal, because the origin looks for it on gaining focus. Without an
    // origin route, the customer list takes that part.
    customerFlowState.setPendingCustomerDetail(customer.customerId, customer.name, customer.email)
    router.dismissTo(originRoute ?? '/(signedIn)/(merchant_root)/(root)/customers')
  }

  return (
    <SuccessScreen
      title={intl.formatMessage(messages.customerCreatedSuccess)}
      actionText={isNested ? done : intl.formatMessage(messages.goToCustomer)}
      onActionPressed={isNested ? dismiss : handleGoToCustomer}
    />
  )
}
