import { gql } from '@wisp/data'
import { useV1Mutation } from '@wisp/data/v1/useV1Mutation'
import type { V1MutationOptions } from '@wisp/data/v1/v1Types'
import type {
  WebAuthnTokenMutation,
  WebAuthnTokenMutationVariables,
} from './useWebAuthnTokenMutation.generated'

export const webAuthnTokenMutation = gql<WebAuthnTokenMutation, WebAuthnTokenMutationVariables>`
  mutation WebAuthnTokenMutation(
    $input: OpenapiPostAjaxSessionsWebauthnChallengeIosTokenInput
    $v1Context: V1ContextInput!
  ) {
    ajaxSessionsWebauthnChallengeIosToken(input: $input, v1Context: $v1Context)
      @rest(method: "POST", runtimePath: "/ajax/sessions/webauthn_challenge/ios_token") {
      id
      bearerToken: bearer_token
    }
  }
`

export default function useWebAuthnTokenMutation(options?: V1MutationOptions<typeof webAuthnTokenMutation>) {
  return useV1Mutation(webAuthnTokenMutation, options)
}
