import { getCustomerDisplayName } from '@/ui/screen/Customers/getCustomerDisplayName'
import { getPaymentRecordStatus } from '@/ui/screen/Payments/status/getPaymentRecordStatus'
import {
  getPaymentRecordAmount,
  getPaymentRecordCurrency,
} from '@/ui/screen/Payments/status/paymentRecordAmount'
import type { HitOf } from '../data/SearchHit'
import { type BadgeTypes, SearchPaymentRow } from './SearchPaymentRow'
import type { SearchRowProps } from './openHit'

type RecordHit = HitOf<'OpenapiPaymentRecord'>

const badgeTypes: BadgeTypes = {
  succeeded: 'positive',
  failed: 'negative',
  canceled: 'negative',
  lost: 'negative',
  partially_refunded: 'warning',
  partially_captured: 'warning',
}

export function SearchPaymentRecordItem({ item, ...props }: SearchRowProps<RecordHit>) {
  const { id, customerDetails, description, created } = item
  return (
    <SearchPaymentRow
      {...props}
      id={id}
      amount={getPaymentRecordAmount(item) ?? NaN}
      currency={getPaymentRecordCurrency(item) ?? 'usd'}
      payer={getCustomerDisplayName(customerDetails, id)}
      description={description}
      created={created}
      status={getPaymentRecordStatus(item)}
      badgeTypes={badgeTypes}
    />
  )
}
