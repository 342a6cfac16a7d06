export type FundingLocation = 'US' | 'EU' | 'MX'

const all: readonly FundingLocation[] = ['US', 'EU', 'MX']
const unitedStates: readonly FundingLocation[] = ['US']

/** Where a bank account can pay into a stablecoin balance. */
export const getSupportedFundingLocationsForCurrency = (currency: string): readonly FundingLocation[] =>
  currency.toUpperCase() === 'OUSD' ? unitedStates : all
