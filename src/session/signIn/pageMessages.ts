import { z } from 'zod'
import { isWebUrl } from '@/utils/urls'

/** Null for a text that does not parse, and for the text "null". */
export function safeJSONparse(text: unknown): unknown {
  if (typeof text !== 'string') return null
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}

/** Describes a page's message for logs and events: its shape, but none of its values. */
export function describePayload(text: string) {
  const value = safeJSONparse(text)
  const payload_length = text.length
  if (value === null) return { payload_type: 'invalid_or_null', payload_length }
  if (typeof value !== 'object') return { payload_type: typeof value, payload_length }
  const payload_type = Array.isArray(value) ? 'array' : 'object'
  return { payload_type, payload_keys: Object.keys(value).sort(), payload_length }
}

// Pages also send the e-mail and the password. They are never read.
const login = z.object({
  sessionAPIKey: z.string(),
  loginMethod: z.string().optional(),
  twoFactorMethod: z.string().optional(),
  email: z.string().optional(),
  password: z.string().optional(),
})

export function parseLogin(text: string) {
  return login
    .transform(({ sessionAPIKey, loginMethod, twoFactorMethod }) => ({
      sessionAPIKey,
      loginMethod,
      twoFactorMethod,
    }))
    .safeParse(safeJSONparse(text))
}

const browserUrl = z.object({ url: z.string().refine(isWebUrl, 'Not a web address') })

export const parseBrowserUrl = (text: string) => browserUrl.safeParse(safeJSONparse(text))
