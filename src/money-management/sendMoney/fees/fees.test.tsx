/*
 * Follows fees from the network tables through line items to the review rows, then runs the
 * estimate hook against canned answers. The table tests call the pure functions directly and need
 * no setup. The hook tests go through the estimate helper, which renders the hook, waits until no
 * line is loading and also tells how many requests were sent.
 */
import { ApolloError } from '@wisp/data'
import { refuse } from '@wisp/data/testing'
import { renderHook, waitFor } from '@testing-library/react-native'
import { isMissingFee } from '../../currencyConversion/price/isMissingFee'
import { createTestLogic, tokenWith } from '../../testing'
import { buildNetworkFeeLineItems, GENERIC_NETWORK_LABEL_KEY } from './feeLineItems'
import {
  buildRailSpecificFeatureMapping,
  getNetworkProductFeatures,
  getNetworkToProductFeatureMapping,
} from './productFeatures'
import { buildReviewPayoutFeeRows } from './reviewPayoutFeeRows'
import { type SendFlowFeeEstimateOptions, useSendFlowFeeEstimate } from './useSendFlowFeeEstimate'

const standard = 'VNEXT_OUTBOUND_PAYMENT'
const dollars = (value: number) => ({ value, currency: 'usd' })
const zero = dollars(0)
/**
 * The fee is in minor units, while each further argument becomes one tax as a decimal string in
 * major units.
 */
const fee = (product_feature: string, value: number, ...taxes: string[]) => ({
  product_feature,
  fee: dollars(value),
  taxes: taxes.map((tax_amount) => ({ tax_amount, tax_currency: 'usd' })),
  calculated_inclusive_tax: false,
})

// Abroad, wire and instant both cost the standard feature, which is listed once; card keeps its
// debit card feature because only those two are switched. The unknown 'pigeon' adds nothing and
// does not throw.
test.each([
  [['wire'], false, [standard, `${standard}_DOMESTIC_WIRE`]],
  [['wire', 'instant'], true, [standard]],
  [['card'], true, [standard, `${standard}_DEBIT_CARD`]],
  [['local', 'pigeon'], false, [standard]],
  [['link'], false, []],
])('%j abroad: %s costs %j', (methods, isCrossBorder, features) => {
  expect(getNetworkProductFeatures(methods, isCrossBorder, getNetworkToProductFeatureMapping())).toEqual(
    features,
  )
})

// The lists follow the order of the methods: local, crypto_wallet, pix. From usdc to CO, local is
// free by route and the wallet by currency. USDSUI frees pix in BR but not the wallet, and usd
// frees nothing.
test.each([
  ['usdc', 'CO', [[], [], [standard]]],
  ['USDSUI', 'BR', [[standard], [`${standard}_STABLECOIN_FIXED`, `${standard}_STABLECOIN`], []]],
  ['usd', 'BR', [[standard], [`${standard}_STABLECOIN_FIXED`, `${standard}_STABLECOIN`], [standard]]],
])('from %s to %s some rails are free', (currency, country, expected) => {
  const table = buildRailSpecificFeatureMapping(['local', 'crypto_wallet', 'pix'], false, currency, country)
  expect([...table.values()]).toEqual(expected)
})

/**
 * The percentage comes first on purpose of the check: the merged fee must carry the fixed
 * feature's name whatever the order.
 */
const stablecoinFees = [
  fee(`${standard}_STABLECOIN`, 20, '0.01'),
  fee(`${standard}_STABLECOIN_FIXED`, 10, '0.02'),
]

// Two networks with totals of 0 and 300 give one generic line of 300. When both total zero the
// line has only a placeholder, hence the undefined amount.
test.each([
  [
    { crypto_wallet: [...stablecoinFees, fee('other', 5)] },
    [
      ['other', 5],
      [`${standard}_STABLECOIN_FIXED`, 30],
    ],
  ],
  [{ local: [], wire: [fee('a', 100), fee('b', 200)] }, [[GENERIC_NETWORK_LABEL_KEY, 300]]],
  [{ local: [], wire: [] }, [[GENERIC_NETWORK_LABEL_KEY, undefined]]],
  [{}, []],
])('%j is shown as %j', (byNetwork, expected) => {
  const items = buildNetworkFeeLineItems(new Map(Object.entries(byNetwork)), 'usd', zero)
  expect(items.map(({ labelKey, amount }) => [labelKey, amount?.value])).toEqual(expected)
})

