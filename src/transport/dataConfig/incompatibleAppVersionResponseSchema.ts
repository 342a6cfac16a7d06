import { z } from 'zod'

/** Narrower than the schema of the same name that guards every answer: both fields must be there. */
export const incompatibleAppVersionResponseSchema = z.object({
  error: z.object({ message: z.string(), error_type: z.literal('incompatible_app_version') }),
})
