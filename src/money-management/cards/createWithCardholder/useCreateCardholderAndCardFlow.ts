/*
 * Runs the steps behind a form that saves a cardholder and then a card. onSubmit picks the first
 * phase, the handle functions take the mutations' answers, and each moves the reducer on or ends
 * in succeed or fail. Creating goes from a search for the cardholder, through creating or updating
 * them where needed, to the card and a refetch that must show it. submittingRef blocks a second
 * onSubmit or onRetry while work is due. The search, refetch and card submit refs start as null
 * and are for the caller to fill.
 */
import type { ApolloError } from '@wisp/data'
import { useMemo, useReducer, useRef } from 'react'
import { useIsMounted } from '@/utils/useIsMounted'
import { useLatest } from '@/utils/useLatest'
import {
  type ExistingCardholderResolution,
  resolveExistingCardholder,
} from '../cardholder/resolveExistingCardholder'
import type { CardholderFormValues, CardholderSummary } from '../createCard/cardFormRecords'
import {
  type CardType,
  errorFrom,
  type FlowPhase,
  initialFlowState,
  mergeCardholdersWithListedPrecedence,
  reducer,
} from './cardholderAndCardFlow'

type FlowOptions = {
  /**
   * In edit mode the flow ends with the cardholder; it goes on to a card only in create mode.
   */
  mode: 'create' | 'edit'
  /** Refetches the caller's cards, and says whether the new one is among them. */
  onCompletionRefetch: () => Promise<unknown>
  onSuccess: () => void
}

type Choice = {
  /** Picked in the form. */
  existingCardholder: CardholderSummary | null
  hasEditedCardholder: boolean
}

/**
 * How to act on the outcome of a cardholder search, which differs between a first submission and a
 * retry.
 */
type Applied = {
  ambiguousPhase: FlowPhase
  /**
   * True sends the form's values to the one match as an update; false goes straight to the card.
   */
  updateUniqueCardholder: boolean
  /**
   * False turns an empty search into a failure, for when an earlier creation may have gone through
   * unseen.
   */
  createCardholderWhenNone: boolean
}

export type CreateCardholderAndCardFlow = ReturnType<typeof useCreateCardholderAndCardFlow>

/**
 * Decides what a form that creates a cardholder with their card does next. A retry creates nothing that may exist
 * already: it first looks for the cardholder or the card.
 */
