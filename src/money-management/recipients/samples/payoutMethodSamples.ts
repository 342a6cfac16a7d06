/*
 * Builds payout methods of each kind, along with the answers to the queries and the mutation that
 * return them. The payout method builders go through payoutMethod, which starts with every kind's
 * details set to null and lets the builder fill in its own. The fixtures at the end wrap an answer
 * in a data field and pass it through withOverrides, whereas the builders take plain top-level
 * changes.
 */
import { type Overrides, withOverrides } from '../../fixtures/withOverrides'
import type { ListOutboundDestinationsQuery } from '../documents/useListOutboundDestinationsQuery.generated'
import type { RetrieveUsBankAccountQuery } from '../documents/useRetrieveUsBankAccountQuery.generated'
import { placeholder, withTypename } from './withTypename'

/**
 * The query may answer null, so that case is stripped before the type of a single list entry is
 * taken.
 */
type PayoutMethod = NonNullable<ListOutboundDestinationsQuery['v2ListPayoutMethods']>['data'][number]
type Changes = Partial<PayoutMethod>

const named = <Fields extends object>(name: string, fields: Fields) =>
  withTypename(`V2PayoutMethods${name}`, fields)

/**
 * The order of the spreads matters: part replaces the null of its own kind, and changes, coming
 * last, can replace anything, including what part has set. Passing { bankAccount: null } to the
 * bank builder therefore gives a bank_account without bank details.
 */
const payoutMethod = (id: string, type: string, part: Changes, changes?: Changes): PayoutMethod =>
  named('PayoutMethod', {
    object: 'payment_methods.outbound_destination',
    id,
    created: '2024-08-01T00:00:00z',
    type,
    archived: false,
    alternativeReference: null,
    usageStatus: named('UsageStatus', { payments: 'eligible', transfers: 'eligible' }),
    bankAccount: null,
    card: null,
    applePay: null,
    cryptoWallet: null,
    pix: null,
    ...part,
    ...changes,
  })

const cardEndingIn = (last4: string) => ({
  last4,
  brandName: 'visa',
  expMonth: '12',
  expYear: '2025',
  issuerCountry: 'US',
})

// A change replaces a top-level field as a whole.

export const mockOutboundDestinationWithBank = (changes?: Changes) =>
  payoutMethod(
    placeholder.bankAccountId,
    'bank_account',
    {
      bankAccount: named('BankAccount', {
        bankName: placeholder.bankName,
        country: 'US',
        last4: '6789',
        supportedCurrencies: ['usd'],
        routingNumber: placeholder.routingNumber,
        bankweaveAccount: null,
      }),
    },
    changes,
  )

export const mockOutboundDestinationWithCard = (changes?: Changes) =>
  payoutMethod('card_sample', 'card', { card: named('Card', cardEndingIn('4242')) }, changes)

/**
 * The type stays 'card' and both records are filled, so applePay is what tells this apart from a
 * plain card. The endings differ, 1111 for the card and 2222 for Apple Pay, to show which one is
 * read.
 */
export const mockOutboundDestinationWithApplePay = (changes?: Changes) =>
  payoutMethod(
    'apcard_sample',
    'card',
    {
      card: named('Card', cardEndingIn('1111')),
      applePay: named('ApplePay', { ...cardEndingIn('2222'), supportedCurrencies: ['usd'] }),
    },
    changes,
  )

export const mockOutboundDestinationWithCryptoWallet = (changes?: Changes) =>
  payoutMethod(
    'cwallet_sample',
    'crypto_wallet',
    { cryptoWallet: named('CryptoWallet', { address: '0x0000', memo: null, network: 'ethereum' }) },
    changes,
  )

export const mockOutboundDestinationWithPix = (changes?: Changes) =>
  payoutMethod('pix_sample', 'pix', { pix: named('Pix', { pixKey: placeholder.email }) }, changes)

/**
 * An empty array is kept as an empty list; the bank and card pair appears only when the argument
 * is left out.
 */
export const mockListOutboundDestinationsQueryData = (
  data: PayoutMethod[] = [mockOutboundDestinationWithBank(), mockOutboundDestinationWithCard()],
): ListOutboundDestinationsQuery =>
  withTypename('Query', { v2ListPayoutMethods: named('ListPayoutMethodsResponse', { data }) })

type UsBankAccount = NonNullable<RetrieveUsBankAccountQuery['v2RetrieveUsBankAccount']>

export const mockRetrieveUsBankAccountQueryData = (
  changes?: Partial<UsBankAccount>,
): RetrieveUsBankAccountQuery =>
  withTypename('Query', {
    v2RetrieveUsBankAccount: withTypename('V2PaymentMethodsUsBankAccountsUsBankAccount', {
      id: 'usba_sample_0000000000000000000000000000',
      routingNumber: placeholder.routingNumber,
      fedwireRoutingNumber: null,
      last4: '6789',
      bankAccountType: 'checking',
      bankName: placeholder.bankName,
      created: '2024-01-26T19:48:26.095Z',
      ...changes,
    }),
  })

/**
 * Changes set the fixture's own id, last digits and date first, and the overrides then apply on
 * top of them. The remaining fields come from the builder.
 */
export const RetrieveUsBankAccountQueryDataFixture = (overrides?: Overrides<RetrieveUsBankAccountQuery>) => ({
  data: withOverrides(
    mockRetrieveUsBankAccountQueryData({
      id: 'pm_sample',
      last4: '4321',
      created: '2023-02-14T20:09:06.164Z',
    }),
    overrides,
  ),
})

/**
 * Built once when the module loads and handed to withOverrides on each call. The payout method
 * type here is 'us_bank_account', not the 'bank_account' of the list samples.
 */
const setupIntent = withTypename('Mutation', {
  v2CreateOutboundSetupIntentFromBankweave: withTypename('V2OutboundSetupIntentsOutboundSetupIntent', {
    id: 'osi_sample',
    livemode: false,
    object: 'outbound_setup_intent',
    status: 'succeeded',
    payoutMethod: named('PayoutMethod', {
      id: placeholder.bankAccountId,
      type: 'us_bank_account',
      archived: false,
      bankAccount: named('BankAccount', {
        bankName: placeholder.bankName,
        country: 'US',
        supportedCurrencies: ['usd'],
        last4: '1234',
      }),
      usageStatus: named('UsageStatus', { payments: 'eligible' }),
    }),
  }),
})

/**
 * The overrides are typed from the sample itself, so adding a field to setupIntent also changes
 * what the type describes.
 */
export const CreateV2OutboundSetupIntentFromBankweaveMutationDataFixture = (
  overrides?: Overrides<typeof setupIntent>,
) => ({ data: withOverrides(setupIntent, overrides) })
