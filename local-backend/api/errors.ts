import type { Context } from 'hono'

/** Thrown by a handler to send an error response in the real API's format. */
export class ApiError extends Error {
  readonly status: number
  readonly error: Record<string, unknown>

  constructor(status: number, error: { message: string } & Record<string, unknown>) {
    super(error.message)
    this.status = status
    this.error = error
  }

  /** graphql-js copies this into the gateway's error. */
  get extensions() {
    return { error: { ...this.error, status: this.status } }
  }
}

export const missing = (what: string) =>
  new ApiError(404, {
    code: 'resource_missing',
    message: `No such ${what}`,
    error_type: 'invalid_request_error',
  })

/** An endpoint's refusal of a request that it understood. */
export const refusal = (code: string, message: string, more?: object) =>
  new ApiError(400, { code, message, error_type: 'invalid_request_error', ...more })

export const invalidParameter = (message: string) => refusal('parameter_invalid', message)

/** Turns a thrown `ApiError` into its response. */
export async function catchApiErrors(context: Context, handle: () => Promise<Response>): Promise<Response> {
  try {
    return await handle()
  } catch (error) {
    if (error instanceof ApiError) return context.json({ error: error.error }, error.status as 400)
    throw error
  }
}
