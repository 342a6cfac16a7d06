import { useFocusEffect } from 'expo-router'
import { useCallback, useRef } from 'react'
import { pathToDetail } from '@/navigation/paths'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { CustomerDetailItem } from '@/ui/screen/Customers/CustomerDetailItem'
import { useIntl } from '@wisp/intl'
import { paymentMessages as messages } from './paymentMessages'
import { canAssignPaymentIntentCustomer } from './paymentRules'
import type { Payer } from './usePayer'
import type { Payment } from './usePayment'

type PaymentCustomerSectionProps = { payment: Payment; payer: Payer }

export function PaymentCustomerSection({ payment, payer }: PaymentCustomerSectionProps) {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  const rights = useCurrentAccount().full_permission_set
  const { paymentIntent, refetch } = payment
  const { customer, guestCustomer, isLoadingGuest } = payer
  const canWrite = rights?.includes('payment_intent_write') ?? false
  const canAssign = canAssignPaymentIntentCustomer(paymentIntent, canWrite, !guestCustomer, isLoadingGuest)

  // The customer assignment flow returns no result, so the payment is refetched when it closes.
  const isAssigning = useRef(false)
  const readAssigned = useCallback(() => {
    if (!isAssigning.current) return
    isAssigning.current = false
    refetch()
  }, [refetch])
  useFocusEffect(readAssigned)

  const open = (customerId: string, name?: string | null, email?: string | null) =>
    router.push({ pathname: pathToDetail(owner, 'customer'), params: { customerId, name, email } })
  const assign = () => {
    isAssigning.current = true
    router.push({
      pathname: '/(signedIn)/(merchant_root)/customerAssignment',
      params: { paymentId: paymentIntent?.id },
    })
  }

  return (
    <CustomerDetailItem
      customer={customer}
      onPress={({ id, name, email }) => open(id, name, email)}
      guestCustomer={guestCustomer}
      onGuestCustomerPress={({ id, contact }) => open(id, contact?.name, contact?.email)}
      hideNoCustomerRow={canAssign || isLoadingGuest}
      headerAction={
        canAssign && (
          <LumoPressableText
            typography="body.medium.emphasized"
            color="color.text.action.primary"
            onPress={assign}
          >
            {intl.formatMessage(messages.addCustomer)}
          </LumoPressableText>
        )
      }
    />
  )
}
