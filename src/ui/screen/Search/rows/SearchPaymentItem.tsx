import { getCustomerDisplayName } from '@/ui/screen/Customers/getCustomerDisplayName'
import type { HitOf } from '../data/SearchHit'
import { type BadgeTypes, SearchPaymentRow } from './SearchPaymentRow'
import type { SearchRowProps } from './openHit'

type PaymentHit = HitOf<'OpenapiPaymentIntent' | 'OpenapiCharge'>

const badgeTypes: BadgeTypes = {
  succeeded: 'positive',
  failed: 'negative',
  blocked: 'negative',
  canceled: 'negative',
  rerouted: 'negative',
  disputed: 'warning',
}

export function SearchPaymentItem({ item, ...props }: SearchRowProps<PaymentHit>) {
  const { id, paymentAmount, currency, customer, description, created } = item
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
