/*
 * Loads a payment method and lays out its card rows, customer, payments and metadata. The card's
 * fingerprint from the first query starts the payments search, so the two requests run one after
 * the other. Both queries go to the frame in each state that shows one.
 */
import { isCardExpired } from '@/intl/displayFormatters'
import { useNow } from '@/platform/useNow'
import { CardDetails } from '@/ui/detail/CardDetails'
import { DetailFrame } from '@/ui/detail/DetailFrame'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { CustomerDetailItem } from '@/ui/records/customer/CustomerDetailItem'
import { openCustomer } from '@/ui/records/customer/openCustomer'
import { useIntl } from '@wisp/intl'
import { CardPaymentsSection, useCardPayments } from './CardPaymentsSection'
import { getCardRows } from './getCardRows'
import { paymentMethodMessages } from './paymentMethodMessages'
import usePaymentMethodQuery from './usePaymentMethodQuery'

export function PaymentMethodDetailInner({ id }: { id: string }) {
  const intl = useIntl()
  const query = usePaymentMethodQuery({
    variables: { input: { payment_method: id } },
    component: 'PaymentMethodDetail',
    notifyOnNetworkStatusChange: true,
  })
  const { data, loading, error } = query
  const method = data?.v1PaymentMethodsPaymentMethod
  const card = method?.card
  // The card is undefined during the first load, but this hook and the next still have to run
  // before the early returns.
  const isExpired = useNow((now) => isCardExpired(card?.expMonth, card?.expYear, new Date(now)))
  const payments = useCardPayments(card?.fingerprint)
  const queries = [query, payments]

  // Applies to the first load. During a refetch with a method at hand, the details stay on screen
  // and the frame shows refreshing.
  if (!method && loading) return <LoadingScreen />
  // An error replaces the content just when there is no method to show; otherwise the loaded
  // details remain.
  if (!method && error) {
    return (
      <DetailFrame loading={loading} queries={queries}>
        <MessageScreen type="error" title={intl.formatMessage(paymentMethodMessages.errorLoading)} />
      </DetailFrame>
    )
  }
  return (
    <DetailFrame loading={loading} queries={queries} refreshing={loading}>
      <CardDetails rows={getCardRows(intl, id, card, isExpired)} />
      <CustomerDetailItem
        customer={method?.customer && { ...method.customer, __typename: 'OpenapiCustomer' }}
        onPress={openCustomer}
      />
      <CardPaymentsSection payments={payments} />
      <MetadataSection metadata={method?.metadata} />
    </DetailFrame>
  )
}
