import { useCallback } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { getAccountVerifiedToken } from '@/transport/tokens/tokenFactories'

const permissions = [
  'Query_v2ListPayoutMethods',
  'Query_v2RetrievePayoutMethod',
  'Mutation_v2CreatePayoutMethod',
  'Mutation_v2ArchivePayoutMethod',
  'Mutation_v2CreateOutboundSetupIntent',
  'Query_v2RetrievePayoutMethodsBankAccountSpec',
  'Query_v2RoutingRetrieveAccount',
]

type Sender = { senderId: string; livemode: boolean; apiToken?: string }

/**
 * Returns a function that makes a token for a recipient's account. The business's own payout methods come through the
 * same root fields, and only the token tells them apart. Each call makes a new token: keep it for as long as it is used.
 */
export const useRecipientToken = ({ senderId, livemode, apiToken }: Sender) =>
  useCallback(
    (recipientId: string): CapabilityToken =>
      getAccountVerifiedToken(
        permissions,
        `${senderId}/${recipientId}`,
        livemode ? 'FORCE_LIVE' : 'FORCE_TEST',
        apiToken,
      ),
    [senderId, livemode, apiToken],
  )
