/*
 * Binds the headless payout review to this app's own view, and adds the step-up challenge that the
 * review may ask for while sending.
 */
import type { ComponentProps } from 'react'
import { ReviewPayoutHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useAcfChallenge } from '@/security/stepUp/useAcfChallenge'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { ReviewPayoutUi } from './ReviewPayoutUi'

const AttachedReviewPayout = attach(ReviewPayoutHeadless, ReviewPayoutUi, {
  uuid: '00XT2GN7',
  project: 'plinthar',
  component: 'ReviewPayout',
  headlessComponent: 'ReviewPayoutHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})

/**
 * The challenge handler is left out because it is supplied below, after the spread.
 */
type Props = Omit<ComponentProps<typeof AttachedReviewPayout>, 'onChallengeRequired'>

/** Opens a step-up when the payout needs one. */
export function ReviewPayout(props: Props) {
  const { triggerAcfChallenge, modal } = useAcfChallenge({ trigger: 'send_money_flow_review_payout' })
  // The modal sits beside the review, which stays mounted during a challenge. Without a result the
  // handler resolves to undefined.
  return (
    <>
      <AttachedReviewPayout
        {...props}
        onChallengeRequired={async (action, metadata) =>
          (await triggerAcfChallenge({ action, metadata }))?.secret
        }
      />
      {modal}
    </>
  )
}
