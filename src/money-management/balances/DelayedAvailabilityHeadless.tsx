/*
 * Looks up the transactions of one flow and passes the result of getDelayedAvailability to a
 * render function. The query is skipped without permission or for flows that cannot be delayed.
 * Loading, failure and skipping all look the same to the caller, because each is read as an empty
 * transaction list.
 */
import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { getDelayedAvailability } from './getDelayedAvailability'
import useDelayedAvailabilityQuery from './useDelayedAvailabilityQuery'

export type DelayedAvailabilityHeadlessProps = {
  token: CapabilityToken | null | undefined
  flowId: string
  flowType: string | undefined
  children: (result: { estimatedAvailabilityDate: string | null }) => ReactNode
}

const component = 'DelayedAvailabilityHeadless'
const delayedFlowTypes = ['inbound_transfer', 'received_credit']

/** Provides the date on which the funds of an incoming flow become available, or null if they are not delayed. */
export function DelayedAvailabilityHeadless({
  token,
  flowId,
  flowType,
  children,
}: DelayedAvailabilityHeadlessProps) {
  const listToken = checkPermissions(token, { Query_v2ListTransactions: true })
  // An empty flow id or an undefined type sends no request; "received_credit" with an id does.
  const mayBeDelayed = flowId !== '' && flowType !== undefined && delayedFlowTypes.includes(flowType)
  const { data } = useDelayedAvailabilityQuery(
    listToken && mayBeDelayed
      ? { token: listToken, variables: { flowId }, component }
      : { skip: true, component },
  )
  return children(getDelayedAvailability(data?.v2ListTransactions?.data ?? []))
}
