import {
  ACF_COMPLETE_EVENT,
  ACF_INVALID_SPEC_EVENT,
  type AcfChallengeContext,
  parseAcfInvalidSpec,
} from './challengeBridge'

const redacted = '<redacted>'
const malformed = '<redacted malformed payload>'

/** Returns the message with its secret masked, or null if it has no `digest.secret`. */
function redactAcfCompleteSecret(message: string): string | null {
  try {
    const payload = JSON.parse(message) as { digest?: { secret?: unknown } } | null
    if (typeof payload?.digest?.secret !== 'string') return null
    return JSON.stringify({ ...payload, digest: { ...payload.digest, secret: redacted } })
  } catch {
    return null
  }
}

/** Returns a version of a page message that is safe to log. */
export function describePageEvent(name: string, message: string): string {
  if (name === ACF_INVALID_SPEC_EVENT) {
    const spec = parseAcfInvalidSpec(message)
    return spec ? JSON.stringify(spec) : malformed
  }
  // A malformed completion could have its secret anywhere, so none of it is logged.
  return redactAcfCompleteSecret(message) ?? (name === ACF_COMPLETE_EVENT ? malformed : message)
}

export const describeContext = ({ acf_tok, ...context }: AcfChallengeContext): string =>
  JSON.stringify({ ...context, ...(acf_tok !== undefined && { acf_tok: redacted }) })
