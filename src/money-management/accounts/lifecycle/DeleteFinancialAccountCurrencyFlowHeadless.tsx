/*
 * Leads through the removal of one currency from a financial account, or the closing of the
 * account when it holds no other. The account is read and judged by `assessDeletion`, and the
 * first judgement is kept as `evaluation`. A submit can put an `outcome` over it, and the rendered
 * step comes from whichever of the two applies. One hook sends the mutation that fits the flow,
 * another reports each evaluation. A retry clears both states and reads the account again.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { isMissingResult } from '../../core/missingResult'
import { useAnalytics, useReports } from '../../core/scopedObservability'
import {
  type AccountForDeletion,
  assessDeletion,
  type BlockingReason,
  type ConfirmationStep,
  type DeletionAssessment,
  type DeletionFlow,
} from './assessDeletion'
import { balancesAnalyticsEvents } from './balancesAnalyticsEvents'
import { useBypassDdaLock } from './currencyRules'
import useCloseFinancialAccountMutation from './operations/useCloseFinancialAccountMutation'
import useRemoveFinancialAccountCurrencyMutation from './operations/useRemoveFinancialAccountCurrencyMutation'
import useRetrieveFinancialAccountCurrencyForDeletionQuery from './operations/useRetrieveFinancialAccountCurrencyForDeletionQuery'

type BalanceLabel = { currency: string; displayName: string | null; type: string }

export type DeleteCurrencyStep =
  | { type: 'unavailable'; reason: BlockingReason; onClose: () => void }
  | {
      type: 'transfer_required'
      balanceLabel: BalanceLabel
      isClosingFinancialAccount: boolean
      /**
       * Null when the account lists no available balance in this currency, which is not the same
       * as zero.
       */
      availableBalance: number | null
      onClose: () => void
    }
  | {
      type: ConfirmationStep
      balanceLabel: BalanceLabel
      isClosingFinancialAccount: boolean
      isSubmitting: boolean
      onConfirm: () => Promise<void>
      onBack: () => void
    }
  | { type: 'success'; balanceLabel: BalanceLabel; isClosingFinancialAccount: boolean; onClose: () => void }
  | { type: 'error'; error: Error; onRetry: () => void; onClose: () => void }

/**
 * `type` tells the caller which question was confirmed, and so whether a currency was removed or
 * the account was closed.
 */
export type DeleteCurrencySuccess = { type: ConfirmationStep; currency: string; displayName: string | null }

type Props = {
  token: CapabilityToken
  financialAccountId: string
  currency: string
  /** Cannot be removed while the account holds others. */
  primaryCurrency?: string
  /** Replaces the success step. */
  onSuccess?: (success: DeleteCurrencySuccess) => void
  onClose: () => void
  /** Rendered instead of `children` while the account loads. */
  fallback?: ReactNode
  children: (step: DeleteCurrencyStep) => ReactNode
}

/** The outcome of reading the account. Later changes of the data do not replace it. */
type Evaluation =
  DeletionAssessment | { type: 'error'; error: Error; reason: 'retrieve_failed' | 'account_not_found' }

type Outcome = { type: 'success'; flow: DeletionFlow } | { type: 'error'; error: Error }

const component = 'DeleteFinancialAccountCurrencyFlowHeadless'

