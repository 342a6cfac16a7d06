import type { GraphQlErrorRecord } from '../operationContext'
import { getErrorCode } from '../report/classifyError'

export type ErrorCodes = readonly (string | number)[]

/** How the suspending hooks hand on what went wrong, by where it did. */
export type OperationErrors = {
  /** What the server refused. */
  graphQlErrors: readonly GraphQlErrorRecord[]
  /** What failed on the device. */
  clientErrors: readonly Error[]
  /** Why no answer arrived. */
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

/** The errors that a screen does not handle itself, or nothing when it handles them all. */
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
