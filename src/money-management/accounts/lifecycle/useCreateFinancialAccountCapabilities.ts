/*
 * Turns capability statuses into the currencies a new account may use and a flag for creating an
 * address. The hook reads each capability with its own query, waits for the whole set, then hands
 * the collected results to the pure helpers, which accept only the status "active". Loading, a
 * failure or absent data yields an empty offer, never a partial one.
 */
import useV1AccountCapabilityQuery from './operations/useV1AccountCapabilityQuery'

type Capability = { id: string; status: string }

const storageCapabilities = {
  usd: 'money_manager_business_storage_inbound_usd',
  eur: 'money_manager_business_storage_inbound_eur',
  gbp: 'money_manager_business_storage_inbound_gbp',
  usdc: 'money_manager_business_storage_inbound_usdc',
}
const financialAddressCapability = 'storer_financial_addresses_bank_accounts'

export const isCapabilityActive = (capabilities: readonly Capability[], name: string): boolean =>
  capabilities.some(({ id, status }) => id === name && status === 'active')

/**
 * Keeps the order of the table above, not of the input. With usd active, eur pending and gbp
 * active, the result is usd, gbp.
 */
export const getAvailableCurrencies = (capabilities: readonly Capability[]): string[] =>
  Object.entries(storageCapabilities)
    .filter(([, name]) => isCapabilityActive(capabilities, name))
    .map(([currency]) => currency)

export const getShouldCreateFinancialAddress = (capabilities: readonly Capability[]): boolean =>
  isCapabilityActive(capabilities, financialAddressCapability)

type Options = {
  accountId: string
  fetchPolicy?: Parameters<typeof useV1AccountCapabilityQuery>[0]['fetchPolicy']
  includeFinancialAddressCapability?: boolean
  skip?: boolean
}

type Capabilities = {
  loading: boolean
  error?: Error
  shouldCreateFinancialAddress: boolean
  currencies: string[]
}

const nothing: Capabilities = { loading: false, shouldCreateFinancialAddress: false, currencies: [] }

/** The currencies that the business may store, and whether each gets an address. Offers nothing unless all are known. */
export function useCreateFinancialAccountCapabilities({
  accountId,
  fetchPolicy = 'network-only',
  includeFinancialAddressCapability = true,
  skip = false,
}: Options): Capabilities {
  // An unwanted capability is skipped through its options, so the hook calls stay the same in
  // number and order on every render, as React requires.
  const optionsFor = (capability: string, isWanted = true) => ({
    variables: { accountId, capability },
    component: 'CreateFinancialAccountCapabilities',
    fetchPolicy,
    skip: skip || !isWanted,
  })
  const usd = useV1AccountCapabilityQuery(optionsFor(storageCapabilities.usd))
  const eur = useV1AccountCapabilityQuery(optionsFor(storageCapabilities.eur))
  const gbp = useV1AccountCapabilityQuery(optionsFor(storageCapabilities.gbp))
  const address = useV1AccountCapabilityQuery(
    optionsFor(financialAddressCapability, includeFinancialAddressCapability),
  )
  // A skipped address query must stay out of this list, because its absent data would make the
  // check below return an empty offer. The address flag is then false.
  const queries = includeFinancialAddressCapability ? [usd, eur, gbp, address] : [usd, eur, gbp]

  // Loading is tested before errors, so one query's failure surfaces only once the others have
  // settled.
  if (queries.some(({ loading }) => loading)) return { ...nothing, loading: true }
  const error = queries.find((query) => query.error)?.error
  if (error) return { ...nothing, error }
  if (queries.some(({ data }) => !data)) return nothing
  // A response whose capability is null adds no entry and so counts as not active.
  const capabilities = queries.flatMap(({ data }) => data?.v1AccountsAccountCapabilitiesCapability ?? [])
  return {
    loading: false,
    shouldCreateFinancialAddress: getShouldCreateFinancialAddress(capabilities),
    currencies: getAvailableCurrencies(capabilities),
  }
}
