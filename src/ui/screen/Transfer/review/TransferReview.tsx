/*
 * Joins the headless transfer review to its UI and answers its call for a step-up. The challenge's
 * secret goes back to the review, or undefined if the challenge gave no result.
 */
import type { ComponentProps } from 'react'
import { TransferReviewHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useAcfChallenge } from '@/security/stepUp/useAcfChallenge'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { TransferReviewUi } from './TransferReviewUi'

/**
 * Built once, outside the component: built during render, it would be a new component type each
 * time and lose its state.
 */
const AttachedReview = attach(TransferReviewHeadless, TransferReviewUi, {
  uuid: '00RDC1K0',
  project: 'plinthar',
  component: 'TransferReview',
  headlessComponent: 'TransferReviewHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})

/** A large transfer to a bank needs a step-up, which opens over the review. */
export function TransferReview(props: Omit<ComponentProps<typeof AttachedReview>, 'onChallengeRequired'>) {
  const { triggerAcfChallenge, modal } = useAcfChallenge({ trigger: 'transfer_flow_review_transfer' })
  // Drawn side by side, so the review stays mounted while it awaits the secret.
  return (
    <>
      <AttachedReview
        {...props}
        onChallengeRequired={async (action, metadata) =>
          (await triggerAcfChallenge({ action, metadata }))?.secret
        }
      />
      {modal}
    </>
  )
}
