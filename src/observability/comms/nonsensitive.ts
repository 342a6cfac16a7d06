import type { z } from 'zod'

const marked = new WeakSet<z.ZodType>()

/** Marks a field as safe to log and to send to an untrusted party. */
export function nonsensitive<Schema extends z.ZodType>(schema: Schema): Schema {
  marked.add(schema)
  return schema
}

/** Returns only the fields marked `nonsensitive`. */
export function nonsensitiveFields(schema: z.ZodObject, payload: Record<string, unknown>) {
  return Object.fromEntries(
    Object.entries(payload).filter(([name]) => {
      const field = schema.shape[name]
      return field !== undefined && marked.has(field as z.ZodType)
    }),
  )
}
