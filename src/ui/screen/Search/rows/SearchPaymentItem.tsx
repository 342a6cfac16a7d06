/*
 * Adapts a payment intent or charge hit to the props of the shared payment row and supplies the
 * badge colours for its statuses.
 */
import { getCustomerDisplayName } from '@/ui/records/customer/getCustomerDisplayName'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import type { HitOf } from '../SearchHit'
import { type BadgeTypes, SearchPaymentRow } from './SearchPaymentRow'

type PaymentHit = HitOf<'OpenapiPaymentIntent' | 'OpenapiCharge'>

const badgeTypes: BadgeTypes = {
  succeeded: 'positive',
  failed: 'negative',
  blocked: 'negative',
  canceled: 'negative',
  rerouted: 'negative',
  disputed: 'warning',
}

export function SearchPaymentItem({ item, ...props }: RecordRowProps<PaymentHit>) {
  const { id, paymentAmount, currency, customer, description, created } = item
  // A charge has its outcome directly, a payment intent through its latest charge, which may be
  // missing. With no outcome the status below is `displayStatus`.
  const outcome = item.__typename === 'OpenapiCharge' ? item.outcome : item.latestCharge?.outcome
  return (
    <SearchPaymentRow
      {...props}
      id={id}
      amount={paymentAmount}
      currency={currency}
      payer={getCustomerDisplayName(customer, id)}
      description={description}
      created={created}
      status={outcome?.type === 'rerouted' ? 'rerouted' : item.displayStatus}
      badgeTypes={badgeTypes}
    />
  )
}
