import { AppLogger } from '@/observability/AppLogger'
import { openAuthSession } from '@/platform/authSession'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { getSessionScopedV1Context, type SessionMutations } from './sessionMutations'

type TokenRequest = {
  email: string
  password: string
  webAuthnToken: SessionMutations['webAuthnToken']
  testMode: boolean
}

type ChallengeRequest = TokenRequest & { isCurrent?: () => boolean; signal?: AbortSignal | undefined }

/** The app's URL scheme, to which the page redirects. */
const returnUrl = 'zorvak://'

export async function fetchWebAuthnToken({ email, password, webAuthnToken, testMode }: TokenRequest) {
  const { data, errors } = await webAuthnToken({
    variables: { input: { email, password }, v1Context: getSessionScopedV1Context(testMode) },
  })
  if (errors) throw new Error('Failed to fetch WebAuthn token')
  const token = data?.ajaxSessionsWebauthnChallengeIosToken?.bearerToken
  if (token) return token
  AppLogger.error('WebAuthn bearer_token not found in response', data)
  throw new Error('WebAuthn token not found in response')
}

/**
 * Runs a security key or passkey challenge on Tillbook's web page. Resolves with the page's response, or with null if
 * the user cancelled or the result is no longer needed.
 */
export async function performWebAuthnChallenge({
  isCurrent = () => true,
  signal,
  ...request
}: ChallengeRequest): Promise<string | null> {
  const isWanted = () => !signal?.aborted && isCurrent()
  if (!isWanted()) return null
  try {
    const token = await fetchWebAuthnToken(request)
    if (!isWanted()) return null
    const result = await openAuthSession(TillbookUrls.webAuthnChallenge(token), returnUrl)
    if (!isWanted()) return null
    if (result.type === 'cancel') {
      AppLogger.log('WebAuthn challenge canceled by user')
      return null
    }
    if (result.type === 'success' && 'url' in result) return readResponse(result.url)
    AppLogger.error('WebAuthn challenge failed:', result.type)
    throw new Error(`WebAuthn challenge failed: ${result.type}`)
  } catch (error) {
    if (!isWanted()) return null
    throw error
  }
}

function readResponse(callbackUrl: string): string {
  const { protocol, host, hash, searchParams } = new URL(callbackUrl)
  // Query parsing turns plus signs into spaces. Base64 has no spaces, so it is safe to turn them back.
  const parameter = searchParams.get('webauthn_response')?.replaceAll(' ', '+')
  const encoded = hash.slice(1) || parameter
  if (!encoded) {
    AppLogger.error('WebAuthn response not found in callback URL', {
      scheme: protocol.replace(':', '').toLowerCase(),
      host,
      hasFragment: hash.length > 1,
      hasQueryParam: parameter !== undefined,
    })
    throw new Error('WebAuthn response not found in callback URL')
  }
  const response = atob(encoded)
  AppLogger.log('WebAuthn response decoded successfully')
  return response
}
