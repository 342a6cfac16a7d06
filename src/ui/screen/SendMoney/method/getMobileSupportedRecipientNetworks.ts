import { comparePayoutMethodOrder, type RecipientNetwork } from '@/money-management'

/** The networks that can be set up for a new recipient on a phone. */
export const getMobileSupportedRecipientNetworks = (
  networks: readonly RecipientNetwork[],
): ('local' | 'wire')[] =>
  networks.filter((network) => network === 'local' || network === 'wire').sort(comparePayoutMethodOrder)
