/*
 * Turns a refused response's status and body into an error that callers can tell apart by `status`
 * and `code`. A body of another shape still gives an error, with the unknown code and message.
 */
import { z } from 'zod'

const ErrorBodySchema = z.object({
  error: z
    .object({
      code: z.string().optional(),
      error_type: z.string().optional(),
      message: z.string().optional(),
    })
    .refine(({ code, error_type }) => code !== undefined || error_type !== undefined),
})

const unknownCode = 'unknown_error'
const unknownMessage = 'An unknown error occurred'

/** The server refused the account request. */
export class APIError extends Error {
  override readonly name = 'APIError'
  readonly status: number
  readonly code: string

  constructor(status: number, code: string, message: string) {
    super(`status: ${status}, code: ${code}, message: ${message}`)
    this.status = status
    this.code = code
  }

  static fromResponse(status: number, body: unknown): APIError {
    const parsed = ErrorBodySchema.safeParse(body)
    if (!parsed.success) return new APIError(status, unknownCode, unknownMessage)
    const { code, error_type, message = unknownMessage } = parsed.data.error
    // An empty `code` still wins over `error_type`, then falls to the unknown code: '' with type
    // 'x' gives 'unknown_error'.
    return new APIError(status, (code ?? error_type) || unknownCode, message)
  }
}
