import type { GraphQlErrorRecord } from '../operationContext'
import { getErrorCode } from '../report/classifyError'

export type ErrorCodes = readonly (string | number)[]

/** The errors of a Suspense hook's operation, grouped by origin. */
export type OperationErrors = {
  /** Errors returned by the server. */
  graphQlErrors: readonly GraphQlErrorRecord[]
  /** Errors that occurred on the device. */
  clientErrors: readonly Error[]
  /** Requests that got no usable response. */
  networkErrors: readonly Error[]
}

export const noErrors: OperationErrors = { graphQlErrors: [], clientErrors: [], networkErrors: [] }

export const toClientErrors = (error: unknown): OperationErrors => ({
  ...noErrors,
  clientErrors: [error instanceof Error ? error : new Error(String(error))],
})

export const mergeExpectedErrorCodes = (
  codes: ErrorCodes | undefined,
  configured: ErrorCodes,
): ErrorCodes => [...(codes ?? []), ...configured]

/** The errors that the screen does not expect, or undefined if there are none. */
export function getUnexpectedErrors(
  { graphQlErrors, clientErrors, networkErrors }: OperationErrors,
  expected: ErrorCodes,
  unsafeExpectAllErrors: boolean,
): readonly { message: string }[] | undefined {
  if (unsafeExpectAllErrors) return undefined
  const unexpected = [
    ...graphQlErrors.filter((error) => !expected.includes(getErrorCode(error))),
    ...clientErrors,
    ...(expected.includes('network_error') ? [] : networkErrors),
  ]
  return unexpected.length > 0 ? unexpected : undefined
}
