/*
 * Each hook reads one alpha flag, for AU or CA.
 */
import { useFlag } from '../core/flags'

export const useIsAUAlphaEnabled = (): boolean => useFlag('mmc_enable_holdra_au_alpha')
export const useIsCAAlphaEnabled = (): boolean => useFlag('mmc_enable_holdra_ca_alpha')
