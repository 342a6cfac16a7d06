import { checkPermissions } from '@wisp/data'
import { useCallback } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkIsRecipientKycRequired } from '../rules/eligibility'
import useGetRecipientKycRequirementsLazyQuery from './useGetRecipientKycRequirementsLazyQuery'

/** `unknown`: a permission is missing, or the request failed. */
export type RecipientKycStatus = 'unknown' | 'kyc-required' | 'ready' | 'unsupported-network'

type BankFeature = { status: string | null } | null
type Features = { bank_accounts: { local: BankFeature; wire: BankFeature } | null }

const isPossible = (feature: BankFeature | undefined) =>
  Boolean(feature?.status) && feature?.status !== 'unsupported' && feature?.status !== 'rejected'

/** Whether a bank transfer or a wire can reach the recipient, now or once it is set up. */
export const hasSupportedPayoutNetwork = (features: Features | null | undefined): boolean =>
  isPossible(features?.bank_accounts?.local) || isPossible(features?.bank_accounts?.wire)

/** Returns a stable function that finds out whether a recipient can be paid. It needs the recipient's token. */
export function useGetRecipientKycStatus() {
  const [getRequirements] = useGetRecipientKycRequirementsLazyQuery({ component: 'SelectRecipientHeadless' })
  return useCallback(
    async (accountId: string, recipientToken: CapabilityToken): Promise<RecipientKycStatus> => {
      const token = checkPermissions(recipientToken, {
        Query_v2ListPayoutMethods: true,
        Query_v2RoutingRetrieveAccount: true,
      })
      if (!token) return 'unknown'
      try {
        const { data, error } = await getRequirements({ token, variables: { accountId } })
        if (error) return 'unknown'
        const features = data?.v2RoutingRetrieveAccount?.configuration?.recipient_data?.features
        if (!data?.v2ListPayoutMethods?.data.length && !hasSupportedPayoutNetwork(features)) {
          return 'unsupported-network'
        }
        return checkIsRecipientKycRequired(data) ? 'kyc-required' : 'ready'
      } catch {
        return 'unknown'
      }
    },
    [getRequirements],
  )
}
