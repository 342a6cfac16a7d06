/*
 * Supplies a list response with four active addresses, in USD, GBP, EUR and USDC, for tests that
 * need realistic credentials. Each one is built by the same helper, and overrides are applied to
 * the whole response at the end.
 */
import { type Overrides, withOverrides } from '../fixtures/withOverrides'
import type { ListFinancialAddressesQuery } from './useListFinancialAddressesQuery.generated'

type Address = NonNullable<ListFinancialAddressesQuery['v2ListFinancialAddresses']>['data'][number]
type Credentials = NonNullable<Address['credentials']>

/**
 * Named like the response field so that the credentials can use it in shorthand.
 */
const account_holder_name = 'Harbour Street Bakery'

/**
 * Starts with every kind of credentials null, then spreads `details` over them. The caller must
 * keep `type` and the key in `details` in step. The id comes from the currency, so two addresses
 * in one currency would share an id.
 */
const active = (currency: string, type: string, details: Partial<Credentials>): Address => ({
  id: `finaddr_${currency}`,
  status: 'active',
  currency,
  settlement_currency: currency,
  credentials: {
    type,
    us_bank_account: null,
    gb_bank_account: null,
    crypto_wallet: null,
    sepa_bank_account: null,
    mx_bank_account: null,
    ...details,
  },
})

const sample: ListFinancialAddressesQuery = {
  v2ListFinancialAddresses: {
    data: [
      active('usd', 'us_bank_account', {
        us_bank_account: {
          account_number: '000123456789',
          routing_number: '110000000',
          bank_name: 'Harbour Bank',
          account_holder_name,
          account_holder_address: {
            line1: '12 Mill Lane',
            line2: null,
            town: null,
            city: 'New York',
            state: 'NY',
            postal_code: '10001',
            country: 'US',
          },
        },
      }),
      active('gbp', 'gb_bank_account', {
        gb_bank_account: { account_number: '00012345', sort_code: '108800', account_holder_name },
      }),
      active('eur', 'sepa_bank_account', {
        sepa_bank_account: {
          iban: 'DE89370400440532013000',
          bic: 'HARBDEFF',
          account_holder_name,
          bank_name: 'Harbour Bank',
          country: 'DE',
        },
      }),
      active('usdc', 'crypto_wallet', {
        crypto_wallet: { address: '0x52908400098527886E0F7030069857D2E4169EE7', network: 'base', memo: null },
      }),
    ],
  },
}

/**
 * Wrapped in `data`, like a query result; the listing test unwraps it to serve the response.
 */
export const ListFinancialAddressesQueryDataFixture = (
  overrides?: Overrides<ListFinancialAddressesQuery>,
) => ({ data: withOverrides(sample, overrides) })
