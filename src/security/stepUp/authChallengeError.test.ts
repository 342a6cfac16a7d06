/*
 * Checks that a challenge is recognised in an ApolloError, a plain array and a single error
 * object, and that other errors are rejected.
 */
import { ApolloError } from '@wisp/data'
import { extractAuthChallengeMetadata, isAuthChallengeRequired } from './authChallengeError'

/**
 * Builds the nesting that the lookup expects, with the gateway's details under extensions.error.
 */
const errorOf = (error: Record<string, unknown>) => ({ message: 'Refused', extensions: { error } })
const challenge = errorOf({ code: 'auth_challenge_required', extra_fields: { id: 1 } })

// In the first row the challenge comes second, so the search must go past the unrelated error.
test.each([
  [new ApolloError({ graphQLErrors: [errorOf({ code: 'other' }), challenge] }), true, { id: 1 }],
  [[errorOf({ message_code: 'auth_challenge_failed' })], true, undefined],
  [challenge, true, { id: 1 }],
  [new ApolloError({ graphQLErrors: [errorOf({ code: 'reauthentication_required' })] }), false, undefined],
  [new Error('auth_challenge_required'), false, undefined],
  [undefined, false, undefined],
])('%# a challenge error is distinguished from other errors', (error, isRequired, metadata) => {
  expect([isAuthChallengeRequired(error), extractAuthChallengeMetadata(error)]).toEqual([
    isRequired,
    metadata,
  ])
})
