/*
 * Cancels an outbound transfer on request and hands the progress to a render function. The status
 * is 'success' even before the first attempt, with cancelTransfer ready to call and canceledStatus
 * undefined. An answer that decides the matter sets canceledStatus and takes cancelTransfer away.
 */
import { getGraphQLErrorCode } from '@wisp/data'
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import type { OutboundMoneyResult } from '../../sendMoney/OutboundMoneyResult'
import useCancelOutboundTransferMutation from './useCancelOutboundTransferMutation'

export type CancelOutboundTransferResult =
  | { status: 'loading' }
  | { status: 'error'; error: unknown }
  | {
      status: 'success'
      canceledStatus: 'canceled' | 'not_cancelable' | undefined
      /** Only while nothing is decided. */
      cancelTransfer: (() => Promise<void>) | undefined
    }

type Props = {
  /** With the right to cancel a transfer. */
  token: CapabilityToken | null | undefined
  outboundTransferResult: Pick<OutboundMoneyResult, 'id'> | null | undefined
  /** Gets the cache after an answer, to adjust other records. */
  onUpdate?: (cache: unknown) => void
  children: (result: CancelOutboundTransferResult) => ReactNode
}

export function CancelOutboundTransferHeadless({ token, outboundTransferResult, onUpdate, children }: Props) {
  const [cancel, { data, error, loading }] = useCancelOutboundTransferMutation({
    component: 'CancelOutboundTransferHeadless',
    ...(onUpdate && {
      update: (cache, { data: answer }) => {
        // An answer without a transfer changes nothing for other records, so onUpdate is not
        // called.
        if (answer?.v2CancelOutboundTransfer) onUpdate(cache)
      },
    }),
  })

  // The server's word that it is too late is a result to show, so it is kept out of the error
  // branch below.
  const isTooLate = getGraphQLErrorCode(error) === 'outbound_transfer_not_cancelable'
  const isCanceled = data?.v2CancelOutboundTransfer?.status === 'canceled'
  // An answer with another status leaves this undefined, and cancelTransfer stays on offer.
  const canceledStatus = isTooLate ? 'not_cancelable' : isCanceled ? 'canceled' : undefined
  if (error && !isTooLate) return children({ status: 'error', error })
  if (loading) return children({ status: 'loading' })

  async function cancelTransfer() {
    // Without a token or a transfer the call does nothing and the status stays as it is.
    if (token && outboundTransferResult) {
      await cancel({ token, variables: { id: outboundTransferResult.id } })
    }
  }
  return children({
    status: 'success',
    canceledStatus,
    cancelTransfer: canceledStatus ? undefined : cancelTransfer,
  })
}
