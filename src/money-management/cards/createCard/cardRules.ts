import { countryDataByCode } from '../../countries'
import { isManagedChargeCardProgram } from '../record/cardPrograms'

type CardProgramOptions<Program> = {
  programs: readonly Program[] | null | undefined
  financialAccountType: string | null | undefined
  /** A brand, as the programs write it. */
  preferredNetworkForSfaCards?: string | null | undefined
}

/** A credit account needs the managed charge card program; every other account one that spends from an account. */
export function chooseCardoraProgram<Program extends { capability?: string | null; brand?: string | null }>({
  programs,
  financialAccountType,
  preferredNetworkForSfaCards,
}: CardProgramOptions<Program>): Program | null {
  if (!programs) return null
  if (financialAccountType === 'credit') return programs.find(isManagedChargeCardProgram) ?? null
  const candidates = programs.filter((program) => !isManagedChargeCardProgram(program))
  const preferred =
    preferredNetworkForSfaCards && candidates.find(({ brand }) => brand === preferredNetworkForSfaCards)
  return preferred || (candidates[0] ?? null)
}

const typesWithoutCards = ['multiprocessor_settlement', 'savings']

export const isFinancialAccountTypeEligibleForCardCreation = (type: string | null | undefined): boolean =>
  !type || !typesWithoutCards.includes(type)

export type ShippingService = 'express' | 'standard'

export const getDirectCardShippingService = (
  country: string | null | undefined,
  expressEverywhere: boolean,
): ShippingService => (expressEverywhere || country === 'US' || country === 'GB' ? 'express' : 'standard')

const stablecoinCountries = 'US AR CO DO EC GT PA PY PE'.split(' ')
const extendedCryptoCountries =
  'AO BM BT BO BR VG KY CO CR DO EC EG SV GT GY HT HN IL JM JO KE MO MY MX MA NP PA PY PE PH SL TH AE UY'.split(
    ' ',
  )

/** The countries in which a cardholder of the merchant may live. */
export function reducedShippableCountriesForMerchant(
  merchantCountry: string,
  cryptoEnabled = false,
  extendedCryptoCountriesEnabled = false,
): string[] {
  if (merchantCountry !== 'US' || !cryptoEnabled) return [merchantCountry]
  return [
    ...new Set([...stablecoinCountries, ...(extendedCryptoCountriesEnabled ? extendedCryptoCountries : [])]),
  ]
}

/** For an address in a country without cities. What the user typed goes first. */
export const getCityForCountry = (code: string): string | undefined =>
  code === 'SG' || code === 'AE' ? countryDataByCode[code]?.name : undefined

/** For an address in a country without postal codes. What the user typed goes first. */
export const getPostalCodeForCountry = (code: string): string | undefined =>
  ['AE', 'HK', 'QA'].includes(code) ? '00000' : undefined
