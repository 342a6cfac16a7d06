/*
 * Checks the table of country data against the lists of recipient countries, and the form of its
 * currency codes.
 */
import { countryDataByCode } from './countries'
import {
  PHASE_5_PRIVATE_PREVIEW_COUNTRIES_KYC,
  PUBLIC_PREVIEW_COUNTRIES,
} from './sendMoney/rules/recipientCountries'

test('every country that money can be sent to has an entry', () => {
  const offered = [...PUBLIC_PREVIEW_COUNTRIES, ...PHASE_5_PRIVATE_PREVIEW_COUNTRIES_KYC]
  expect(offered.filter((code) => !countryDataByCode[code])).toEqual([])
})

test('currencies are in lower case, since they are compared with server values unchanged', () => {
  // Comparing the offending entries with an empty list makes a failure print them.
  expect(Object.values(countryDataByCode).filter(({ currency }) => !/^[a-z]{3}$/.test(currency))).toEqual([])
})
