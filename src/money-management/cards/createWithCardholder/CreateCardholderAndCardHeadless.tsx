/*
 * Nests the components that load and send around one controller, and keeps what must outlive them.
 * The flow and the two Submission objects live in the inner component, while the attempts counted
 * by the flow serve as keys below it, so a retry can replace a component without losing the
 * submission. When creating, the card component is outermost because the cardholder forms need the
 * bank of its loaded program. An edit leaves it out and takes the bank from a capability instead.
 * Results come back through the flow's handlers, and the controller passes the combined state to
 * the caller's children.
 */
import { type ReactNode, useState } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { Submission } from '../../submission/Submission'
import { type CardholderSubmission, CreateCardholderHeadless } from '../cardholder/CreateCardholderHeadless'
import { getCapabilityTermsConfig } from '../cardholder/cardholderTerms'
import { UpdateCardholderHeadless } from '../cardholder/UpdateCardholderHeadless'
import { CreateCardFlowProvider } from '../createCard/CreateCardFlowContext'
import { CreateCardHeadless, type CreateCardResult } from '../createCard/CreateCardHeadless'
import type { CardSubmission } from '../createCard/useCardSubmission'
import {
  type CardholderAndCardMode,
  CreateCardholderAndCardController,
  type CreateCardholderAndCardResult,
  createMode,
} from './CreateCardholderAndCardController'
import { useCreateCardholderAndCardFlow } from './useCreateCardholderAndCardFlow'

type Props = {
  token: MaybeToken
  /** The account that the card spends from. */
  financialAccountId: string
  /**
   * This, cardCurrency and eligibleFinancialAccountStatuses aren't read here. They reach
   * CreateCardHeadless through the rest props, so a prop added to this type goes there too unless
   * it is destructured.
   */
  preferredBalanceCurrency: string
  cardCurrency: string
  /** In upper case, or empty. */
  merchantCountry: string
  shouldActivateCard: boolean
  eligibleFinancialAccountStatuses?: readonly string[]
  /** Refetches the caller's cards. Resolves with whether the new one is among them. */
  onCompletionRefetch: () => Promise<unknown>
  /**
   * Handed to the flow, which calls it once the work is done: after the new card has been
   * observed, or after an edit.
   */
  onSuccess: () => void
  /** Names the bank whose terms apply to a cardholder who is only edited. */
  cardCardoraCapability?: string | null
  mode?: CardholderAndCardMode
  children: (result: CreateCardholderAndCardResult) => ReactNode
}

/** One form that creates a cardholder together with their card, or edits a cardholder. */
export function CreateCardholderAndCardHeadless(props: Props) {
  // The key resets everything below it. Cardholder ich_1 gives 'edit:ich_1', so a change of
  // cardholder or a switch to 'create' drops the old flow and its submission.
  const { mode = createMode, financialAccountId } = props
  return (
    <CreateCardFlowProvider initialFinancialAccountId={financialAccountId}>
      <CreateCardholderAndCardInner
        key={mode.type === 'edit' ? `edit:${mode.cardholder.id}` : 'create'}
        {...props}
      />
    </CreateCardFlowProvider>
  )
}

/** Components with an attempt as their key mount afresh for each, without the error of the one before. */
export function CreateCardholderAndCardInner({
  token,
  merchantCountry,
  financialAccountId,
  shouldActivateCard,
  cardCardoraCapability,
  onCompletionRefetch,
  onSuccess,
  mode = createMode,
  children,
  ...card
}: Props) {
  // Must stay above the keyed components. Inside one of them, the remount that a retry causes
  // would also wipe the phase and the counters that caused it.
  const flow = useCreateCardholderAndCardFlow({ mode: mode.type, onCompletionRefetch, onSuccess })
  // The initializer function runs once per mount, so each remounted CreateCardholderHeadless gets
  // the same object as the one before it. Creating it during render would give each attempt an
  // unrelated one.
  const [cardholderSubmission] = useState((): CardholderSubmission => new Submission())
  const [cardSubmission] = useState((): CardSubmission => new Submission())

  // Shared by both modes. The keys are separate, so a new attempt to create remounts everything
  // inside, while a new attempt to update leaves CreateCardholderHeadless as it is.
  function renderCardholderForms(cardProps: CreateCardResult | null, binSponsor: string | null | undefined) {
    return (
      <CreateCardholderHeadless
        key={flow.cardholderAttempt}
        token={token}
        merchantCountry={merchantCountry}
        binSponsor={binSponsor}
        submission={cardholderSubmission}
        onCardholderCreated={flow.handleCardholderCreated}
        onCardholderCreationMissingResult={flow.handleCardholderCreationMissingResult}
      >
        {(cardholderProps) => (
          <UpdateCardholderHeadless
            key={flow.cardholderUpdateAttempt}
            token={token}
            binSponsor={binSponsor}
            onCardholderUpdated={flow.handleCardholderUpdated}
          >
            {(updateCardholderProps) => (
              <CreateCardholderAndCardController
                flow={flow}
                cardProps={cardProps}
                cardholderProps={cardholderProps}
                updateCardholderProps={updateCardholderProps}
                financialAccountId={financialAccountId}
                shouldActivateCard={shouldActivateCard}
                mode={mode}
              >
                {children}
              </CreateCardholderAndCardController>
            )}
          </UpdateCardholderHeadless>
        )}
      </CreateCardholderHeadless>
    )
  }

  // An edit mounts no card component, so no programs or accounts are loaded through it and
  // cardProps is null. Without a capability, binSponsor stays as empty as the capability was.
  if (mode.type === 'edit') {
    const binSponsor = cardCardoraCapability && getCapabilityTermsConfig(cardCardoraCapability).binSponsor
    return renderCardholderForms(null, binSponsor)
  }
  // A new initializationAttempt mounts this component again, which loads the resources afresh. The
  // cardholder forms are inside and remount with it; only the flow and the submissions above
  // survive. The bank is undefined until a program is there.
  return (
    <CreateCardHeadless
      key={flow.initializationAttempt}
      token={token}
      merchantCountry={merchantCountry}
      surfaceCardholderTermsUpdateErrors
      submission={cardSubmission}
      reportsAbandoned
      onCardCreated={flow.handleCardCreated}
      {...card}
    >
      {(cardProps) => renderCardholderForms(cardProps, cardProps.cardoraProgram?.binSponsor)}
    </CreateCardHeadless>
  )
}