export function useCreateCardholderAndCardFlow(options: FlowOptions) {
  const [state, dispatch] = useReducer(reducer, initialFlowState)
  // The actions are memoized, so they read options and state through this ref; values captured
  // directly would go stale.
  const latest = useLatest({ ...options, state })
  const isMounted = useIsMounted()

  /** Something is due or running, from the submission until it succeeds or fails. */
  const submittingRef = useRef(false)
  /** A search or refetch of the flow's own is running. */
  const isLooking = useRef(false)
  // Null until filled from outside; resolveCardholder rejects if it or the refetch below is
  // missing.
  const searchCardholdersRef = useRef<((contact: string) => Promise<CardholderSummary[]>) | null>(null)
  const refetchCardholdersRef = useRef<(() => Promise<CardholderSummary[]>) | null>(null)
  const cardSubmitRef = useRef<(() => void) | null>(null)
  /** Whether the submission's card has been asked for, by whichever component. */
  const cardSubmittedRef = useRef(false)

  // These keep their identity: effects call them.
  const actions = useMemo(() => {
    // The optional permissions say whether a retry may create again. Lowering the flag is what
    // lets onRetry through.
    const fail = (phase: FlowPhase, error: Error | null, allowed = {}) => {
      submittingRef.current = false
      dispatch({ type: 'fail', phase, error, ...allowed })
    }
    const succeed = () => {
      // An update may be answered after the form was closed, or while it edits someone else.
      if (!isMounted.current) return
      dispatch({ type: 'success' })
      submittingRef.current = false
      latest.current.onSuccess()
    }

    /** Looks something up. Nothing follows from the answer once the form is closed. */
    async function look<Answer>(
      question: () => Promise<Answer>,
      onAnswer: (answer: Answer) => void,
      onError: (reason: unknown) => void,
    ) {
      submittingRef.current = true
      isLooking.current = true
      // Both outcomes become functions that run later, so isLooking is already false when they
      // act, and an exception thrown by onAnswer is not mistaken for a failed lookup.
      // submittingRef stays up: the callback either lowers it through succeed or fail, or starts
      // the next request.
      const settle = await question().then(
        (answer) => () => onAnswer(answer),
        (reason: unknown) => () => onError(reason),
      )
      isLooking.current = false
      if (isMounted.current) settle()
    }

    async function resolveCardholder({
      cardholderEmail,
      cardholderPhone,
    }: CardholderFormValues): Promise<ExistingCardholderResolution> {
      const refetch = refetchCardholdersRef.current
      const search = searchCardholdersRef.current
      if (!refetch) throw new Error('Cardholder refetch is not ready.')
      if (!search) throw new Error('Cardholder search is not ready.')
      // Both lookups must answer, since a match missing from half the results could lead to a
      // duplicate cardholder. An empty email makes the phone number the search term.
      const [listed, searched] = await Promise.all([refetch(), search(cardholderEmail || cardholderPhone)])
      const cardholders = mergeCardholdersWithListedPrecedence(listed, searched)
      return resolveExistingCardholder(cardholders, cardholderEmail, cardholderPhone)
    }

    function applyResolution(resolution: ExistingCardholderResolution, applied: Applied) {
      if (resolution.status === 'ambiguous') {
        const text =
          'Multiple active cardholders match the submitted contact information. Cardholder creation was not retried.'
        return fail(applied.ambiguousPhase, new Error(text))
      }
      if (resolution.status === 'unique') {
        const type = applied.updateUniqueCardholder ? 'update_cardholder' : 'create_card'
        return dispatch({ type, cardholder: resolution.cardholder })
      }
      if (applied.createCardholderWhenNone) return dispatch({ type: 'create_cardholder' })
      const text = 'Cardholder creation could not be confirmed. No additional cardholder was created.'
      return fail('creating_cardholder', new Error(text))
    }

    const refreshCompletion = () => {
      dispatch({ type: 'refresh_completion' })
      const failRefresh = (reason: unknown) =>
        fail('refreshing_completion', errorFrom(reason, 'Unable to refresh card completion.'))
      // The async wrapper turns a synchronous throw into a rejection. Without it look would stop
      // early and leave isLooking raised.
      return look(
        async () => latest.current.onCompletionRefetch(),
        (isSeen) =>
          isSeen ? succeed() : failRefresh(new Error('Card creation was not observed after refreshing.')),
        failRefresh,
      )
    }

    function onSubmit(
      values: CardholderFormValues,
      cardType: CardType,
      { existingCardholder, hasEditedCardholder }: Choice,
    ) {
      // The ref changes at once, while the phase changes only with a render, so a second click in
      // between is stopped by the ref.
      if (submittingRef.current || latest.current.state.step.phase !== 'editing') return
      submittingRef.current = true
      cardSubmittedRef.current = false
      // An edited cardholder leaves createdCardholder null, because their update has yet to be
      // answered.
      const submission = {
        values,
        cardType,
        existingCardholder,
        createdCardholder: hasEditedCardholder ? null : existingCardholder,
        hasEditedCardholder,
      }
      const start = (phase: FlowPhase) => dispatch({ type: 'submit', phase, submission })

      if (latest.current.mode === 'edit') {
        // This fails before any submission is stored, a case onRetry handles by just clearing the
        // failure.
        if (!existingCardholder)
          return fail('updating_cardholder', new Error('Edit mode requires an existing cardholder.'))
        // With nothing edited there is nothing to send, so the form succeeds at once.
        return hasEditedCardholder ? start('updating_cardholder') : succeed()
      }
      // A picked cardholder needs no search: an edited one is updated first, an unedited one goes
      // straight to the card.
      if (existingCardholder) return start(hasEditedCardholder ? 'updating_cardholder' : 'creating_card')
      start('resolving_cardholder')
      void look(
        () => resolveCardholder(values),
        (resolution) =>
          applyResolution(resolution, {
            ambiguousPhase: 'resolving_cardholder',
            updateUniqueCardholder: hasEditedCardholder,
            createCardholderWhenNone: true,
          }),
        (reason) =>
          fail('resolving_cardholder', errorFrom(reason, 'Unable to search for an existing cardholder.')),
      )
    }

    function onRetry() {
      const { failure, step } = latest.current.state
      const { submission } = step
      if (submittingRef.current || !failure) return
      const { phase, canRetryCardholderCreation, canRetryCardCreation } = failure
      dispatch({ type: 'retry_pending' })

      // Both phases search again before anything is created. Suppose creation failed on the
      // network, so canRetryCardholderCreation is false: one match leads to the card, and no match
      // ends in a failure. After a failed search no creation had been sent, so no match leads to
      // creating.
      if (phase === 'resolving_cardholder' || phase === 'creating_cardholder') {
        const isResolving = phase === 'resolving_cardholder'
        void look(
          async () => {
            if (!submission) throw new Error('Missing submitted cardholder values.')
            return resolveCardholder(submission.values)
          },
          (resolution) =>
            applyResolution(resolution, {
              ambiguousPhase: phase,
              updateUniqueCardholder: isResolving && submission?.hasEditedCardholder === true,
              createCardholderWhenNone: isResolving || canRetryCardholderCreation,
            }),
          (reason) => fail(phase, errorFrom(reason, 'Unable to reconcile cardholder creation.')),
        )
      } else if (phase === 'updating_cardholder') {
        // Without a submission there was nothing to update. The form is still open.
        if (!submission) return dispatch({ type: 'clear_failure' })
        // Raised by hand, because this branch does not go through look.
        submittingRef.current = true
        dispatch({ type: 'retry_cardholder_update' })
      } else if (phase === 'creating_card') {
        const failCard = (reason: unknown) =>
          fail(phase, errorFrom(reason, 'Unable to reconcile card creation.'))
        void look(
          async () => latest.current.onCompletionRefetch(),
          (isSeen) => {
            if (isSeen) return succeed()
            // The refetch did not show the card, yet it may still exist, so another is sent only
            // if the failure allowed it.
            if (!canRetryCardCreation) {
              const text = 'Card creation could not be confirmed. No additional card was created.'
              return failCard(new Error(text))
            }
            dispatch({ type: 'clear_failure' })
            return cardSubmitRef.current?.()
          },
          failCard,
        )
      } else {
        dispatch({ type: 'clear_failure' })
        void refreshCompletion()
      }
    }

    function retryInitialization() {
      // Checks isLooking and not submittingRef, since a submission may be waiting on the very
      // resources that failed to load.
      if (isLooking.current) return
      const reload = () => {
        submittingRef.current = false
        dispatch({ type: 'retry_initialization' })
      }
      // During the card phase the card may already exist, so the refetch comes first and a reload
      // follows only if the card is not seen.
      if (latest.current.state.step.phase !== 'creating_card') return reload()
      void look(
        async () => latest.current.onCompletionRefetch(),
        (isSeen) => (isSeen ? succeed() : reload()),
        (reason) => {
          const text = 'Unable to reconcile card creation before reloading resources.'
          fail('creating_card', errorFrom(reason, text))
        },
      )
    }

    // GraphQL errors without a network error mean the server answered with a refusal. After a
    // network error the outcome is unknown, so creating again is not allowed on that ground.
    const isRefused = ({ networkError, graphQLErrors }: ApolloError) =>
      !networkError && graphQLErrors.length > 0

    return {
      onSubmit,
      onRetry,
      retryInitialization,
      handleCardholderCreated: (cardholder: CardholderSummary) =>
        dispatch({ type: 'create_card', cardholder }),
      handleCardholderCreationMissingResult: () =>
        fail('creating_cardholder', null, { canRetryCardholderCreation: true }),
      // The same answer finishes an edit but only clears the way for the card when creating.
      handleCardholderUpdated: (cardholder: CardholderSummary) =>
        latest.current.mode === 'edit' ? succeed() : dispatch({ type: 'create_card', cardholder }),
      // The mutation's answer is not yet success: the refetch must show the card first.
      handleCardCreated: () => void refreshCompletion(),
      handleCardholderError: (error: ApolloError) =>
        fail('creating_cardholder', error, { canRetryCardholderCreation: isRefused(error) }),
      handleCardholderUpdateError: (error: ApolloError) => fail('updating_cardholder', error),
      // Sending again is allowed if no card was tried yet or the server refused this one.
      handleCardError: (error: ApolloError, canRetryCardSubmission: boolean) =>
        fail('creating_card', error, { canRetryCardCreation: canRetryCardSubmission || isRefused(error) }),
    }
  }, [latest, isMounted])

  return {
    phase: state.step.phase,
    failedPhase: state.failure?.phase ?? null,
    error: state.failure?.error ?? null,
    isRetrying: state.isRetrying,
    submission: state.step.submission,
    cardholderAttempt: state.cardholderAttempt,
    cardholderUpdateAttempt: state.cardholderUpdateAttempt,
    initializationAttempt: state.initializationAttempt,
    submittingRef,
    cardSubmitRef,
    cardSubmittedRef,
    searchCardholdersRef,
    refetchCardholdersRef,
    ...actions,
  }
}
