/*
 * Checks how bank details become display rows and a short identifier, and how currencies map to
 * networks and credential types. The main table runs one set of details per currency through the
 * row builder and flattens the rows to strings, so an expectation shows order, formatting and
 * markings together. The remaining tests cover missing details, sort codes, and currencies that
 * appear in one config table but not the other.
 */
import type { FinancialAddressCredentials } from '../financialAddress/NormalizedFinancialAddress'
import { FINANCIAL_ADDRESS_CONFIGS_BY_CURRENCY } from './bankAccountConfigs'
import { buildFinancialAddressItems } from './buildFinancialAddressItems'
import { getFinancialAddressConfig, getNetworkForCurrency } from './financialAddressConfig'
import { formatGbSortCode } from './formatFinancialAddress'
import { getFinancialAddressIdentifier } from './getFinancialAddressIdentifier'
import { HOLDRA_CURRENCY_CONFIGS, isSupportedCurrency } from './HOLDRA_CURRENCY_CONFIGS'

const account_holder_name = 'Harbour Street Bakery'
/**
 * `line2` is empty on purpose: the expected address goes from street to city with no stray comma
 * between them.
 */
const address = {
  line1: '12 Mill Lane',
  line2: '',
  city: 'New York',
  state: 'NY',
  postal_code: '10001',
  country: 'US',
}
/**
 * Shared base that the cases spread and then override. It may hold more than a kind displays: the
 * gbp rows leave out `bank_name`.
 */
const whole = {
  account_holder_name,
  account_number: '000123456789',
  bic: 'HARBUS33',
  bank_name: 'Harbour Bank',
}

/** Describes each row in one line: its label, its value, and its extras in brackets. */
const describeItems = (credentials: FinancialAddressCredentials, merchantCountry = 'US') =>
  buildFinancialAddressItems({ credentials, merchantCountry }).map((item) => {
    const { label, displayValue } = item
    // Postal addresses return early, so none of the marks below are looked at for them.
    if (item.valueType === 'postal_address') return `${label}: ${displayValue}`
    const tooltip = typeof item.tooltip === 'object' ? item.tooltip : undefined
    // The order here fixes the order inside the brackets of the expected strings. Unset marks are
    // filtered out, and a tooltip that names a bank reads like `bank_name of Harbour Bank`.
    const marks = [
      item.sensitive && 'sensitive',
      item.disableTruncation && 'in full',
      item.description,
      tooltip && [tooltip.key, tooltip.values?.bankName].filter(Boolean).join(' of '),
    ].filter(Boolean)
    return `${label}: ${displayValue}${marks.length > 0 ? ` [${marks.join(', ')}]` : ''}`
  })

type Currency = keyof typeof FINANCIAL_ADDRESS_CONFIGS_BY_CURRENCY
type AddressCase = [Currency, details: object, identifier: string, rows: string[]]

const partner = 'bank_name: Harbour Bank [bank_name of Harbour Bank]'
const holder = `account_holder_name: ${account_holder_name}`

