/*
 * Cancels subscriptions through the app and checks the outcome with the server, for an owner and
 * for a user whose request needs approval. Each test picks its subscriptions from the server's
 * active ones and waits for the page's message before it asks for the new status.
 */
import { ask, askForList, type Person, signIn, startWalk, type Walk } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

type Subscription = { id: string; cancel_at: number | null }

const readActive = (person: Person) =>
  askForList<Subscription>(walk, person, '/v1/subscriptions?status=active')

async function cancel(id: string | undefined, when: string) {
  const { page, address } = walk
  await page.goto(`${address}/payments/subscription/${id}`)
  await page.getByRole('button', { name: 'Cancel subscription' }).click()
  await page.getByRole('radio', { name: when }).click()
  // The confirming button has the same name as the one that opened the choice, and comes last on
  // the page.
  await page.getByRole('button', { name: 'Cancel subscription' }).last().click()
}

test('a subscription ends with its period, another one at once', async () => {
  const { page } = walk
  const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: true } })
  // Leaves out subscriptions that already have an end date, as they are active too.
  const [first, second] = (await readActive(person)).filter(({ cancel_at }) => !cancel_at)

  await cancel(first?.id, 'End of current period')
  await page.getByText(/^Cancels /).waitFor()
  const ending = await ask(walk, person, `/v1/subscriptions/${first?.id}`)
  expect(ending).toMatchObject({ status: 'active', cancel_at_period_end: true })

  await cancel(second?.id, 'Immediately')
  await page.getByText('Canceled', { exact: true }).waitFor()
  expect(await ask(walk, person, `/v1/subscriptions/${second?.id}`)).toMatchObject({ status: 'canceled' })
})

test('an operator’s cancellation waits for approval', async () => {
  const { page } = walk
  const person = await signIn(walk, 'analyst')
  const [subscription] = await readActive(person)
  await cancel(subscription?.id, 'Immediately')
  // Without this wait, the check for 'active' could pass before the request had even been sent.
  await page.getByText(/^Your subscription cancellation request has been submitted/).waitFor()
  expect(await ask(walk, person, `/v1/subscriptions/${subscription?.id}`)).toMatchObject({ status: 'active' })
})
