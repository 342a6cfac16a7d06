import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { supportedRolesForConvertingCurrencies } from '@/session/records/userRoles'
import { useHasAnyUserRole } from '@/session/records/useSession'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'

/** What `useCurrencyConversionAvailability` and the providers of conversions need to know about the user. */
export const useConversionRights = (token: CapabilityToken) => ({
  token,
  hasCurrencyConversionWritePermission:
    useCurrentAccount().full_permission_set?.includes('currency_conversion_write') ?? false,
  canCurrencyConversion: useHasAnyUserRole(supportedRolesForConvertingCurrencies),
  canAddFaCurrencies: false,
})
