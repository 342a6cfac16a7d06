import { checkPermissions } from '@wisp/data'
import type { ReactNode } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useAnalytics } from '../../core/scopedObservability'
import { useSubmission } from '../../submission/useSubmission'
import { recipientsAnalyticsEvents } from '../recipientsEvents'
import useArchiveV2PayoutMethodMutation from './useArchiveV2PayoutMethodMutation'
import useSetDefaultOutboundDestinationMutation from './useSetDefaultOutboundDestinationMutation'

export type RemovePayoutMethodResult =
  | { status: 'error'; error: unknown }
  | { status: 'loading' }
  | {
      status: 'success'
      deletePayoutMethod: () => void
      /** The payout method's id, once it has been removed. */
      confirmationId: string | undefined
    }

type Props = {
  /** The business's own, with the right to change the recipient's account. */
  token: MaybeToken
  /** With the right to archive the recipient's payout methods. */
  recipientToken: CapabilityToken
  isDefault: boolean
  recipientId: string
  payoutMethodId: string
  children: (result: RemovePayoutMethodResult) => ReactNode
}

const { events } = recipientsAnalyticsEvents.remove_payout_method

/** Each payout method has its own submission: one that is over would not remove the next. */
export function RemovePayoutMethodHeadless(props: Props) {
  return <RemovePayoutMethod key={props.payoutMethodId} {...props} />
}

function RemovePayoutMethod({
  token,
  recipientToken,
  isDefault,
  recipientId,
  payoutMethodId,
  children,
}: Props) {
  const archiveToken = checkPermissions(recipientToken, { Mutation_v2ArchivePayoutMethod: true })
  if (!archiveToken) {
    throw new Error('[RemovePayoutMethodHeadless] Payout methods token unexpectedly undefined')
  }
  const analytics = useAnalytics()
  const [setDefault] = useSetDefaultOutboundDestinationMutation()
  const [archive] = useArchiveV2PayoutMethodMutation()

  const { state, submit } = useSubmission({
    send: async (variables: { id: string }) => {
      // Never afterwards: the recipient must not be left with a default that can't be paid.
      if (isDefault) {
        const cleared = await setDefault({
          token,
          variables: { id: recipientId, defaultOutboundDestinationId: null },
        })
        if (cleared.error) return { ...cleared, data: undefined }
      }
      return archive({ token: archiveToken, variables })
    },
    onAttempt: () => analytics.action(events.submitted),
    onOutcome: ({ status }) => analytics.action(status === 'succeeded' ? events.succeeded : events.failed),
  })

  if (state.status === 'submitting') return children({ status: 'loading' })
  if (state.status === 'refused' || state.status === 'unknown') {
    return children({ status: 'error', error: state.error })
  }
  return children({
    status: 'success',
    deletePayoutMethod: () => void submit({ id: payoutMethodId }),
    confirmationId: state.status === 'succeeded' ? state.data.v2ArchivePayoutMethod?.id : undefined,
  })
}
