/*
 * Pins the conversions between millionths, whole USDC and cents, and the lookup of export
 * statuses.
 */
import {
  convertUSDCMajorToMinor,
  convertUSDCMinorToMajor,
  convertUSDCToUSD,
  floorUSDCToCents,
  toWalletExportStatus,
} from './vaultValues'

// 8.2 guards the rounding, since the bare product falls just short of 8,200,000. The last rows
// show that cents are cut off.
it.each([
  [convertUSDCMinorToMajor, 1_500_000, 1.5],
  [convertUSDCMinorToMajor, 1, 0.000001],
  [convertUSDCMajorToMinor, 8.2, 8_200_000],
  [convertUSDCToUSD, 1_150_000, 115],
  [convertUSDCToUSD, 105_069_358, 10_506],
  [floorUSDCToCents, 105_069_358, 105_060_000],
])('%p turns %d into %d', (convert, given, expected) => {
  expect(convert(given)).toBe(expected)
})

it('knows the statuses of a wallet export', () => {
  expect(['ready_for_export', 'lost', '', null, undefined].map(toWalletExportStatus)).toEqual([
    'ready_for_export',
    undefined,
    undefined,
    undefined,
    undefined,
  ])
})
