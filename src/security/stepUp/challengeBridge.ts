import { z } from 'zod'

// These names must match the challenge page of Tillbook's web app.
export const ACF_READY_EVENT = 'acf_ready'
export const ACF_COMPLETE_EVENT = 'acf_complete'
export const ACF_CANCELLED_EVENT = 'acf_cancelled'
export const ACF_INVALID_SPEC_EVENT = 'acf_invalid_spec'
export const ACF_EMAIL_LINK_FRAME_WAIT_EVENT = 'acf_email_link_frame_wait'
export const ACF_EMAIL_LINK_DELIVERY_INVOKED_EVENT = 'acf_email_link_delivery_invoked'
export const ACF_EMAIL_LINK_DELIVERY_FAILED_EVENT = 'acf_email_link_delivery_failed'

/** The page's events that the app subscribes to. */
export const ACF_EVENTS: readonly string[] = [
  ACF_READY_EVENT,
  ACF_COMPLETE_EVENT,
  ACF_CANCELLED_EVENT,
  ACF_INVALID_SPEC_EVENT,
  ACF_EMAIL_LINK_DELIVERY_INVOKED_EVENT,
  ACF_EMAIL_LINK_DELIVERY_FAILED_EVENT,
]

/** Messages from the app to the page. */
export const ACF_CONTEXT_BRIDGE = 'acf_context'
export const ACF_EMAIL_LINK_BRIDGE = 'acf_email_link'

/** The challenge's context, posted to the page unchanged. */
export type AcfChallengeContext = { action?: string; acf_tok?: string; metadata?: unknown } & Record<
  string,
  unknown
>

/** `secret` proves to the backend that the challenge was passed. */
export type AcfCompletion = { secret: string; metadata?: unknown }

export type AcfInvalidSpec = { reason?: string; recoverable?: boolean }

const completionSchema = z.object({
  digest: z.object({ secret: z.string().min(1) }),
  metadata: z.unknown().optional(),
})

const invalidSpecSchema = z.object({ reason: z.string().optional(), recoverable: z.boolean().optional() })

function parse<Value>(schema: z.ZodType<Value>, text: string): Value | undefined {
  try {
    return schema.safeParse(JSON.parse(text)).data
  } catch {
    return undefined
  }
}

export function parseAcfComplete(message: string): AcfCompletion | undefined {
  const payload = parse(completionSchema, message)
  return payload && { secret: payload.digest.secret, metadata: payload.metadata }
}

export const parseAcfInvalidSpec = (message: string): AcfInvalidSpec | undefined =>
  parse(invalidSpecSchema, message)
