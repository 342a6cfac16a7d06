import { z } from 'zod'

/** What the phone keeps of an event: the metadata survives inside `event_metadata`. */
export const AnalyticsEventSchema = z.object({
  session_id: z.string(),
  codegen_version: z.string(),
  event_id: z.string(),
  created: z.number(),
  user: z.string().optional(),
  merchant: z.string().optional(),
  flags: z.string().optional(),
  experience_variant: z.string().optional(),
  event_name: z.string(),
  event_metadata: z.string(),
})

/** An event as it is sent: every field of its metadata also stands at the top. */
export type AnalyticsEvent = z.infer<typeof AnalyticsEventSchema> & Record<string, unknown>

/** Drops what it cannot read, so that one broken event does not cost the others. */
export const AnalyticsEventsArraySchema = z
  .array(z.unknown())
  .catch([])
  .transform((entries) =>
    entries.flatMap((entry) => {
      const event = AnalyticsEventSchema.safeParse(entry)
      return event.success ? [event.data] : []
    }),
  )
