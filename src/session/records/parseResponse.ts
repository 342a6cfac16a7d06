import { z } from 'zod'
import { APIError } from './APIError'

export type SessionFetch = (
  path: string,
  options: { headers: Record<string, string> },
) => Promise<{ ok: boolean; status: number; text: () => Promise<string> }>

type Issue = { path: readonly PropertyKey[]; message: string }

/** The response does not match its schema. */
export class ValidationError extends Error {
  override readonly name = 'ValidationError'
  readonly issues: readonly Issue[]
  readonly responseData?: unknown

  constructor(detail: string, issues: readonly Issue[] = [], responseData?: unknown) {
    super(`Response validation failed: ${detail}`)
    this.issues = issues
    this.responseData = responseData
  }
}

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
