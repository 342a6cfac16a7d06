import { randomUUID } from 'expo-crypto'
import { useState } from 'react'

const buckets = [
  [2000, 'lt_2s'],
  [5000, '2_5s'],
  [10_000, '5_10s'],
] as const

export const timeBucket = (milliseconds: number): string =>
  buckets.find(([limit]) => milliseconds < limit)?.[1] ?? 'gt_10s'

function startFlow() {
  const startedAt = performance.now()
  return {
    acfFlowId: randomUUID(),
    elapsedMs: () => Math.round(performance.now() - startedAt),
    timeBucket,
  }
}

/** Gives one presentation of a challenge an analytics id, and times it from the host's first render. */
export function useAcfFlowTracking() {
  const [flow] = useState(startFlow)
  return flow
}
