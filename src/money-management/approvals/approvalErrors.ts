/** These codes mean that the backend has created an approval request for another administrator to review. */
export const APPROVAL_PENDING_ERROR_CODES = [
  'approval_required',
  'approval_required_pending',
  'approval_required_with_rule_instruction',
  'approval_required_pending_with_rule_instruction',
] as const

/**
 * Spreading the pending codes in makes each of them an approval code as well, so a new pending
 * code needs adding to one list.
 */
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
/**
 * Gives an empty object for null, undefined and primitives, so lookups can be chained through
 * missing levels without throwing.
 */
const fieldsOf = (value: unknown): Fields => (typeof value === 'object' && value ? (value as Fields) : {})

const firstGraphQLError = ({ graphQLErrors }: Fields) =>
  fieldsOf(Array.isArray(graphQLErrors) ? graphQLErrors[0] : undefined)

/** Returns the error's approval code, if it has one. The server puts it in one of several fields. */
export function extractApprovalErrorCode(error: unknown): string | undefined {
  const failure = fieldsOf(error)
  const first = firstGraphQLError(failure)
  const { code } = fieldsOf(fieldsOf(first.extensions).error)
  // The order decides between competing values, but unrecognised ones are skipped: a nested
  // 'other' with the message 'action_blocked' gives 'action_blocked'. A message counts only if it
  // equals a code exactly.
  return [code, first.message_code, first.message, failure.code, failure.message_code].find(
    isApprovalErrorCode,
  )
}

export const isApprovalError = (error: unknown): boolean => extractApprovalErrorCode(error) !== undefined

/** Every place where a server may describe the approval request, most specific first. */
function detailsOf(error: unknown): Fields[] {
  const failure = fieldsOf(error)
  const first = firstGraphQLError(failure)
  const restBody = fieldsOf(fieldsOf(failure.networkError).result)
  return [fieldsOf(fieldsOf(first.extensions).error), first, fieldsOf(restBody.error), failure]
}

/**
 * Keeps one entry per place, in the same order, with an empty object where no request is nested.
 */
const requestsOf = (error: unknown) => detailsOf(error).map((details) => fieldsOf(details.approval_request))

/**
 * Numbers and other non-strings are skipped, but an empty string counts as found.
 */
const findText = (places: Fields[], name: string) =>
  places.map((place) => place[name]).find((value) => typeof value === 'string')

/**
 * Flat ids are tried in every place before nested ones, so a flat id on the failure itself beats a
 * nested id in the extensions.
 */
export const extractApprovalRequestId = (error: unknown): string | undefined =>
  findText(detailsOf(error), 'approval_request_id') ?? findText(requestsOf(error), 'id')

/**
 * The preference is the other way round here: an instruction inside a nested request wins over a
 * flat one.
 */
export const extractRuleInstruction = (error: unknown): string | undefined =>
  findText([...requestsOf(error), ...detailsOf(error)], 'rule_instruction')
