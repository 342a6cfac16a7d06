type Transaction = { scheduleFundsAvailability: readonly { effectiveAt: string | null }[] | null }

/** When the last of a flow's money becomes available. */
export function getDelayedAvailability(transactions: readonly Transaction[]): {
  estimatedAvailabilityDate: string | null
} {
  const times = transactions
    .flatMap(({ scheduleFundsAvailability }) => scheduleFundsAvailability ?? [])
    .flatMap(({ effectiveAt }) => effectiveAt ?? [])
  // All use the same ISO 8601 format, so sorting them as strings sorts them by time.
  return { estimatedAvailabilityDate: times.sort().at(-1) ?? null }
}
