/** These codes mean that the backend has created an approval request for another administrator to review. */
export const APPROVAL_PENDING_ERROR_CODES = [
  'approval_required',
  'approval_required_pending',
  'approval_required_with_rule_instruction',
  'approval_required_pending_with_rule_instruction',
] as const

export const APPROVAL_ERROR_CODES = [
  'approvals_conflicting_approval_request_exists',
  'approvals_cannot_be_only_approver_of_own_request',
  'approvals_request_blocked',
  'action_blocked',
  ...APPROVAL_PENDING_ERROR_CODES,
] as const

const includes = (codes: readonly string[], code: unknown): code is string =>
  typeof code === 'string' && codes.includes(code)

export const isApprovalErrorCode = (code: unknown): code is string => includes(APPROVAL_ERROR_CODES, code)
export const isApprovalPendingErrorCode = (code: unknown): code is string =>
  includes(APPROVAL_PENDING_ERROR_CODES, code)

type Fields = Record<string, unknown>
const fieldsOf = (value: unknown): Fields => (typeof value === 'object' && value ? (value as Fields) : {})

/** Returns the error's approval code, if it has one. The server puts it in one of several fields. */
export function extractApprovalErrorCode(error: unknown): string | undefined {
  const failure = fieldsOf(error)
  const { graphQLErrors } = failure
  const first = fieldsOf(Array.isArray(graphQLErrors) ? graphQLErrors[0] : undefined)
  const { code } = fieldsOf(fieldsOf(first.extensions).error)
  return [code, first.message_code, first.message, failure.code, failure.message_code].find(
    isApprovalErrorCode,
  )
}

export const isApprovalError = (error: unknown): boolean => extractApprovalErrorCode(error) !== undefined