// Two taxes of 12.5 give 25, where rounding each first would give 26. In floating point 1.005 *
// 100 falls just below 100.5 and would round to 100, so the last case holds the conversion to 101.
test.each([
  [['0.125'], 'tax_on_fee', 13, 113],
  [['0.125', '0.125'], 'tax_on_fee', 25, 125],
  [['1.005'], 'tax_on_fee', 101, 201],
])('taxes of %j are rounded once', (taxes, key, tax, total) => {
  const items = buildNetworkFeeLineItems(new Map([['local', [fee(standard, 0, ...taxes)]]]), 'usd', zero)
  const rows = buildReviewPayoutFeeRows(dollars(100), null, items)
  expect(rows.find(({ id }) => id === key)?.amount).toEqual(dollars(tax))
  expect(rows.find(({ id }) => id === 'youll_pay')?.amount).toEqual(dollars(total))
})

const estimate = async (answer: unknown, options: SendFlowFeeEstimateOptions = {}) => {
  const logic = createTestLogic({ v2EstimateFees: answer })
  const given: SendFlowFeeEstimateOptions = {
    token: tokenWith('Query_v2EstimateFees'),
    methods: ['local'],
    sourceAmount: dollars(100),
    destinationAmount: dollars(100),
    sourceCountry: 'US',
    ...options,
  }
  const { result } = renderHook(() => useSendFlowFeeEstimate(given), { wrapper: logic.Provider })
  // Null fees count as settled, since the missing list falls through to false.
  await waitFor(() => expect(result.current.fees?.some(({ loading }) => loading) ?? false).toBe(false))
  return { ...result.current, asked: logic.requests.length }
}

/**
 * This wording marks a currency without a price. The last test uses the same error code with
 * another message, and that one is reported.
 */
const unsupported = "Some fields in the request were invalid: 'amount.currency: Currency not supported.'"
const generic = [{ labelKey: GENERIC_NETWORK_LABEL_KEY, placeholderAmount: zero }]

// Only the named fields are compared, though a list must also have the expected length. Zero
// requests show that the query was skipped: without a source country, with nothing to send, from a
// stablecoin, or for an instant transfer without a recipient country. A missing price gives the
// generic placeholder and no error, whereas a server failure gives an error and no fees.
test.each([
  ['no country', {}, { sourceCountry: null }, { fees: null, asked: 0 }],
  [
    'nothing to send',
    {},
    { sourceAmount: zero, crossBorderPayoutEnabled: true },
    { fees: [{ labelKey: standard }, { labelKey: `${standard}_CROSS_BORDER` }], asked: 0 },
  ],
  ['stablecoins', {}, { sourceAmount: { value: 100, currency: 'usdc' } }, { asked: 0, feesError: null }],
  ['an instant transfer to nowhere', {}, { methods: ['instant'] }, { fees: generic, asked: 0 }],
  [
    'a currency without a price',
    refuse(200, { code: 'invalid_fields', message: unsupported }),
    {},
    { fees: generic, feesError: null },
  ],
  [
    'a failure',
    refuse(500, { code: 'api_error', message: 'Down' }),
    {},
    { fees: null, feesError: expect.any(ApolloError) },
  ],
  ['no list', { product_feature_fees: null }, {}, { fees: [{ ...generic[0], estimated: true }] }],
])('%s', async (_case, answer, options, expected) => {
  expect(await estimate(answer, options)).toMatchObject(expected)
})

test('another invalid field is reported', () => {
  const invalid = {
    message: 'Some fields in the request were invalid',
    extensions: { error: { code: 'invalid_fields' } },
  }
  const report = jest.fn()
  expect(isMissingFee(new ApolloError({ graphQLErrors: [invalid] }), report)).toBe(false)
  expect(report).toHaveBeenCalledWith('[FeeEstimateQuery] unhandled fee missing', {
    project: 'recipient_payouts',
    extras: { missingFeeError: invalid },
  })
})
