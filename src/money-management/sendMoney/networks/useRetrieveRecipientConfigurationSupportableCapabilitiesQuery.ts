import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RetrieveRecipientConfigurationSupportableCapabilitiesQuery,
  RetrieveRecipientConfigurationSupportableCapabilitiesQueryVariables,
} from './useRetrieveRecipientConfigurationSupportableCapabilitiesQuery.generated'

export const retrieveRecipientConfigurationSupportableCapabilitiesQuery = graphql<
  RetrieveRecipientConfigurationSupportableCapabilitiesQuery,
  RetrieveRecipientConfigurationSupportableCapabilitiesQueryVariables
>`
  query RetrieveRecipientConfigurationSupportableCapabilitiesQuery(
    $country: V2GraphqlAccountsCountry!
    $v2Context: ZorvakContextInput!
  ) {
    v2RetrieveRecipientConfigurationSupportableCapabilities(country: $country, context: $v2Context) {
      supportable_capabilities {
        recipient
      }
    }
  }
`

/** The features that a recipient in this country can be given. */
export default function useRetrieveRecipientConfigurationSupportableCapabilitiesQuery(
  options: V2QueryOptions<typeof retrieveRecipientConfigurationSupportableCapabilitiesQuery>,
) {
  return useV2Query(retrieveRecipientConfigurationSupportableCapabilitiesQuery, options)
}
