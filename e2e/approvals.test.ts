/*
 * Has an operator ask for refunds that need approval, and checks what the app shows while no money
 * moves. `openPayment` signs in, finds a large enough payment and returns a `refund` function that
 * both tests use to trigger the approval. The second test holds the refund's request back, so that
 * its refusal lands in the middle of a reauthentication.
 */
import type { Route } from 'playwright-core'
import { armFault, ask, askForList, comeBackLater, control, signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

/**
 * The payment and its refund form both have a Refund button. The last one belongs to the form once
 * it is open.
 */
const press = (name: string) => walk.page.getByRole('button', { name, exact: true }).last().click()

/** Signs an operator in and opens a payment of at least $60. */
async function openPayment() {
  const { page, address } = walk
  const person = await signIn(walk, 'analyst')
  const payments = await askForList<{ id: string; amount: number }>(
    walk,
    person,
    '/ajax/payment_intents_with_legacy_charges?limit=500&status[]=successful',
  )
  // Amounts are in cents, so `60_00` is the same $60.00 that `refund` types in.
  const id = payments.find(({ amount }) => amount >= 60_00)?.id
  const detail = `/payments/payment/${id}`
  await page.goto(address + detail)
  const refund = async () => {
    await press('Refund')
    await page.getByTestId('amount-input-pos').fill('60.00')
    await press('Refund')
  }
  return { person, id, detail, refund }
}

test('an operator’s refund of $60 asks for approval and takes a justification', async () => {
  const { page } = walk
  const { person, id, detail, refund } = await openPayment()
  await refund()
  await page.getByText('Instructions: Say what went wrong with the order.').waitFor()
  const field = page.getByRole('textbox', { name: 'Justification' })
  // One character over the limit. The field must keep all 1,001, so that the text can be shortened
  // rather than lost.
  await field.fill('x'.repeat(1001))
  await press('Add justification')
  await page.getByText('Justification must be 1,000 characters or fewer.').waitFor()
  expect(await field.inputValue()).toHaveLength(1001)
  await field.fill('The cake was dropped.')
  await press('Add justification')
  await page.getByText('Approval request updated').waitFor()
  await page.waitForURL(({ pathname }) => pathname === detail)

  await refund()
  const exists = page.getByText('Approval request already exists')
  await exists.waitFor()
  // The notice has to be gone before the next refund, or the wait after it could pass on the old
  // one.
  await page.evaluate(() => history.back())
  await exists.waitFor({ state: 'detached' })
  await refund()
  await exists.waitFor()

  // Expanded, because the charge would otherwise be a bare id without `amount_refunded`.
  const path = `/v1/payment_intents/${id}?expand[]=latest_charge`
  const intent = await ask<{ latest_charge: object }>(walk, person, path)
  expect(intent.latest_charge).toMatchObject({ amount_refunded: 0 })
})

test('a refusal that arrives during a reauthentication waits for its end', async () => {
  const { page } = walk
  const { person, detail, refund } = await openPayment()
  // Resolves with the route but does not continue it, so the request hangs until the test lets it
  // go.
  const heldRefund = new Promise<Route>((resolve) => void page.route('**/v1/refunds*', resolve))
  await refund()
  const route = await heldRefund
  await armFault(walk, { match: '/ajax/tillbook/account', challenge: 'session' })
  await comeBackLater(walk)
  await page.getByLabel('Password').fill(person.password)
  // The wait is set up before the request is released, so the response cannot slip by.
  await Promise.all([page.waitForResponse('**/v1/refunds*'), route.continue()])

  await press('Confirm')
  const field = page.getByRole('textbox', { name: /6-digit code/ })
  await field.waitFor()
  // The refusal has arrived by now, yet the approval screen must not have replaced the second
  // step.
  expect(new URL(page.url()).pathname).toBe('/reauthentication')
  const { code } = await control<{ code: string }>(walk, 'second_factor', { email: person.email })
  await field.fill(code)
  await press('Confirm')
  await press('Skip justification')
  await page.waitForURL(({ pathname }) => pathname === detail)
})
