import { z } from 'zod'
import { APIError } from './APIError'
import { ValidationError } from './ValidationError'

type ReadableResponse = { ok: boolean; status: number; text: () => Promise<string> }

export async function parseResponse<Schema extends z.ZodType>(
  response: ReadableResponse,
  schema: Schema,
): Promise<z.output<Schema>> {
  const body = safeJSONParse(await response.text())
  if (!response.ok) throw APIError.fromResponse(response.status, body)
  return validate(schema, body)
}

export function validate<Schema extends z.ZodType>(schema: Schema, data: unknown): z.output<Schema> {
  const result = schema.safeParse(data)
  if (result.success) return result.data
  throw new ValidationError(z.prettifyError(result.error), result.error.issues, data)
}

function safeJSONParse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}
