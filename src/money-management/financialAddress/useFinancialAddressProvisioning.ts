/*
 * Compares the listed addresses with the expected targets and polls until none is pending or time
 * runs out. Render logic switches isPolling, one effect turns it into a polling client and a
 * timer, and useCompletion reports the finish.
 */
import { useEffect, useMemo, useRef, useState } from 'react'
import { useLatest } from '@/utils/useLatest'
import {
  type AutoProvisioningTarget,
  getObservedPendingAddressProvisioningTypes,
  getPendingAddressProvisioningTypes,
} from './addressProvisioning'
import type { NormalizedFinancialAddress } from './NormalizedFinancialAddress'
import type { PollingController } from './sharePolling'

type Options = PollingController & {
  financialAddresses: readonly NormalizedFinancialAddress[]
  loading: boolean
  autoProvisioningTargets: readonly AutoProvisioningTarget[]
  /** Prevents polling from starting; polling that has already started continues. */
  skip?: boolean
  onComplete?: () => void
}

const pollInterval = 5000
/**
 * At one poll per 5 seconds, this allows about 60 polls.
 */
const patience = 300_000

/** Polls the address list while the server provisions addresses automatically, and gives up after five minutes. */
export function useFinancialAddressProvisioning({
  financialAddresses,
  loading,
  autoProvisioningTargets: targets,
  startPolling,
  stopPolling,
  skip = false,
  onComplete,
}: Options) {
  const [isPolling, setIsPolling] = useState(false)
  // Never reset, so a mounted hook gives up only once.
  const [hasGivenUp, setHasGivenUp] = useState(false)
  // Memoized, so that the object passed to screens keeps its identity.
  const pending = useMemo(
    () => getPendingAddressProvisioningTypes(financialAddresses, targets),
    [financialAddresses, targets],
  )
  const observed = useMemo(
    () => getObservedPendingAddressProvisioningTypes(financialAddresses, targets),
    [financialAddresses, targets],
  )
  // Without targets, nothing ever counts as complete, so onComplete stays silent.
  const isComplete = targets.length > 0 && pending.length === 0
  // After giving up, only the observed pending types are still reported, not the full pending
  // list.
  const awaited = hasGivenUp ? observed : pending
  const addressProvisioningPending = !skip && targets.length > 0 && !loading && awaited.length > 0

  // State is set during render, so the conditions must exclude each other or rendering would loop.
  // The hasGivenUp check keeps polling from restarting while observed types remain pending.
  if (isPolling && isComplete) setIsPolling(false)
  else if (!isPolling && addressProvisioningPending && !hasGivenUp) setIsPolling(true)

  useEffect(() => {
    if (!isPolling) return undefined
    startPolling(pollInterval)
    const timer = setTimeout(() => {
      setHasGivenUp(true)
      setIsPolling(false)
    }, patience)
    // Runs on completion, timeout and unmount alike, so neither the timer nor the polling outlives
    // this phase.
    return () => {
      clearTimeout(timer)
      stopPolling()
    }
  }, [isPolling, startPolling, stopPolling])

  useCompletion(isComplete, skip, onComplete)
  return {
    isPollingForAddressProvisioning: isPolling,
    addressProvisioningPending,
    pendingAddressProvisioningTypes: awaited,
  }
}

function useCompletion(isComplete: boolean, skip: boolean, onComplete: (() => void) | undefined): void {
  const latest = useLatest(onComplete)
  // Undefined until the first effect run without skip, so addresses already complete by then
  // trigger no callback; only a change from false to true does.
  const wasComplete = useRef<boolean | undefined>(undefined)
  useEffect(() => {
    // Returns before recording, so a completion reached while skipping is still reported once skip
    // ends, if false was recorded earlier.
    if (skip) return
    if (wasComplete.current === false && isComplete) latest.current?.()
    wasComplete.current = isComplete
  }, [isComplete, latest, skip])
}
