import { useFlag } from '../core/flags'

/** Of the US bank account behind accounts that hold stablecoins. */
export const STABLECOIN_US_BANK_ACCOUNT_BIC =
  process.env.EXPO_PUBLIC_STABLECOIN_US_BANK_ACCOUNT_BIC ?? 'ZRVKUS33'

export const useDisplayStablecoinUsBankAccountBic = (): boolean =>
  useFlag('mmc_display_stablecoin_us_bank_account_bic')
