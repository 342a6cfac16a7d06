/*
 * Shows who paid, be it a customer, a guest or bare contact details, by handing the payer's data
 * to `CustomerDetailItem`. It also works out whether a customer may be assigned to the payment,
 * and if so adds a header link that opens the assignment screen with the payment intent's id.
 */
import { router } from '@/navigation/router'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { CustomerDetailItem } from '@/ui/records/customer/CustomerDetailItem'
import { openCustomer } from '@/ui/records/customer/openCustomer'
import { useIntl } from '@wisp/intl'
import { paymentMessages as messages } from './paymentMessages'
import { canAssignPaymentIntentCustomer } from './paymentRules'
import type { Payer } from './usePayer'
import type { Payment } from './usePayment'

type PaymentCustomerSectionProps = { payment: Payment; payer: Payer }

export function PaymentCustomerSection({ payment, payer }: PaymentCustomerSectionProps) {
  const intl = useIntl()
  const rights = useCurrentAccount().full_permission_set
  const { paymentIntent } = payment
  const { customer, guestCustomer, contact, isLoadingGuest } = payer
  // An account without a permission set counts as one that may not write.
  const canWrite = rights?.includes('payment_intent_write') ?? false
  // `!guestCustomer` can also be true while the guest is still loading, so the loading flag is
  // passed along to tell the two cases apart.
  const canAssign = canAssignPaymentIntentCustomer(paymentIntent, canWrite, !guestCustomer, isLoadingGuest)
  const assign = () =>
    router.push({
      pathname: '/(signedIn)/(merchant_root)/customerAssignment',
      params: { paymentId: paymentIntent?.id },
    })

  // The "no customer" row stays hidden while a guest loads, as it could prove wrong a moment
  // later. On a guest press, `id` comes after the spread contact, so the guest's id wins over a
  // field of the same name.
  return (
    <CustomerDetailItem
      customer={customer}
      onPress={openCustomer}
      guestCustomer={guestCustomer}
      onGuestCustomerPress={({ id, contact }) => openCustomer({ ...contact, id })}
      contact={contact}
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
