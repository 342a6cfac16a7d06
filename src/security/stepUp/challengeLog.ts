import {
  ACF_COMPLETE_EVENT,
  ACF_INVALID_SPEC_EVENT,
  type AcfChallengeContext,
  parseAcfInvalidSpec,
} from './challengeBridge'

const redacted = '<redacted>'
const malformed = '<redacted malformed payload>'

/** The message with its secret masked; null when there is none where it belongs. */
function redactAcfCompleteSecret(message: string): string | null {
  try {
    const payload = JSON.parse(message) as { digest?: { secret?: unknown } } | null
    if (typeof payload?.digest?.secret !== 'string') return null
    return JSON.stringify({ ...payload, digest: { ...payload.digest, secret: redacted } })
  } catch {
    return null
  }
}

/** What a log may hold of a page's message. */
export function describePageEvent(name: string, message: string): string {
  if (name === ACF_INVALID_SPEC_EVENT) {
    const spec = parseAcfInvalidSpec(message)
    return spec ? JSON.stringify(spec) : malformed
  }
  // A completion in another shape may hold its secret anywhere.
  return redactAcfCompleteSecret(message) ?? (name === ACF_COMPLETE_EVENT ? malformed : message)
}

export const describeContext = ({ acf_tok, ...context }: AcfChallengeContext): string =>
  JSON.stringify({ ...context, ...(acf_tok !== undefined && { acf_tok: redacted }) })
