/*
 * Sends a simulated credit and then waits for it to show up in the flow search. The status goes
 * from idle to submitting to polling, and back to idle or to error. The credit under way is kept
 * in a `CreditInFlight` object outside React state, so that late answers, searches and timers can
 * be checked against it before they act. A search hit and the timeout both end in `complete`.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useLatest } from '@/utils/useLatest'
import useSearchFlowsLazyQuery from '../flows/useSearchFlowsLazyQuery'
import { getNetworkForCurrency } from '../holdra/financialAddressConfig'
import { CreditInFlight, type PendingCredit } from './CreditInFlight'
import type { NormalizedFinancialAddress } from './NormalizedFinancialAddress'
import useAddFundsCreditFinancialAddressMutation from './useAddFundsCreditFinancialAddressMutation'

type Money = { value: number; currency: string }
export type CreditStatus = 'idle' | 'submitting' | 'polling' | 'error'
export type CreditResult =
  | { success: true }
  | {
      success: false
      error:
        'credit_already_in_progress' | 'credit_unavailable' | 'credit_no_longer_in_progress' | 'credit_failed'
    }

type Options = {
  token: CapabilityToken
  onComplete?: (credit: Money) => void
  onError?: (code: 'credit_failed') => void
}

const searchInterval = 500
/**
 * At one search every 500 ms, this leaves time for about ten searches.
 */
const patience = 5000

/** Simulates a credit to an address, then polls until the credit appears or the wait times out. */
export function useSimulatedCredit({ token, ...options }: Options) {
  const callbacks = useLatest(options)
  const [status, setStatus] = useState<CreditStatus>('idle')
  const [inFlight] = useState(() => new CreditInFlight())
  const [credit] = useAddFundsCreditFinancialAddressMutation()
  const [search, { data: found, stopPolling }] = useSearchFlowsLazyQuery({
    fetchPolicy: 'no-cache',
    pollInterval: searchInterval,
    component: 'FinancialAddressCreditSimulatorHeadless',
  })
  // An effect event reads the searched credit when a result arrives, so the effect depends on
  // `found` alone.
  const completeSearched = useEffectEvent(() => complete(inFlight.searched))
  useEffect(() => {
    if (found?.v2SearchFlows?.data.length) completeSearched()
  }, [found])
  useEffect(
    () => () => {
      inFlight.clear()
      stopPolling()
    },
    [inFlight, stopPolling],
  )

  function complete(pending: PendingCredit | null) {
    // A search hit and the timeout can both get here for one credit. Only a call for which `end`
    // succeeds goes on to report completion.
    if (!pending || !inFlight.end(pending)) return
    stopPolling()
    setStatus('idle')
    callbacks.current.onComplete?.({ value: pending.value, currency: pending.currency })
  }

  function fail(pending: PendingCredit): CreditResult {
    if (inFlight.end(pending)) {
      setStatus('error')
      callbacks.current.onError?.('credit_failed')
    }
    return { success: false, error: 'credit_failed' }
  }

  async function send({ id, currency }: NormalizedFinancialAddress, value: number): Promise<CreditResult> {
    // The time is taken before the mutation because the search uses it as its lower bound. Taken
    // afterwards, it could be later than the credit and hide it.
    const pending = { value, currency, createdAt: new Date().toISOString() }
    inFlight.begin(pending)
    setStatus('submitting')
    // An error in the answer and a rejected promise both become false, so `send` reports a refusal
    // as a result and does not throw.
    const isAccepted = await credit({
      token,
      variables: {
        financialAddressID: id,
        network: getNetworkForCurrency(currency),
        amount: { value, currency },
      },
    }).then(
      ({ data, error }) => !error && Boolean(data?.v2CreditFinancialAddress),
      () => false,
    )
    // This comes before the check for acceptance: after an unmount has cleared the credit, neither
    // the status nor a callback may be touched.
    if (!inFlight.has(pending)) return { success: false, error: 'credit_no_longer_in_progress' }
    if (!isAccepted) return fail(pending)
    setStatus('polling')
    inFlight.watch(pending, patience, () => complete(pending))
    // A failed search is ignored: the credit then completes when the timeout fires.
    search({ token, variables: searchFor(pending) }).catch(() => {})
    // Success means that the credit was accepted. `onComplete` tells when the wait is over.
    return { success: true }
  }

  return {
    status,
    isInFlight: () => inFlight.isThere,
    send,
    forgetError: () => setStatus((latest) => (latest === 'error' ? 'idle' : latest)),
  }
}

const searchFor = ({ value, currency, createdAt }: PendingCredit) => ({
  amount: { amount: String(value), currency },
  created: { created_gte: createdAt },
  limit: 5,
  statuses: ['succeeded' as const],
  types: ['received_credit' as const],
})
