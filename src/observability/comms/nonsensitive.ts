import type { z } from 'zod'

const marked = new WeakSet<z.ZodType>()

/** Marks a field that may stand in logs and reach a party that is not trusted. */
export function nonsensitive<Schema extends z.ZodType>(schema: Schema): Schema {
  marked.add(schema)
  return schema
}

/** The part of a message that anyone may see. */
export function nonsensitiveFields(schema: z.ZodObject, payload: Record<string, unknown>) {
  return Object.fromEntries(
    Object.entries(payload).filter(([name]) => {
      const field = schema.shape[name]
      return field !== undefined && marked.has(field as z.ZodType)
    }),
  )
}
