import { signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

const press = (name: string) => walk.page.getByRole('button', { name, exact: true }).last().click()

test('an operator’s refund of $60 asks for approval and takes a justification', async () => {
  const { page, address } = walk
  const { session } = await signIn(walk, 'analyst')
  const ask = async <Answer>(path: string) =>
    (await (
      await fetch(address + path, { headers: { authorization: `Bearer ${session.key}` } })
    ).json()) as Answer
  const { data } = await ask<{ data: { id: string; amount: number }[] }>(
    '/ajax/payment_intents_with_legacy_charges?limit=500&status[]=successful',
  )
  const id = data.find(({ amount }) => amount >= 60_00)?.id
  const detail = `/payments/payment/${id}`
  await page.goto(address + detail)
  const refund = async () => {
    await press('Refund')
    await page.getByTestId('amount-input-pos').fill('60.00')
    await press('Refund')
  }

  await refund()
  await page.getByText('Instructions: Say what went wrong with the order.').waitFor()
  const field = page.getByRole('textbox', { name: 'Justification' })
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
  await page.evaluate(() => history.back())
  await exists.waitFor({ state: 'detached' })
  await refund()
  await exists.waitFor()

  const intent = await ask<{ latest_charge: object }>(`/v1/payment_intents/${id}?expand[]=latest_charge`)
  expect(intent.latest_charge).toMatchObject({ amount_refunded: 0 })
})
