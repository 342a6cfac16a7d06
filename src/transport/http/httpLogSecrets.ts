import { hasSecretVariables } from '@/observability/comms/dataObservabilityEvents'
import { withoutQuery } from '@wisp/data/report/describeOperation'
import type { KelmorFetchInit } from './KelmorFetch'

/** Stands in place of a secret. */
export const mask = '██████'

// Endpoints whose forms and answers carry passwords, codes and session keys. One line a feature.
const withheldPaths = ['/ajax/sessions', '/v1/kiosko/connection_tokens']

const secretFields = [
  'session_api_key',
  'apiKey',
  'api_key',
  'client_secret',
  'clientSecret',
  'bearer_token',
  'challengeSecret',
  'challenge_secret',
]

export const getLoggedUrl = (address: string, init?: KelmorFetchInit) =>
  init?.isPrivate ? withoutQuery(address) : address

/** Whether the bodies of this exchange stay out of the log, whatever its level. */
export function areBodiesWithheld(address: string): boolean {
  const [path = '', query] = address.split('?')
  // Anywhere in the path: a request that is made to fail on purpose has another one in front.
  if (withheldPaths.some((withheld) => path.includes(withheld))) return true
  return hasSecretVariables(new URLSearchParams(query).get('name') ?? undefined)
}

const secretValue = new RegExp(`("(?:${secretFields.join('|')})"\\s*:\\s*)"(?:[^"\\\\]|\\\\.)*"`, 'g')

/** A JSON text with its known secrets masked. */
export function maskSecrets(text: string): string {
  return text.replace(secretValue, `$1"${mask}"`)
}
