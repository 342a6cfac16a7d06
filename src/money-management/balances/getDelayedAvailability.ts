type Transaction = { scheduleFundsAvailability: readonly { effectiveAt: string | null }[] | null }

/** When the last of a flow's money becomes available. */
export function getDelayedAvailability(transactions: readonly Transaction[]): {
  estimatedAvailabilityDate: string | null
} {
  const times = transactions
    .flatMap(({ scheduleFundsAvailability }) => scheduleFundsAvailability ?? [])
    .flatMap(({ effectiveAt }) => effectiveAt ?? [])
  // All are ISO 8601 of one form, so their order as text is their order in time.
  return { estimatedAvailabilityDate: times.sort().at(-1) ?? null }
}
