import {
  type CredentialType,
  currencyKeyOf,
  type NormalizedFinancialAddress,
} from './NormalizedFinancialAddress'

/** An address that the server is expected to make on its own. */
export type AutoProvisioningTarget = {
  currency: string
  credentialType: CredentialType
  /** The account has none yet, and will. */
  pendingWhenMissing?: boolean
}

type Addresses = readonly NormalizedFinancialAddress[]
type Targets = readonly AutoProvisioningTarget[]

const isFinal = ({ status }: NormalizedFinancialAddress) => status === 'failed' || status === 'archived'
const isPending = ({ status }: NormalizedFinancialAddress) => status === 'pending'

/** The kinds that are still to come, among them those of which nothing is seen yet. */
export const getPendingAddressProvisioningTypes = (
  addresses: Addresses,
  targets: Targets,
): CredentialType[] =>
  kindsOf(targets, (target) => {
    const matching = addresses.filter((address) => matches(address, target))
    const isMissing = !matching.some((address) => address.status === 'active' || isFinal(address))
    return matching.some(isPending) || (target.pendingWhenMissing === true && isMissing)
  })

/** The kinds that the server says it is making. */
export const getObservedPendingAddressProvisioningTypes = (
  addresses: Addresses,
  targets: Targets,
): CredentialType[] =>
  kindsOf(targets, (target) => addresses.some((address) => isPending(address) && matches(address, target)))

const kindsOf = (targets: Targets, isWanted: (target: AutoProvisioningTarget) => boolean) =>
  targets.filter(isWanted).map(({ credentialType }) => credentialType)

function matches(address: NormalizedFinancialAddress, target: AutoProvisioningTarget): boolean {
  if (currencyKeyOf(address) !== target.currency) return false
  if (address.credentials) return Boolean(address.credentials[target.credentialType])
  return isPending(address) || (target.pendingWhenMissing === true && isFinal(address))
}
