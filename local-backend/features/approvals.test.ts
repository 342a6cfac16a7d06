/*
 * Follows one operator's refunds past the approval rules, from a blocked amount to one that needs
 * no approval, and then adds a reason to the request that was filed. All refunds concern the same
 * charge, so each outcome depends on the amount and on what was filed before.
 */
import { createTestBackend } from '../testing'

const { request, addPerson } = createTestBackend()

type Refusal = { error?: { code: string; approval_request?: { id: string } } }

test('an operator’s large refund waits for approval, and no money moves', async () => {
  const { get, headers } = await addPerson('analyst')
  const post = async (path: string, input: object) =>
    (await (await request(path, { method: 'POST', headers, body: JSON.stringify(input) })).json()) as Refusal
  const { data } = await get<{ data: { id: string; amount: number }[] }>(
    '/ajax/payment_intents_with_legacy_charges',
    { limit: '6000' },
  )
  // The payment must exceed 500.00, so that a refund of 500.01 fits within it and only the rule
  // can stop it.
  const payment = data.find(({ amount }) => amount > 500_00)
  const getCharge = async () =>
    (
      await get<{ latest_charge: { id: string; amount_refunded: number } }>(
        `/v1/payment_intents/${payment?.id}`,
        { 'expand[]': 'latest_charge' },
      )
    ).latest_charge
  const charge = (await getCharge()).id
  const refund = async (amount: number) => (await post('/v1/refunds', { charge, amount })).error

  // A blocked refund files no request, which is why 50.01 can still be submitted next. The refund
  // of 60.00 then conflicts, because the open request is for the same charge whatever the amount.
  expect(await refund(500_01)).toMatchObject({ code: 'approvals_request_blocked' })
  const submitted = await refund(50_01)
  expect(submitted).toMatchObject({ code: 'approval_required_with_rule_instruction' })
  expect(await refund(60_00)).toMatchObject({ code: 'approvals_conflicting_approval_request_exists' })
  // At 50.00 no rule applies, so the refund goes through even while the other request is open. The
  // charge then shows exactly this amount as refunded.
  expect(await refund(50_00)).toBeUndefined()
  expect((await getCharge()).amount_refunded).toBe(50_00)

  const justify = (length: number) =>
    post(`/v1/approvals/approval_requests/reason/${submitted?.approval_request?.id}`, {
      reason: 'x'.repeat(length),
    })
  expect((await justify(1001)).error?.code).toBe('approvals_submit_reason_too_long')
  expect((await justify(1000)).error).toBeUndefined()
})
