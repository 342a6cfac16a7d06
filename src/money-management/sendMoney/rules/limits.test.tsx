/*
 * Checks the limits on both sides of a payout, first through the pure functions and then through
 * the hooks that wrap them. The tables start from a plain domestic US payout and spread small
 * changes over it, so a row shows just what differs. The last test renders both hooks together and
 * counts their warnings, which the pure functions leave to their callers.
 */
import { renderHook } from '@testing-library/react-native'
import { createTestLogic } from '../../testing'
import {
  getMinMaxMapBySourceCurrency,
  getMinMaxMapByDestinationCurrency,
  useMinMaxMapByDestinationCurrency,
  useMinMaxMapBySourceCurrency,
} from './minMaxMaps'

/**
 * Derived from the function's parameter because the module keeps its own Source type private.
 */
type Source = Parameters<typeof getMinMaxMapBySourceCurrency>[0]

const domestic: Source = {
  sourceCurrency: 'usd',
  bankAccountCountry: 'US',
  networks: ['local'],
  needsInfoSendEmail: false,
  isCrossBorder: false,
}
const abroad: Partial<Source> = { isCrossBorder: true }
const byLink: Partial<Source> = { needsInfoSendEmail: true }
const usdc: Partial<Source> = { sourceCurrency: 'usdc', bankAccountCountry: 'KE' }
const increased: Partial<Source> = { hasIncreasedWireLimits: true }
const toBusiness: Partial<Source> = { isBusinessNetworkTransferFlow: true }

// Where two routes apply, the narrower range on each side is expected: local allows 50 to
// 99,999,999 and crypto_wallet 100 to 200,000,000, which gives 100 to 99,999,999. A payout in usdc
// to a wallet gets the default range even with KE as the bank country.
test.each<[Partial<Source>, [min: number, max: number] | undefined]>([
  [{}, [50, 99_999_999]],
  [{ ...abroad, ...increased }, [50, 4_999_999_999]],
  [{ ...abroad, sourceCurrency: 'gbp' }, [30, 99_999_999]],
  [{ networks: ['local', 'crypto_wallet'] }, [100, 99_999_999]],
  [{ networks: ['crypto_wallet'], ...increased }, [100, 4_999_999_999]],
  [{ ...byLink, sourceCurrency: 'gbp' }, [40, 999_900]],
  [{ ...byLink, sourceCurrency: 'aud' }, undefined],
  [usdc, [3_000_000, 7_700_000_000]],
  [{ ...usdc, networks: ['crypto_wallet'] }, [1_000_000, 100_000_000_000]],
  [{ networks: ['crypto_wallet'], sourceCurrency: 'gbp' }, undefined],
  [{ ...toBusiness, ...abroad, networks: [] }, [100, 5_000_000]],
  [{ ...toBusiness, sourceCurrency: 'aud' }, undefined],
  [{ networks: ['pix', 'link'] }, undefined],
  [{ sourceCurrency: 'USD' }, undefined],
])('what leaves the balance: %j is limited to %j', (changes, limits) => {
  const source = { ...domestic, ...changes }
  const [min, max] = limits ?? []
  // The map is keyed by the currency as the row spells it; for undefined limits the whole result
  // must be undefined, not an empty map.
  expect(getMinMaxMapBySourceCurrency(source)).toEqual(limits && { [source.sourceCurrency]: { min, max } })
})

// The first two rows differ in the source: USDC has an override for KE that lifts the limits on
// kes. The HK row asks for usd but gets the country's whole map. EG has no entry of its own, yet
// usdc passes because stablecoins are settled before the country is looked up.
test.each([
  [
    { recipientCountry: 'KE', destinationCurrency: 'kes', sourceCurrency: 'usd' },
    { kes: { min: 2000, max: 100_000_000 } },
  ],
  [{ recipientCountry: 'KE', destinationCurrency: 'kes', sourceCurrency: 'USDC' }, {}],
  [
    { recipientCountry: 'HK', destinationCurrency: 'usd' },
    { hkd: { min: 2000 }, usd: { min: 100 } },
  ],
  [{ recipientCountry: 'EG', destinationCurrency: 'usdc' }, { usdc: { min: 1_000_000 } }],
  [{ recipientCountry: 'KE', destinationCurrency: 'kes', skip: true }, {}],
  [{ recipientCountry: null, destinationCurrency: 'kes' }, {}],
])('what arrives: %j is limited to %j', (destination, limits) => {
  const reportWarning = jest.fn()
  expect(getMinMaxMapByDestinationCurrency({ ...destination, reportWarning })).toEqual(limits)
  expect(reportWarning).not.toHaveBeenCalled()
})

test('missing limits are reported once, and not for a payout without a network', () => {
  const logic = createTestLogic()
  const useLimits = (networks: Source['networks'], recipientCountry: string, destinationCurrency: string) => [
    useMinMaxMapBySourceCurrency({ ...domestic, sourceCurrency: 'jpy', networks }),
    useMinMaxMapByDestinationCurrency({ recipientCountry, destinationCurrency }),
  ]
  // The wrapper supplies the test logic whose reports are counted below.
  const { result, rerender } = renderHook(
    ([networks, country]: [Source['networks'], string]) => useLimits(networks, country, 'usd'),
    { wrapper: logic.Provider, initialProps: [['local'], 'EG'] },
  )
  // Equal values in new arrays: this render must not add a report.
  rerender([['local'], 'EG'])
  expect(result.current).toEqual([undefined, {}])
  // Without networks the source hook stays silent although jpy has no limits; the destination hook
  // still reports, because DK has no usd.
  rerender([[], 'DK'])
  // toMatchObject requires arrays of equal length, so this also proves that there were exactly
  // three warnings, in this order.
  expect(logic.reports.warning.mock.calls).toMatchObject([
    [
      expect.stringContaining('using a currency where we did not define'),
      { extras: { supportedNetworks: ['local'] } },
    ],
    [expect.stringContaining('recipient country not found'), { extras: { recipientCountry: 'EG' } }],
    [
      expect.stringContaining('destination currency not found'),
      { extras: { availableCurrencies: ['dkk', 'eur'] } },
    ],
  ])
})
