/*
 * Builds sample data for the mutation that creates a financial address: an active one, with the
 * caller's overrides applied to it.
 */
import { type Overrides, withOverrides } from '../fixtures/withOverrides'
import type { CreateFinancialAddressMutation } from './useCreateFinancialAddressMutation.generated'

const sample: CreateFinancialAddressMutation = {
  v2CreateFinancialAddress: { id: 'finaddr_new', status: 'active' },
}

export const CreateFinancialAddressMutationDataFixture = (
  overrides?: Overrides<CreateFinancialAddressMutation>,
) => ({ data: withOverrides(sample, overrides) })