// Empty values differ by row. In the aud case an empty `bic` vanishes because its row has
// `hideIfEmpty`, while an empty `bank_name` stays as undefined and loses its tooltip. In the eur
// case a null `bic` stays, as that row lacks the setting. Sensitive rows still carry the whole
// number in `displayValue`.
test.each<AddressCase>([
  [
    'usd',
    { ...whole, routing_number: '110000000', account_holder_address: address },
    '000123456789',
    [
      holder,
      'routing_number: 110000000',
      'account_number: 000123456789 [sensitive]',
      'bic: HARBUS33',
      'bank_name: Harbour Bank [partner_bank_disclaimer]',
      'account_holder_address: 12 Mill Lane, New York, NY, 10001, US',
    ],
  ],
  [
    'gbp',
    { ...whole, sort_code: '123456', iban: 'GB33BUKB20201555555555' },
    '000123456789',
    [
      `${holder} [in full, uk_account_holder_name_explanation]`,
      'sort_code: 12-34-56',
      'account_number: 000123456789',
      'iban: GB33 BUKB 2020 1555 5555 55 [sensitive]',
      'bic: HARBUS33',
    ],
  ],
  [
    'eur',
    { account_holder_name, iban: 'DE89370400440532013000', bic: null, bank_name: 'Harbour Bank' },
    'DE89370400440532013000',
    [`${holder} [in full]`, 'iban: DE89 3704 0044 0532 0130 00', 'bic: undefined', partner],
  ],
  ['mxn', { account_holder_name, clabe: '646180157' }, '646180157', [holder, 'clabe: 646180157 [sensitive]']],
  [
    'aud',
    { ...whole, bic: '', bank_name: '', bsb: '062000' },
    '000123456789',
    [holder, 'bsb: 062000', 'account_number: 000123456789 [sensitive]', 'bank_name: undefined'],
  ],
  [
    'cad',
    { ...whole, account_number: null, last4: '6789', institution_number: '003', transit_number: '00002' },
    '6789',
    [
      holder,
      'institution_number: 003',
      'transit_number: 00002',
      'account_number: undefined [sensitive]',
      'bic: HARBUS33',
      partner,
    ],
  ],
])('%s is paid in at an address of its own kind', (currency, details, identifier, rows) => {
  const { credentialType } = FINANCIAL_ADDRESS_CONFIGS_BY_CURRENCY[currency]
  // The details sit under a property named after the type, as in `{ type: 'au_bank_account',
  // au_bank_account: details }`.
  const credentials = { type: credentialType, [credentialType]: details }
  expect(describeItems(credentials)).toEqual(rows)
  const config = getFinancialAddressConfig(credentialType)
  // `value` is the full number even where the config asks for the last four. In the cad case the
  // account number is null, so the second candidate, `last4`, supplies 6789.
  expect(getFinancialAddressIdentifier(credentials, config)?.value).toBe(identifier)
})

test('an address without details of its kind has no rows, and British merchants need no explanation', () => {
  expect(describeItems({ type: 'crypto_wallet', crypto_wallet: { address: '0x52' } })).toEqual([])
  expect(describeItems({ type: 'au_bank_account', au_bank_account: null })).toEqual([])
  // Only the merchant's country differs from the gbp case above: the explanation goes, but the
  // name is still shown in full.
  const [name] = describeItems({ type: 'gb_bank_account', gb_bank_account: whole }, 'GB')
  expect(name).toBe(`${holder} [in full]`)
})

test('a sort code is grouped only when it is six plain digits', () => {
  // Neither input changes: one already has dashes, the other has five digits.
  expect([formatGbSortCode('12-34-56'), formatGbSortCode('12345')]).toEqual(['12-34-56', '12345'])
})

test.each([
  ['aud', 'becs', 'au_bank_account'],
  ['cad', 'acss', 'ca_bank_account'],
  ['eur', 'sepa_credit_transfer', 'sepa_bank_account'],
  ['gbp', 'fps', 'gb_bank_account'],
  ['ousd', 'ach', undefined],
  ['usd', 'ach', 'us_bank_account'],
  ['usdc', 'ach', undefined],
])('%s is sent by %s and received at a %s', (currency, network, credentialType) => {
  // Upper case is deliberate: this lookup accepts it, while `isSupportedCurrency` does not.
  // Stablecoins have no default network in their config, yet the answer for them is `ach`.
  expect(getNetworkForCurrency(currency.toUpperCase())).toBe(network)
  const config = isSupportedCurrency(currency) ? HOLDRA_CURRENCY_CONFIGS[currency] : undefined
  expect(config?.type).toBe(credentialType ? 'fiat' : 'crypto')
  // For stablecoins `credentialType` is undefined, so the `&&` makes undefined the expected value
  // as well.
  expect(config?.funding.financialAddress?.credentialTypes).toEqual(credentialType && [credentialType])
})

test('pesos have an address but no account, and codes are lower case', () => {
  // `toString` guards against a check that would also match names inherited from Object.prototype.
  expect(['mxn', 'USD', 'toString'].map(isSupportedCurrency)).toEqual([false, false, false])
  expect(getNetworkForCurrency('mxn')).toBe('ach')
})
