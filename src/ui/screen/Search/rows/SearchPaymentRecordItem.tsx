/*
 * Adapts a payment record hit to the shared payment row; amount, currency and status come from
 * helpers that take the whole record.
 */
import { getCustomerDisplayName } from '@/ui/records/customer/getCustomerDisplayName'
import { getPaymentRecordStatus } from '@/ui/records/payment/status/getPaymentRecordStatus'
import {
  getPaymentRecordAmount,
  getPaymentRecordCurrency,
} from '@/ui/records/payment/status/paymentRecordAmount'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import type { HitOf } from '../SearchHit'
import { type BadgeTypes, SearchPaymentRow } from './SearchPaymentRow'

type RecordHit = HitOf<'OpenapiPaymentRecord'>

const badgeTypes: BadgeTypes = {
  succeeded: 'positive',
  failed: 'negative',
  canceled: 'negative',
  lost: 'negative',
  partially_refunded: 'warning',
  partially_captured: 'warning',
}

export function SearchPaymentRecordItem({ item, ...props }: RecordRowProps<RecordHit>) {
  const { id, customerDetails, description, created } = item
  // The row requires a number and a currency, but both helpers may give none. NaN keeps an absent
  // amount distinct from a real 0, and 'usd' stands in so that the formatter still gets a
  // currency.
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
