import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { type IncomingPayments, readIncomingPayments } from './readIncomingPayments'
import useIncomingPaymentsSummaryQuery from './useIncomingPaymentsSummaryQuery'

export type IncomingPaymentsHeadlessProps = {
  children: (result: IncomingPayments) => ReactNode
  token: CapabilityToken
  /** Also fetches whether the business has a settlement reserve. */
  fetchPaymentsBalanceCapabilities?: boolean
}

/** Provides the pending payments by day. Suspends while they load. */
export function IncomingPaymentsHeadless({
  children,
  token,
  fetchPaymentsBalanceCapabilities = false,
}: IncomingPaymentsHeadlessProps) {
  const { data } = useIncomingPaymentsSummaryQuery({
    token,
    component: 'IncomingPaymentsHeadless',
    variables: fetchPaymentsBalanceCapabilities
      ? { input: { fetch_payments_balance_capabilities: true } }
      : {},
  })
  return children(readIncomingPayments(data, fetchPaymentsBalanceCapabilities))
}
