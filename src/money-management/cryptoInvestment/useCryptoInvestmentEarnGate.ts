/*
 * Tells callers, from one feature flag, whether crypto investment vaults are on.
 */
import { useFlag } from '../core/flags'

export const useCryptoInvestmentEarnGate = (): boolean => useFlag('mmc_enable_crypto_investment_vaults')
