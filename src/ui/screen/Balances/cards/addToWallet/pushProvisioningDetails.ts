/*
 * Builds the request for a card's push provisioning details, checks the shape of the answer and
 * reduces a failure's message to a short code. The wallet's nonce, signature and certificates
 * travel in the query string.
 */
import type { WalletEvents } from '@/platform/walletProvisioning.types'
import type { KelmorFetch } from '@/transport/http/KelmorFetch'

export type PushProvisioningDetails = Record<'contents' | 'activation_data' | 'ephemeral_public_key', string>

const fields = ['contents', 'activation_data', 'ephemeral_public_key'] as const

export function isPushProvisioningDetailsResponse(value: unknown): value is PushProvisioningDetails {
  // Object() turns null and undefined into an empty object, so the reads below cannot throw and
  // such an answer just fails the check.
  const record = Object(value) as Record<string, unknown>
  return fields.every((name) => typeof record[name] === 'string' && record[name].length > 0)
}

/** Names the cause of a failure in logs, which must not contain its message. */
export function getProvisioningFailureCode(message: string) {
  // Tested first, so a message with both a status and missing fields gives 'http_response'.
  if (/status\s+\d+/i.test(message)) return 'http_response'
  return /missing fields/i.test(message) ? 'response_contract' : 'native_or_transport_failure'
}

type WalletRequest = Pick<WalletEvents['onRequestEncryptedData'], 'nonce' | 'nonceSignature' | 'certificates'>

export function getDetailsRequest(cardId: string, { nonce, nonceSignature, certificates }: WalletRequest) {
  // Encodes names and values, so a "+" or "&" in them cannot break the query. Two certificates get
  // the indexes 0 and 1, and paramCount is 4.
  const params = new URLSearchParams([
    ['ios[nonce]', nonce],
    ['ios[nonce_signature]', nonceSignature],
    ...certificates.map((certificate, index) => [`ios[certificates][${index}]`, certificate]),
  ])
  return {
    url: `/v1/cardora/cards/${encodeURIComponent(cardId)}/push_provisioning_details?${params}`,
    paramCount: 2 + certificates.length,
  }
}

/** Private: the address carries the wallet's nonce and certificates, and the answer the card's data. */
export const fetchDetails = (fetch: KelmorFetch, url: string) =>
  fetch(url, { method: 'GET', isPrivate: true })
