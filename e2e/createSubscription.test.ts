/*
 * Drives the subscription flow in a browser and then compares what the screen says with the
 * backend's own lists, so a mere message of success is not enough. The shared helper signs in,
 * opens the flow for a suitable customer and hands back a reader bound to the same person. Every
 * test reads a list before it adds lines, and compares its length once the flow has ended.
 */
import type { Persona } from '../local-backend/seed/scenario'
import { type Customer, startSubscription } from './createSteps'
import { askForList, button, type Look, looks, startSignedIn, text } from './walk'

/**
 * Without `isWanted`, the default of `startSubscription` applies, which passes over customers with
 * no email and the two whose cards fail.
 */
async function start(as: Persona, look: Look, isWanted?: (customer: Customer) => boolean) {
  const walk = await startSignedIn(look, as)
  const { page, person } = walk
  const customer = await startSubscription(walk, person, isWanted)
  return { page, customer, ask: <Row>(path: string) => askForList<Row>(walk, person, path) }
}

test.each(looks)('in the $look look, the first payment for two prices is the total shown', async (look) => {
  const { page, customer, ask } = await start('owner', look)
  const payments = `/ajax/payment_intents_with_legacy_charges?limit=1000&customer=${customer.id}`
  const before = await ask(payments)
  await text(page, 'Sourdough subscription').click()
  await text(page, '$32.00').waitFor()
  await button(page, 'Increase quantity').click()
  await text(page, '$64.00').waitFor()
  await button(page, 'Add another product').click()
  await text(page, 'Weekend box').click()
  await text(page, /month$/)
    .first()
    .click()
  await text(page, 'Weekend box').waitFor()
  // The element right after the label. Two units of the first price alone already make $64.00, so
  // the filter holds the wait until the second product has been added to the total.
  const total = text(page, 'Total')
    .locator('xpath=following-sibling::*[1]')
    .filter({ hasText: '$', hasNotText: '$64.00' })
  await total.waitFor()
  // Drops the dollar sign, so "$89.00" becomes 89. Text that is no number becomes NaN, which fails
  // the next check.
  const shown = Number((await total.textContent())?.slice(1))
  expect(shown).toBeGreaterThan(64)
  await button(page, 'Confirm').click()
  await text(page, 'Subscription created').waitFor()
  await page.waitForURL(`**/customer/${customer.id}*`)

  // The new payment has to come first in the list. As many others as before means that exactly one
  // was added.
  const [payment, ...others] = await ask<{ amount: number }>(payments)
  expect(others).toHaveLength(before.length)
  // The backend counts in cents. Rounding is needed because a product such as 19.99 * 100 comes
  // out as 1998.9999999999998.
  expect(payment?.amount).toBe(Math.round(shown * 100))
  const [invoice] = await ask<{ total: number; status: string }>(
    `/v1/invoices?customer=${customer.id}&limit=1`,
  )
  expect(invoice).toMatchObject({ status: 'paid', total: payment?.amount })
})

test('an operator needs an approval above $100', async () => {
  const { page, customer, ask } = await start('analyst', looks[0])
  const subscriptions = `/v1/subscriptions?status=all&customer=${customer.id}`
  const before = await ask(subscriptions)
  await text(page, 'Sourdough subscription').click()
  // One unit becomes four, and 4 * $32.00 = $128.00 is above the limit.
  for (let times = 0; times < 3; times += 1) await button(page, 'Increase quantity').click()
  await text(page, '$128.00').waitFor()
  await button(page, 'Confirm').click()
  await text(page, /needs to be reviewed by another admin before it can be created/).waitFor()
  await button(page, 'Close').click()
  await page.waitForURL(`**/customer/${customer.id}*`)
  expect(await ask(subscriptions)).toHaveLength(before.length)
})

test('a declined card says so, makes nothing and keeps the lines', async () => {
  // Needs a predicate of its own, since the default leaves this customer out.
  const { page, customer, ask } = await start('owner', looks[0], ({ name }) => name === 'Hana Sato')
  const subscriptions = `/v1/subscriptions?status=all&customer=${customer.id}`
  const before = await ask(subscriptions)
  await text(page, 'Sourdough subscription').click()
  await text(page, '$32.00').waitFor()
  await button(page, 'Confirm').click()
  await text(page, /declined|insufficient/i).waitFor()
  expect(await text(page, 'Sourdough subscription').count()).toBe(1)
  expect(await ask(subscriptions)).toHaveLength(before.length)
  // Confirm has to be enabled again, so that another attempt is possible after the refusal.
  await page.getByRole('button', { name: 'Confirm', disabled: false }).waitFor()
})
