import { extractApiErrorDetails, extractApiErrorMessage } from '@/transport/errors/apiErrors'
import type { CheckScanErrorCode } from './checkScanMessages'

/** Why a check was not deposited. Only a "failure" ends the flow: with the others, the form stays. */
export type DepositProblem =
  | { kind: 'failure'; errorCode: CheckScanErrorCode; errorMessage?: string }
  | { kind: 'amount'; text: string }
  /** The server could not read the images. */
  | { kind: 'halted' }

/** Thrown by the step that a deposit cannot get past. */
export class DepositStopped extends Error {
  constructor(readonly problem: DepositProblem) {
    super('The check was not deposited')
  }
}

/** An amount that the server refuses can be corrected in the form. Anything else fails with `errorCode`. */
export function getProblem(error: unknown, errorCode: CheckScanErrorCode): DepositProblem {
  const errorMessage = extractApiErrorMessage(error)
  const code = extractApiErrorDetails(error)?.code
  const isAboutAmount = code === 'amount_too_small' || code === 'amount_too_large'
  return isAboutAmount && errorMessage
    ? { kind: 'amount', text: errorMessage }
    : { kind: 'failure', errorCode, errorMessage }
}
