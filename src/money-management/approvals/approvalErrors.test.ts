/*
 * Checks how approval codes, request ids and rule instructions are found in errors of differing
 * shapes, above all which place wins when several hold a value.
 */
import { extractApprovalErrorCode, extractApprovalRequestId, extractRuleInstruction } from './approvalErrors'

const fromGateway = (error: object, more = {}) => ({ graphQLErrors: [{ extensions: { error }, ...more }] })

// An approval code nested in extensions beats a top-level one, an unrelated code is passed over,
// and the second GraphQL error is not read.
test.each([
  [{ ...fromGateway({ code: 'approval_required' }), code: 'action_blocked' }, 'approval_required'],
  [fromGateway({ code: 'other' }, { message: 'approvals_request_blocked' }), 'approvals_request_blocked'],
  [{ graphQLErrors: [{}, { message_code: 'approval_required' }] }, undefined],
  [undefined, undefined],
])('the code of %j is %s', (error, code) => {
  expect(extractApprovalErrorCode(error)).toBe(code)
})

// The number 7 is not text, so the search for an id moves on to the REST body.
test.each([
  [
    fromGateway({
      approval_request_id: 'flat',
      rule_instruction: 'flat',
      approval_request: { id: 'nested', rule_instruction: 'nested' },
    }),
    ['flat', 'nested'],
  ],
  [
    {
      ...fromGateway({ approval_request_id: 7 }),
      networkError: { result: { error: { approval_request: { id: 'rest' }, rule_instruction: 'rest' } } },
    },
    ['rest', 'rest'],
  ],
  [null, [undefined, undefined]],
])('request id and instruction of %j', (error, expected) => {
  expect([extractApprovalRequestId(error), extractRuleInstruction(error)]).toEqual(expected)
})
