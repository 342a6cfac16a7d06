import type { V2FinancialAddressesOpenEnumFinancialAddressIncludes as Include } from '@contracts/v2.generated'
import { useFlag } from '../core/flags'
import { type BankAccountConfig, FINANCIAL_ADDRESS_CONFIGS_BY_CREDENTIAL_TYPE } from './bankAccountConfigs'
import { HOLDRA_CURRENCY_CONFIGS, isSupportedCurrency, type PaymentNetwork } from './HOLDRA_CURRENCY_CONFIGS'

/** By currency, the fields that the server returns unmasked only on request. */
export const FINANCIAL_ADDRESS_SENSITIVE_FIELDS_CURRENCY_MAP: Readonly<Record<string, readonly Include[]>> = {
  aud: ['credentials_au_bank_account_account_number'],
  cad: ['credentials_ca_bank_account_account_number'],
}

/** The display configuration for this kind of bank details; undefined for a wallet. */
export const getFinancialAddressConfig = (credentialType: string): BankAccountConfig | undefined =>
  Object.hasOwn(FINANCIAL_ADDRESS_CONFIGS_BY_CREDENTIAL_TYPE, credentialType)
    ? FINANCIAL_ADDRESS_CONFIGS_BY_CREDENTIAL_TYPE[
        credentialType as keyof typeof FINANCIAL_ADDRESS_CONFIGS_BY_CREDENTIAL_TYPE
      ]
    : undefined

/** The currency's default payment network; falls back to ACH. */
export function getNetworkForCurrency(currency: string): PaymentNetwork {
  const code = currency.toLowerCase()
  return (isSupportedCurrency(code) && HOLDRA_CURRENCY_CONFIGS[code].defaultNetwork) || 'ach'
}

/** The BIC of the US bank account behind accounts that hold stablecoins. Without it the details show none. */
export const STABLECOIN_US_BANK_ACCOUNT_BIC = process.env.EXPO_PUBLIC_STABLECOIN_US_BANK_ACCOUNT_BIC

export const useDisplayStablecoinUsBankAccountBic = (): boolean =>
  useFlag('mmc_display_stablecoin_us_bank_account_bic')
