export type PendingCurrency = { currency: string; capabilityStatus: 'pending' | 'unrequested' }

type Options = {
  accountId?: string
  holdsCurrencies?: readonly string[]
  enabled?: boolean
  onComplete?: (completed: { currency: string }) => void
}

const none = { pendingCurrencies: [] as readonly PendingCurrency[], loading: false }

// Placeholder: never reports a stablecoin as pending.
export function usePendingStablecoinCurrencies(_options: Options): typeof none {
  return none
}
