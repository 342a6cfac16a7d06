/*
 * Takes a cardholder draft through two requests without anyone pressing a button: first the
 * cardholder, then their card. State in the inner component decides the stage: until setCardholder
 * has run it renders the creation of the cardholder, after that the order for the card, and once
 * setCard has run the result. The requests are started by two components that draw nothing and
 * submit when they are mounted, guarded by refs that the inner component owns. What people see
 * comes from children, which is called with loading, error or success.
 */
import { getGraphQLErrorCode } from '@wisp/data'
import { type ReactNode, useMemo, useRef, useState } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { formValuesFromDraft } from '../cardholder/cardholderDraft'
import { CreateCardholderHeadless, type CreateCardholderResult } from '../cardholder/CreateCardholderHeadless'
import type {
  CardFormValues,
  CardholderDraft,
  CardholderFormValues,
  CardholderSummary,
  CreatedCard,
} from '../createCard/cardFormRecords'
import { getDirectCardShippingService, type ShippingService } from '../createCard/cardRules'
import { CreateCardFlowProvider } from '../createCard/CreateCardFlowContext'
import { CreateCardHeadless, type CreateCardResult } from '../createCard/CreateCardHeadless'
import { type CardResult, CardResultHeadless } from '../result/CardResultHeadless'
import type { CardType } from './cardholderAndCardFlow'
import { cardValuesFrom, type Flag, useSubmitOnce } from './submitters'

type Props = {
  token: MaybeToken
  /** The account that the card spends from. */
  financialAccountId: string
  preferredBalanceCurrency: string
  cardCurrency: string
  /** In upper case, or empty. */
  merchantCountry: string
  isLivemode: boolean
  hasSensitiveReadPermission: boolean
  cardholderDraft: CardholderDraft | null | undefined
  cardType: CardType
  /** Called once, just before the first request. */
  onCreationStarted?: () => void
  children: (result: CreateCardFromDraftResult) => ReactNode
}

type Phase = 'cardholder' | 'card'

export type CreateCardFromDraftResult =
  | { status: 'loading'; phase: Phase }
  /** `onRetry` is there only if nothing can have been created. */
  | { status: 'error'; phase: Phase; onRetry?: () => void }
  | ({ status: 'success'; shippingService: ShippingService } & CardResult)

/**
 * Creates the cardholder of a draft and then their card, by itself. Each time it is mounted it creates both anew: it
 * doesn't look for a cardholder who exists already.
 */
export function CreateCardFromDraftHeadless(props: Props) {
  // The inner component is separate so that it and all it renders sit below the provider of the
  // flow.
  return (
    <CreateCardFlowProvider initialFinancialAccountId={props.financialAccountId}>
      <CreateCardFromDraftInner {...props} />
    </CreateCardFlowProvider>
  )
}

