import { nonsensitive } from '@/observability/comms/nonsensitive'
import { z } from 'zod'

const text = nonsensitive(z.string())
const flag = z.object({ providerName: text, flagName: text, enabled: nonsensitive(z.boolean()) })

/** A request from the developer tools to force a flag. */
export const wispAccessFlagForceSchema = flag

/** The confirmation that a flag was forced. */
export const wispAccessFlagUpdatedSchema = z.object(flag.shape)

export const wispAccessConfigSchema = z.object({
  providerName: text,
  flags: z.record(z.string(), z.boolean()),
  gates: z.record(z.string(), z.boolean()),
  experiments: z.record(z.string(), z.string()),
})