/** Removes a currency from a storage account, or closes the account if it holds no other. */
export function DeleteFinancialAccountCurrencyFlowHeadless(props: Props) {
  const { token, financialAccountId: id, currency, primaryCurrency, onSuccess, onClose, children } = props
  const bypassDdaLock = useBypassDdaLock()
  const { data, loading, error, refetch } = useRetrieveFinancialAccountCurrencyForDeletionQuery({
    token,
    variables: { id },
    component,
    notifyOnNetworkStatusChange: true,
  })
  const { submit, isSubmitting } = useDeletion(props)
  const [evaluation, setEvaluation] = useState<Evaluation>()
  const [outcome, setOutcome] = useState<Outcome>()
  const [isRefetching, setIsRefetching] = useState(false)
  useEvaluationReport(evaluation, currency)
  const account = data?.v2RetrieveFinancialAccount
  // Worked out again on each render from the latest data, unlike `evaluation`, which is frozen.
  // Comparing the two on confirmation shows whether the account has changed.
  const assessment = account && assessDeletion(account, { currency, primaryCurrency, bypassDdaLock })

  // Runs only while there is no evaluation, so a cache update cannot swap the step in front of the
  // user. `isRefetching` covers the time after a retry: without it, the old data or the old error
  // could be evaluated again before the new answer is in.
  if (!evaluation && !loading && !isRefetching) {
    if (error) setEvaluation({ type: 'error', error, reason: 'retrieve_failed' })
    else
      setEvaluation(
        assessment ?? {
          type: 'error',
          error: new Error('Financial account was not found'),
          reason: 'account_not_found',
        },
      )
  }

  function onRetry() {
    // Passed as both handlers, so a failed refetch also ends the wait; its error is then picked up
    // by the evaluation above.
    const settle = () => setIsRefetching(false)
    setEvaluation(undefined)
    setOutcome(undefined)
    setIsRefetching(true)
    refetch().then(settle, settle)
  }

  const step = outcome ?? evaluation
  // Neither value is set during the first load and during a retry, so the fallback is shown in
  // both.
  if (!step) return props.fallback ?? null
  if (step.type === 'error') return children({ type: 'error', error: step.error, onRetry, onClose })
  if (step.type === 'unavailable') return children({ type: 'unavailable', reason: step.reason, onClose })
  // The steps below need the account's name and type. A missing account is evaluated as an error
  // and has returned above, so this throws only if the data goes away after a successful
  // evaluation.
  if (!account) throw new Error('Missing financial account data for delete-currency flow')

  const { displayName } = account
  const balanceLabel = { currency, displayName, type: account.type }
  const isClosingFinancialAccount = step.flow === 'close_financial_account'
  if (step.type === 'success')
    return children({ type: 'success', balanceLabel, isClosingFinancialAccount, onClose })
  if (step.type === 'transfer_required') {
    // The account can require a transfer without an entry here. With 5 inbound pending and nothing
    // listed as available, the step gets null; a listed 0 stays 0.
    const available = account.balance?.available?.find(({ value }) => value.currency === currency)
    return children({
      type: 'transfer_required',
      balanceLabel,
      isClosingFinancialAccount,
      availableBalance: available?.value.value ?? null,
      onClose,
    })
  }

  const { type, flow } = step
  const onConfirm = () =>
    submit(flow, account, {
      // The account may have changed since the question was asked: a confirmed "remove" must never close it.
      isStillValid: assessment?.type === type,
      // Dropping the evaluation makes the next render judge the latest data. If an account with
      // `usd` and `eur` has shrunk to `eur`, the question changes from removing to closing, and
      // nothing is sent until that is confirmed too.
      onInvalid: () => setEvaluation(undefined),
      onFailure: (failure) => setOutcome({ type: 'error', error: failure }),
      // With a caller's `onSuccess` no outcome is set, so the confirmation stays rendered until
      // the parent replaces it.
      onSuccess: () =>
        onSuccess ? onSuccess({ type, currency, displayName }) : setOutcome({ type: 'success', flow }),
    })
  return children({ type, balanceLabel, isClosingFinancialAccount, isSubmitting, onConfirm, onBack: onClose })
}

