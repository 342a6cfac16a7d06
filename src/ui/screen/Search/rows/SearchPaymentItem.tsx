import { getCustomerValue } from '@/ui/screen/Payments/detail/getCustomerValue'
import type { SearchHit } from '../data/SearchHit'
import { type BadgeTypes, SearchPaymentRow } from './SearchPaymentRow'
import type { SearchRowProps } from './openHit'

type PaymentHit = Extract<SearchHit, { __typename: 'OpenapiPaymentIntent' | 'OpenapiCharge' }>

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
      payer={customer ? getCustomerValue(customer) : id}
      description={description}
      created={created}
      status={outcome?.type === 'rerouted' ? 'rerouted' : item.displayStatus}
      badgeTypes={badgeTypes}
    />
  )
}
