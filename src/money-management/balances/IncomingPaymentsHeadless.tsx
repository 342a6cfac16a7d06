import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { type IncomingPayments, readIncomingPayments } from './readIncomingPayments'
import useIncomingPaymentsSummaryQuery from './useIncomingPaymentsSummaryQuery'

export type IncomingPaymentsHeadlessProps = {
  children: (result: IncomingPayments) => ReactNode
  token: CapabilityToken
  /** Asks also whether the business has a settlement reserve. */
  fetchPaymentsBalanceCapabilities?: boolean
}

/** The payments still on their way into the balance, day by day. Suspends until they are known. */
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
