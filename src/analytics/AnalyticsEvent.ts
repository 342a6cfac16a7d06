import { z } from 'zod'

/** The stored form of an event. Its metadata is kept only inside `event_metadata`. */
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

/** An event as it is sent: every metadata field is also a top-level field. */
export type AnalyticsEvent = z.infer<typeof AnalyticsEventSchema> & Record<string, unknown>

/** Drops invalid entries, so that one corrupt event does not invalidate the whole list. */
export const AnalyticsEventsArraySchema = z
  .array(z.unknown())
  .catch([])
  .transform((entries) =>
    entries.flatMap((entry) => {
      const event = AnalyticsEventSchema.safeParse(entry)
      return event.success ? [event.data] : []
    }),
  )
