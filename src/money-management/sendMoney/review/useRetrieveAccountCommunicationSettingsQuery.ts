import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  RetrieveAccountCommunicationSettingsQuery,
  RetrieveAccountCommunicationSettingsQueryVariables,
} from './useRetrieveAccountCommunicationSettingsQuery.generated'

export const retrieveAccountCommunicationSettingsQuery = graphql<
  RetrieveAccountCommunicationSettingsQuery,
  RetrieveAccountCommunicationSettingsQueryVariables
>`
  query RetrieveAccountCommunicationSettingsQuery($workspaceId: String!, $v2Context: ZorvakContextInput!) {
    v2RetrieveAccountCommunicationSettings(
      workspace_id: $workspaceId
      account_configuration: "recipient"
      context: $v2Context
    ) {
      communication_settings {
        zorvak_can_contact
      }
    }
  }
`

/** Whether the business's recipients may get e-mails about their payouts. */
export default function useRetrieveAccountCommunicationSettingsQuery(
  options: V2QueryOptions<typeof retrieveAccountCommunicationSettingsQuery>,
) {
  return useV2Query(retrieveAccountCommunicationSettingsQuery, {
    fetchPolicy: 'no-cache',
    expectedErrors: [],
    ...options,
  })
}
