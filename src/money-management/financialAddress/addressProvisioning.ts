import {
  type CredentialType,
  currencyKeyOf,
  type NormalizedFinancialAddress,
} from './NormalizedFinancialAddress'

/** An address that the server is expected to provision automatically. */
export type AutoProvisioningTarget = {
  currency: string
  credentialType: CredentialType
  /** Treat the address as pending even while it is not in the list yet. */
  pendingWhenMissing?: boolean
}

type Addresses = readonly NormalizedFinancialAddress[]
type Targets = readonly AutoProvisioningTarget[]

const isFinal = ({ status }: NormalizedFinancialAddress) => status === 'failed' || status === 'archived'
const isPending = ({ status }: NormalizedFinancialAddress) => status === 'pending'

/** The credential types still being provisioned, including expected ones that are not in the list yet. */
export const getPendingAddressProvisioningTypes = (
  addresses: Addresses,
  targets: Targets,
): CredentialType[] =>
  kindsOf(targets, (target) => {
    const matching = addresses.filter((address) => matches(address, target))
    const isMissing = !matching.some((address) => address.status === 'active' || isFinal(address))
    return matching.some(isPending) || (target.pendingWhenMissing === true && isMissing)
  })

/** The credential types that the server lists as pending. */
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