/** Reports each evaluation once, and the view once for all of them. */
function useEvaluationReport(evaluation: Evaluation | undefined, currency: string) {
  const analytics = useAnalytics()
  const reports = useReports()
  // Compared by identity. An effect that runs again with the same object reports nothing, while a
  // retry yields a new object and is reported even if its content is equal.
  const reported = useRef<Evaluation>(undefined)
  const isViewed = useRef(false)
  // As an effect event it sees the current `currency` and analytics without being a dependency, so
  // a change of these does not run the effect.
  const report = useEffectEvent((result: Evaluation) => {
    const { blocked, initialization_failed } = balancesAnalyticsEvents.delete_currency_flow.events
    if (result.type === 'error') {
      analytics.action(initialization_failed, { flow: 'unresolved', reason: result.reason })
      reports.error(`[${component}] Failed to retrieve financial account: ${result.error.message}`)
    } else if (result.type === 'unavailable') {
      analytics.action(blocked, { flow: result.flow, reason: result.reason })
    } else {
      const { type, flow } = result
      // Blocked and failed evaluations do not count as a view. The first transfer or confirmation
      // step does, and a retry that reaches one again is not counted a second time.
      if (!isViewed.current) analytics.viewed(balancesAnalyticsEvents[flow].viewed, { flow, currency })
      isViewed.current = true
      // A required transfer is reported both as a view and as a block, since the user sees the
      // flow but cannot finish it.
      if (type === 'transfer_required') analytics.action(blocked, { flow, reason: type })
    }
  })
  useEffect(() => {
    if (!evaluation || reported.current === evaluation) return
    reported.current = evaluation
    report(evaluation)
  }, [evaluation])
}

/**
 * `action` completes the text of the error report; `incomplete` becomes the error shown when the
 * mutation returns no result.
 */
const failureTexts = {
  remove_currency: { action: 'remove currency', incomplete: 'Currency removal did not complete' },
  close_financial_account: {
    action: 'close financial account',
    incomplete: 'Financial account closure did not complete',
  },
}

type SubmitOptions = {
  isStillValid: boolean
  onInvalid: () => void
  onFailure: (error: Error) => void
  onSuccess: () => void
}

function useDeletion({ token, financialAccountId: id, currency }: Props) {
  const analytics = useAnalytics()
  const reports = useReports()
  const [closeAccount, closing] = useCloseFinancialAccountMutation()
  const [removeCurrency, removing] = useRemoveFinancialAccountCurrencyMutation()
  // Set during a request and after a success.
  const isLocked = useRef(false)

  function send(flow: DeletionFlow, { storage }: AccountForDeletion) {
    if (flow === 'close_financial_account') return closeAccount({ token, variables: { id } })
    // The whole held list is sent, not just the change. Removing `eur` from `usd`, `eur`, `gbp`
    // sends `usd` true, `eur` false and `gbp` true.
    const requestedCurrencies = (storage?.holdsCurrencies ?? []).map((held) => ({
      currency: held,
      requested: held !== currency,
    }))
    return removeCurrency({ token, variables: { id, requestedCurrencies } })
  }

  async function submit(flow: DeletionFlow, account: AccountForDeletion, options: SubmitOptions) {
    // A second confirmation in the same tick still sees `isSubmitting` as false, so the ref has to
    // stop it. Validity is checked before the lock is taken; otherwise the new question could not
    // be confirmed.
    if (isLocked.current) return
    if (!options.isStillValid) return options.onInvalid()
    isLocked.current = true
    const { events } = balancesAnalyticsEvents[flow]
    analytics.action(events.submitted, { flow, currency })
    const { error } = await send(flow, account)
    if (!error) {
      analytics.action(events.succeeded, { flow, currency })
      return options.onSuccess()
    }
    // Released on failure alone, so that a retry can submit again.
    isLocked.current = false
    const { action, incomplete } = failureTexts[flow]
    // A missing result gets a readable message and its own analytics reason; any other error is
    // passed on unchanged.
    const isMissing = isMissingResult(error)
    const failure = isMissing ? new Error(incomplete) : error
    analytics.action(events.failed, {
      flow,
      currency,
      reason: isMissing ? 'missing_result' : 'mutation_failed',
    })
    reports.error(`[${component}] Failed to ${action}: ${failure.message}`)
    options.onFailure(failure)
  }

  return { submit, isSubmitting: closing.loading || removing.loading }
}
