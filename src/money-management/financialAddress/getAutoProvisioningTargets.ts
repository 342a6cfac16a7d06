/*
 * Derives the expected addresses from the currency alone: one at most for ordinary currencies, a
 * wallet plus regional bank accounts for stablecoins.
 */
import { getSupportedFundingLocationsForCurrency, isStablecoinCurrency } from '../stablecoins/stablecoins'
import type { AutoProvisioningTarget } from './addressProvisioning'
import { currencyToFinancialAddressCredentialType } from './currencyToFinancialAddressType'

/** The addresses that the server provisions automatically for a balance in this currency. */
export function getAutoProvisioningTargets(currency: string): AutoProvisioningTarget[] {
  if (!isStablecoinCurrency(currency)) {
    const credentialType = currencyToFinancialAddressCredentialType(currency)
    // A currency without an address type yields an empty list, so there is nothing to wait for.
    return credentialType ? [{ currency, credentialType }] : []
  }
  const locations = getSupportedFundingLocationsForCurrency(currency)
  // The wallet is expected whatever the locations; US and EU each add a bank account.
  return [
    { currency, credentialType: 'crypto_wallet', pendingWhenMissing: true },
    ...(locations.includes('US') ? [{ currency, credentialType: 'us_bank_account' } as const] : []),
    ...(locations.includes('EU') ? [{ currency, credentialType: 'sepa_bank_account' } as const] : []),
  ]
}
