/*
 * Turns a list of network names into the feature request sent along when a recipient account is
 * created, and throws on a name it does not support.
 */
import type { CreateRecipientAccountMutationVariables } from './useCreateRecipientAccountMutation.generated'

type Configuration = NonNullable<CreateRecipientAccountMutationVariables['configuration']>

const bankNetworks = ['local', 'instant', 'wire'] as const
const supported: readonly string[] = [...bankNetworks, 'pix']

/** Asks for the features through which a recipient is paid over these networks. */
export function getRecipientConfiguration(networks: readonly string[]): Configuration {
  const unexpected = networks.find((network) => !supported.includes(network))
  // Compared with undefined, not by truthiness, so an empty name is rejected too.
  if (unexpected !== undefined)
    throw new Error(`[CreateRecipientHeadless] Unexpected network type: ${unexpected}.`)
  const requested = { requested: true }
  // Filtering the fixed list drops duplicates and settles the order: wire, local, wire becomes
  // local, wire.
  const banks = bankNetworks.filter((network) => networks.includes(network))
  return {
    recipient_data: {
      features: {
        ...(banks.length > 0 && {
          bank_accounts: Object.fromEntries(banks.map((network) => [network, requested])),
        }),
        ...(networks.includes('pix') && { pix: requested }),
      },
    },
  }
}
