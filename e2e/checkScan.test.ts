/*
 * Submits photographed checks in three ways: as a payment of its own, as payment of an invoice,
 * and after a failed verification. Each test photographs both sides first and then fills in the
 * review, where the amount and description fields are found. The first two finish by asking the
 * API, so that a message of success alone does not pass. The third looks at what the form still
 * holds after each refusal.
 */
import type { Page } from 'playwright-core'
import { photographCheck, startCreating } from './createSteps'
import { ask, askForList, button, control, looks, startSignedIn, text } from './walk'

const amount = (page: Page) => page.getByRole('textbox', { name: /^Amount/ })
const description = (page: Page) => page.getByRole('textbox', { name: 'Description (optional)' })

test('a photographed check is verified and deposited, and shows among the payments', async () => {
  const walk = await startSignedIn(looks[1])
  const { page, person } = walk
  await startCreating(page, 'Submit check')
  await photographCheck(page)
  await amount(page).fill('12.50')
  await text(page, '+ Add customer').click()
  await button(page, /^Felix Brandt/).click()
  await description(page).fill('Two weeks of bread')
  await button(page, 'Submit check').click()
  // This text stands only while the check is being verified, so it has to be awaited before the
  // result.
  await text(page, 'Verifying...').first().waitFor()
  await text(page, 'Check submitted').waitFor()
  await button(page, 'Done').click()
  await page.getByRole('tab', { name: 'Payments' }).first().click()
  await button(page, /^\$12.50.*Two weeks of bread/)
    .filter({ hasText: 'Succeeded' })
    .first()
    .waitFor()
  const path = '/ajax/payment_intents_with_legacy_charges?limit=20'
  const payments = await askForList<{ amount: number; description: string | null }>(walk, person, path)
  // Matching against a list of one also demands that there is just one such payment: a check
  // deposited twice would fail. Amounts are in cents, so 12.50 is 12_50.
  expect(payments.filter((payment) => payment.description === 'Two weeks of bread')).toMatchObject([
    { amount: 12_50 },
  ])
})

test('a check pays its invoice, which then shows as paid', async () => {
  const walk = await startSignedIn(looks[0])
  const { page, person } = walk
  type Invoice = { id: string; amount_remaining: number }
  const open = await askForList<Invoice>(walk, person, '/v1/invoices?limit=100&status=open')
  // The amount must be above zero and below $25,000.00, here in cents, as a check may not be worth
  // more than that.
  const invoice = open.find(({ amount_remaining: remaining }) => remaining > 0 && remaining < 25_000_00)
  await page.goto(`${walk.address}/payments/invoice/${invoice?.id}`)
  await button(page, 'Submit check').click()
  await photographCheck(page)
  // The form opens with an amount already filled in. It is kept here and typed again after the
  // excessive one, so that the invoice is paid in full.
  const remaining = await amount(page).inputValue()
  await amount(page).fill('24999.99')
  await text(page, 'Check amount must not exceed amount remaining on invoice.').waitFor()
  await amount(page).fill(remaining)
  // The invoice's page has a button of the same name, which opened this form. The last match is
  // the one that submits.
  await button(page, 'Submit check').last().click()
  await text(page, 'Check submitted').waitFor()
  await button(page, 'Done').click()
  await text(page, 'Paid').first().waitFor()
  expect(await ask(walk, person, `/v1/invoices/${invoice?.id}`)).toMatchObject({
    status: 'paid',
    amount_remaining: 0,
  })
})

test('after an unreadable check or a refused amount, nothing typed is lost', async () => {
  const walk = await startSignedIn(looks[0])
  const { page, person } = walk
  await startCreating(page, 'Submit check')
  await photographCheck(page)
  await amount(page).fill('30000')
  await description(page).fill('Wedding cake')
  await button(page, 'Submit check').click()
  await text(page, 'A check may be worth at most $25,000.00.').waitFor()
  await amount(page).fill('300')
  // Makes the next verification fail. It applies to one check only, as the same form is submitted
  // again below and goes through.
  await control(walk, 'next_check', { email: person.email, outcome: 'halted' })
  await button(page, 'Submit check').click()
  await text(page, /^Your check could not be verified/).waitFor()
  // The amount was typed as 300 and reads 300.00, because the field formats it. The photographs
  // are kept too: the second submission takes no new ones.
  expect([await amount(page).inputValue(), await description(page).inputValue()]).toEqual([
    '300.00',
    'Wedding cake',
  ])
  await button(page, 'Submit check').click()
  await text(page, 'Check submitted').waitFor()
})
