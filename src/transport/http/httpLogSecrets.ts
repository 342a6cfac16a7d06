import { hasSecretVariables } from '@/observability/comms/dataObservabilityEvents'
import { withoutQuery } from '@wisp/data/report/describeOperation'
import type { KelmorFetchInit } from './KelmorFetch'

/** Replaces a secret in the log. */
export const mask = '██████'

// Endpoints whose bodies carry passwords, codes or session keys. One entry per feature.
const withheldPaths = ['/ajax/sessions', '/v1/kiosko/connection_tokens', '/push_provisioning_details']

const secretFields = [
  'session_api_key',
  'apiKey',
  'api_key',
  'client_secret',
  'clientSecret',
  'bearer_token',
  'challengeSecret',
  'challenge_secret',
  'account_number',
  'iban',
  'clabe',
]

// The push token is part of its endpoint's path.
const secretInPath = /(\/ajax\/user_devices\/)[^/]+/

export const getLoggedUrl = (address: string, init?: KelmorFetchInit) =>
  init?.isPrivate ? withoutQuery(address).replace(secretInPath, `$1${mask}`) : address

/** Whether the request and response bodies are left out of the log at every log level. */
export function areBodiesWithheld(address: string): boolean {
  const [path = '', query] = address.split('?')
  // Matches anywhere in the path, because `randomlyFailRequests` adds a prefix.
  if (withheldPaths.some((withheld) => path.includes(withheld))) return true
  return hasSecretVariables(new URLSearchParams(query).get('name') ?? undefined)
}

const secretValue = new RegExp(`("(?:${secretFields.join('|')})"\\s*:\\s*)"(?:[^"\\\\]|\\\\.)*"`, 'g')

/** A JSON text with its known secrets masked. */
export function maskSecrets(text: string): string {
  return text.replace(secretValue, `$1"${mask}"`)
}