export function CreateCardFromDraftInner({
  token,
  financialAccountId,
  preferredBalanceCurrency,
  cardCurrency,
  merchantCountry,
  isLivemode,
  hasSensitiveReadPermission,
  cardholderDraft,
  cardType,
  onCreationStarted,
  children,
}: Props) {
  const [cardholder, setCardholder] = useState<CardholderSummary | null>(null)
  const [card, setCard] = useState<CreatedCard | null>(null)
  const [isResultMissing, setIsResultMissing] = useState(false)
  const [hasRetried, setHasRetried] = useState(false)
  // These are refs because they must change at once and without a render. They live here because
  // the auto-submit components are unmounted while a request runs; if one is mounted again
  // afterwards, its flag still tells that the submit has been made.
  const cardholderSubmittedRef = useRef(false)
  const cardSubmittedRef = useRef(false)
  const retryStartedRef = useRef(false)
  // A missing draft passes through as null or undefined, which leads to the error for the
  // cardholder phase below.
  const values = useMemo(() => cardholderDraft && formValuesFromDraft(cardholderDraft), [cardholderDraft])

  // The loading view is shown both before and during the request, so people see no change when the
  // submit starts.
  function renderCard(
    { isSubmitting, onSubmit }: CreateCardResult,
    owner: CardholderSummary,
    formValues: CardholderFormValues,
  ) {
    return (
      <>
        {children({ status: 'loading', phase: 'card' })}
        {!isSubmitting && (
          <AutoSubmitCard
            values={cardValuesFrom(owner, formValues, cardType, financialAccountId, true)}
            cardholder={owner}
            onSubmit={onSubmit}
            hasSubmitted={cardSubmittedRef}
          />
        )}
      </>
    )
  }

  // This runs inside CreateCardHeadless because the cardholder's creation already needs the bank
  // of the card program, passed on as binSponsor.
  function renderCardholder({ cardoraProgram }: CreateCardResult, formValues: CardholderFormValues) {
    return (
      <CreateCardholderHeadless
        token={token}
        merchantCountry={merchantCountry}
        binSponsor={cardoraProgram?.binSponsor}
        onCardholderCreated={setCardholder}
        onCardholderCreationMissingResult={() => setIsResultMissing(true)}
      >
        {({ isSubmitting, submitError, onSubmit }) => {
          // Without a result the cardholder may or may not exist, so no onRetry is given: another
          // try could create a second one.
          if (isResultMissing) return children({ status: 'error', phase: 'cardholder' })
          if (submitError) {
            // A retry is offered once, and only for a refusal with this code and no network error.
            // After a network error the request might still have been carried out.
            const canRetry =
              !hasRetried &&
              !submitError.networkError &&
              getGraphQLErrorCode(submitError) === 'cardora_feature_disabled'
            // Submits directly, because the flag of the automatic submit is already set by now.
            const onRetry = () => {
              // Since hasRetried takes effect only with the next render, this ref stops a second
              // call of the same onRetry before then. Two quick taps send one request.
              if (retryStartedRef.current) return
              retryStartedRef.current = true
              setHasRetried(true)
              void onSubmit(formValues)
            }
            return children({ status: 'error', phase: 'cardholder', ...(canRetry && { onRetry }) })
          }
          return (
            <>
              {children({ status: 'loading', phase: 'cardholder' })}
              {!isSubmitting && (
                <AutoSubmitCardholder
                  values={formValues}
                  onSubmit={onSubmit}
                  onCreationStarted={onCreationStarted}
                  hasSubmitted={cardholderSubmittedRef}
                />
              )}
            </>
          )
        }}
      </CreateCardholderHeadless>
    )
  }

  // Comes before all else: once there is a card, the components that create things are no longer
  // rendered.
  if (card) {
    return (
      <CardResultHeadless
        token={token}
        card={card}
        isLivemode={isLivemode}
        merchantCountry={merchantCountry}
        hasSensitiveReadPermission={hasSensitiveReadPermission}
      >
        {(result) =>
          children({
            status: 'success',
            shippingService: getDirectCardShippingService(merchantCountry, false),
            ...result,
          })
        }
      </CardResultHeadless>
    )
  }
  if (!values) return children({ status: 'error', phase: 'cardholder' })

  // Loading and errors of CreateCardHeadless itself are put down to the phase in progress. Such
  // errors carry no onRetry.
  const phase = cardholder ? 'card' : 'cardholder'
  // The same element is rendered in both phases, so CreateCardHeadless stays mounted and keeps its
  // state when the cardholder is done and the card's turn comes.
  return (
    <CreateCardHeadless
      token={token}
      preferredBalanceCurrency={preferredBalanceCurrency}
      cardCurrency={cardCurrency}
      merchantCountry={merchantCountry}
      onCardCreated={setCard}
      reportsAbandoned
    >
      {(cardProps) => {
        if (cardProps.status === 'loading' || cardProps.status === 'error')
          return children({ status: cardProps.status, phase })
        return cardholder ? renderCard(cardProps, cardholder, values) : renderCardholder(cardProps, values)
      }}
    </CreateCardHeadless>
  )
}

type AutoSubmitCardholderProps = {
  values: CardholderFormValues
  onSubmit: CreateCardholderResult['onSubmit']
  onCreationStarted: (() => void) | undefined
  /** Outlives this component, which may be mounted again. */
  hasSubmitted: Flag
}

export function AutoSubmitCardholder({
  values,
  onSubmit,
  onCreationStarted,
  hasSubmitted,
}: AutoSubmitCardholderProps) {
  // The caller is told first and the request follows. A retry doesn't pass through here, so it
  // isn't announced again.
  useSubmitOnce(hasSubmitted, false, () => {
    onCreationStarted?.()
    void onSubmit(values)
  })
  return null
}

type AutoSubmitCardProps = {
  values: CardFormValues
  cardholder: CardholderSummary
  onSubmit: CreateCardResult['onSubmit']
  /** Outlives this component, which may be mounted again. */
  hasSubmitted: Flag
}

/**
 * Mounting this is what orders the card. It is rendered only when a cardholder has been created,
 * whose summary goes along with the form values.
 */
export function AutoSubmitCard({ values, cardholder, onSubmit, hasSubmitted }: AutoSubmitCardProps) {
  useSubmitOnce(hasSubmitted, false, () => onSubmit(values, cardholder))
  return null
}
