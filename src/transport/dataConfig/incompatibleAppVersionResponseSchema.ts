import { z } from 'zod'

/** Stricter than the schema of the same name in `http/incompatibleAppVersion.ts`: both fields are required. */
export const incompatibleAppVersionResponseSchema = z.object({
  error: z.object({ message: z.string(), error_type: z.literal('incompatible_app_version') }),
})
