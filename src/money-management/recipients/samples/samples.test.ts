/*
 * Checks that overriding a sample leaves its other fields intact, and that the configuration
 * builder adds no feature that was not asked for.
 */
import { generateConfiguration, GetV2AccountQueryDataFixture } from './accountSamples'
import { mockListOutboundDestinationsQueryData, mockOutboundDestinationWithBank } from './payoutMethodSamples'

test('a sample keeps what is not overridden', () => {
  const { v2RetrieveAccount: person } = GetV2AccountQueryDataFixture().data
  const { v2RetrieveAccount: renamed } = GetV2AccountQueryDataFixture({
    v2RetrieveAccount: { name: 'Ada' },
  }).data
  expect(renamed).toEqual({ ...person, name: 'Ada' })
  expect(mockOutboundDestinationWithBank({ bankAccount: null }).bankAccount).toBeNull()
  expect(mockListOutboundDestinationsQueryData([]).v2ListPayoutMethods?.data).toEqual([])
})

test('a sample recipient has only the features given', () => {
  const features = generateConfiguration({ features: { bankAccountsWire: false } }).recipient_data?.features
  const { wire, ...others } = features?.bank_accounts ?? {}
  expect(wire).toMatchObject({ requested: false, status: 'active' })
  // The type name is an ordinary property at run time, so it shows up among the values. The set
  // folds the seven remaining nulls into one.
  expect([...new Set(Object.values(others))]).toEqual(['V2AccountsVTwoBankAccountsContainerResource', null])
})
