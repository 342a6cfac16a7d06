import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'

export type CurrencyConversionAvailability = { status: 'hidden' | 'disabled' | 'enabled' }

type Options = {
  token: CapabilityToken
  hasCurrencyConversionWritePermission: boolean
  /** Whether the user's role may convert. */
  canCurrencyConversion: boolean
  canAddFaCurrencies: boolean
}

/** Placeholder: never offers a conversion. */
export function useCurrencyConversionAvailability(_options: Options): CurrencyConversionAvailability {
  return { status: 'hidden' }
}
