export type PendingCurrency = { currency: string; capabilityStatus: 'pending' | 'unrequested' }

type Options = {
  accountId?: string
  holdsCurrencies?: readonly string[]
  enabled?: boolean
  onComplete?: (completed: { currency: string }) => void
}

const none = { pendingCurrencies: [] as readonly PendingCurrency[], loading: false }

// Placeholder: no held stablecoin waits for its capability.
export function usePendingStablecoinCurrencies(_options: Options): typeof none {
  return none
}
