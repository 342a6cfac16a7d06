import { isPlainRecord } from '@/transport/http/json'
import { ApolloError } from '@wisp/data'

const codes: readonly unknown[] = ['auth_challenge_required', 'auth_challenge_failed']

/** Returns the gateway's details of the first error that requires a challenge. */
function findChallenge(error: unknown): Record<string, unknown> | undefined {
  const errors: unknown = error instanceof ApolloError ? error.graphQLErrors : error
  for (const candidate of Array.isArray(errors) ? errors : [errors]) {
    const extensions = isPlainRecord(candidate) ? candidate['extensions'] : undefined
    const details = isPlainRecord(extensions) ? extensions['error'] : undefined
    if (!isPlainRecord(details)) continue
    if (codes.includes(details['code']) || codes.includes(details['message_code'])) return details
  }
  return undefined
}

/** Whether a mutation failed because the user must first pass a step-up challenge. */
export const isAuthChallengeRequired = (error: unknown): boolean => findChallenge(error) !== undefined

/** The challenge's metadata, to be passed on unchanged. */
export const extractAuthChallengeMetadata = (error: unknown): unknown =>
  findChallenge(error)?.['extra_fields']
