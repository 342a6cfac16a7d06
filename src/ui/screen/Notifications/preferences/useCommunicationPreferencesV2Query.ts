import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  CommunicationPreferencesV2Query,
  CommunicationPreferencesV2QueryVariables,
} from './useCommunicationPreferencesV2Query.generated'

export const communicationPreferencesV2Query = gql<
  CommunicationPreferencesV2Query,
  CommunicationPreferencesV2QueryVariables
>`
  query CommunicationPreferencesV2Query(
    $input: OpenapiGetAjaxCommunicationPreferencesV2Input
    $v1Context: V1ContextInput!
  ) {
    ajaxCommunicationPreferencesV2(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/ajax/communication_preferences_v2") {
      data {
        parentSection: parent_section
        rows {
          id
          title
          communicationPreferenceRow: communication_preference_row
          description
          mobilePushAvailable: mobile_push_available
          mobilePushEnabled: mobile_push_enabled
          smsAvailable: sms_available
          smsEnabled: sms_enabled
          emailAvailable: email_available
          emailEnabled: email_enabled
        }
      }
    }
  }
`

export default function useCommunicationPreferencesV2Query(
  options?: V1QueryOptions<typeof communicationPreferencesV2Query>,
) {
  return useV1Query(communicationPreferencesV2Query, options)
}
