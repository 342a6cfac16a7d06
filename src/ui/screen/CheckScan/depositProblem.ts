import { extractApiErrorDetails, extractApiErrorMessage } from '@/transport/errors/apiErrors'
import type { CheckScanErrorCode } from './checkScanMessages'

/** Why a check was not deposited. */
export type DepositProblem =
  /** Ends the flow. */
  | { errorCode: CheckScanErrorCode; errorMessage?: string }
  /** The form stays, with this text below the amount. */
  | { amountError: string }
  /** The images could not be read. The form stays. */
  | 'halted'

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
  return isAboutAmount && errorMessage ? { amountError: errorMessage } : { errorCode, errorMessage }
}
