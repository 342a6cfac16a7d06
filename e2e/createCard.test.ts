/*
 * Creates a card in the new look and meets two obstacles on the way: a nickname over the limit,
 * which disables the button, and a refusal by the server, after which the form keeps what was
 * typed.
 */
import { armFault, lastButton, signIn, startWalk, type Walk } from './walk'

let walk: Walk
afterEach(() => walk.close())

test('a new card is in the list, after a name that was too long and a refusal', async () => {
  walk = await startWalk()
  const { page, address } = walk
  await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: true } })
  await page.goto(`${address}/cards`)
  await lastButton(page, 'Create card').click()

  const nickname = page.getByLabel('Card nickname')
  // This name has 47 characters, where 35 are allowed.
  await nickname.fill('The card for everything that we forget to order')
  await page.getByText('Nickname must be 35 characters or less').waitFor()
  expect(await lastButton(page, 'Create card').isDisabled()).toBe(true)

  await nickname.fill('Forgotten things')
  const error = { code: 'cardora_feature_disabled', message: 'Paused' }
  // Limited to POST, as the list of cards is read from the same path. The second press succeeds,
  // so the fault is spent on the first.
  await armFault(walk, { match: '/v1/cardora/cards', method: 'POST', status: 400, error })
  await lastButton(page, 'Create card').click()
  await page.getByText(/^Your card experience has been paused/).waitFor()
  expect(await nickname.inputValue()).toBe('Forgotten things')

  await lastButton(page, 'Create card').click()
  await nickname.waitFor({ state: 'hidden' })
  await page.getByText(/^Forgotten things/).waitFor()
})
