/*
 * Joins the headless recipient logic to this app's form and answers its request for a step-up.
 * `attach` pairs the two with an error view and a spinner, and the exported wrapper adds the
 * challenge and its modal.
 */
import type { ComponentProps } from 'react'
import { CreateRecipientHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useAcfChallenge } from '@/security/stepUp/useAcfChallenge'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ContentErrorView } from '@/ui/money/ContentErrorView'
import { CreateRecipientUi } from './CreateRecipientUi'

const CreateRecipient = attach(CreateRecipientHeadless, CreateRecipientUi, {
  uuid: '00WN6CM0',
  project: 'plinthar',
  component: 'CreateRecipient',
  headlessComponent: 'CreateRecipientHeadless',
  ErrorComponent: ContentErrorView,
  LoadingFallback: <LumoSpinner />,
})

/**
 * The wrapper supplies this callback itself, so callers cannot pass one.
 */
type Props = Omit<ComponentProps<typeof CreateRecipient>, 'onChallengeRequired'>

/** Opens the step-up that adding a recipient needs. */
export function CreateRecipientWithAcf(props: Props) {
  const { triggerAcfChallenge, modal } = useAcfChallenge({ trigger: 'send_money_create_recipient' })
  // The form waits for the challenge and gets its secret, or undefined if it ends without a
  // result. The modal has to be rendered here, or the challenge would have nowhere to show.
  return (
    <>
      <CreateRecipient
        {...props}
        onChallengeRequired={async (action) => (await triggerAcfChallenge({ action }))?.secret}
      />
      {modal}
    </>
  )
}
