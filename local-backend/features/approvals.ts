/*
 * Holds back actions that a business's approval rules cover, and keeps the requests this creates.
 * `requireApproval` returns quietly when no rule applies and otherwise throws, filing a request
 * first if approval is possible. The requests are kept per ledger, where the endpoint finds them
 * by id so that the requester can add a reason.
 */
import type { Caller } from '../api/caller'
import { type Feature, post } from '../api/endpoints'
import { ApiError, refusal } from '../api/errors'
import { type Ledger, stateOf } from '../ledger/ledger'

type ApprovalRequest = {
  id: string
  action: string
  subject: string
  requesterId: string
  reason: string | null
}

const requestsOf = (ledger: Ledger) => stateOf(ledger, 'approvalRequests', (): ApprovalRequest[] => [])

/**
 * Throws if one of the business's approval rules holds the action back. Call it after every other check and before any
 * change. `subject` is the id of what the action is about: there is one open request for each.
 */
export function requireApproval(
  { business, roles, user, ledger }: Caller,
  { action, subject, amount = 0 }: { action: string; subject: string; amount?: number },
): void {
  // The first matching rule decides, so the order of `approvalRules` matters when several cover
  // the same amount. The threshold is inclusive: with `fromAmount` at 5001, an amount of 5001 is
  // held back and 5000 is not. An action without an amount counts as 0.
  const rule = business.approvalRules.find(
    ({ role, ...rest }) => rest.action === action && amount >= rest.fromAmount && roles.includes(role),
  )
  if (!rule) return
  // These two outcomes throw before anything is filed, since no approval could follow.
  if (rule.outcome === 'blocked') throw refusal('approvals_request_blocked', 'An approval rule blocks this.')
  if (rule.outcome === 'onlyReviewer') {
    throw refusal('approvals_cannot_be_only_approver_of_own_request', 'You are the only reviewer.')
  }
  const requests = requestsOf(ledger)
  // The amount plays no part here: a second attempt with the same action and subject is refused
  // even for a different sum.
  if (requests.some((request) => request.action === action && request.subject === subject)) {
    throw refusal('approvals_conflicting_approval_request_exists', 'This already awaits approval.')
  }
  // Numbering by length keeps the ids distinct only as long as requests are never removed from the
  // list.
  const id = `apreq_${requests.length + 1}`
  // The request is stored before the throw, so it outlasts the refused action, and its id travels
  // in the error for the client to use when it sends a reason.
  requests.push({ id, action, subject, requesterId: user.id, reason: null })
  const code = rule.instruction ? 'approval_required_with_rule_instruction' : 'approval_required'
  throw refusal(code, 'This needs approval.', {
    approval_request: { id, rule_instruction: rule.instruction },
  })
}

export const approvals: Feature = {
  rest: [
    post('/v1/approvals/approval_requests/reason/:id', ({ id, reason }, { ledger, user }) => {
      const request = requestsOf(ledger).find((known) => known.id === id)
      if (!request)
        throw new ApiError(404, { code: 'resource_missing', message: 'No such approval request.' })
      // Only the person who caused the request may explain it, even though others on the same
      // ledger can reach it by id.
      if (request.requesterId !== user.id) {
        throw refusal('approvals_cannot_set_reason_for_others_request', 'This is not your request.')
      }
      // Exactly 1000 characters are accepted. A longer reason is refused before the assignment, so
      // the earlier one stays.
      if (reason.length > 1000) throw refusal('approvals_submit_reason_too_long', 'The reason is too long.')
      request.reason = reason
      return { __typename: 'OpenapiApprovalsResourceApprovalRequest', id, reason }
    }),
  ],
}
