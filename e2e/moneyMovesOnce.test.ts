import type { Page, Route } from 'playwright-core'
import { type Person, signIn, startWalk, type Walk } from './walk'

type Ask = <Answer>(path: string) => Promise<Answer>

/** Whatever moves money gets a line here: nothing may move it twice, or without being told. */
type MoneyAction = {
  name: string
  /** The request that moves the money. */
  request: string
  /** The buttons that send it, and send it once more after a failure. */
  submit: string
  retry: string
  /** What the screen says in the end. */
  done: string
  /** Leaves the person in front of the button. The result counts in the backend how often the money has moved. */
  prepare: (page: Page, ask: Ask) => Promise<() => Promise<number>>
}

const refund: MoneyAction = {
  name: 'a refund',
  request: '**/v1/refunds',
  submit: 'Refund',
  retry: 'Retry',
  done: 'Refund successful',
  prepare: async (page, ask) => {
    const list = await ask<{ data: { id: string }[] }>(
      '/ajax/payment_intents_with_legacy_charges?limit=1&status[]=successful',
    )
    const id = list.data[0]?.id
    await openInApp(page, `/payments/payment/${id}`)
    await press(page, 'Refund')
    await page.getByTestId('amount-input-pos').fill('1.00')
    return async () => {
      const path = `/v1/payment_intents/${id}?expand[]=latest_charge`
      const intent = await ask<{ latest_charge: { refunds: { data: object[] } } }>(path)
      return intent.latest_charge.refunds.data.length
    }
  },
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

async function openInApp(page: Page, path: string): Promise<void> {
  await page.goto(new URL(path, page.url()).href)
}

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

const askAs =
  ({ session }: Person): Ask =>
  async (path) => {
    const headers = { authorization: `Bearer ${session.key}` }
    return (await (await fetch(walk.address + path, { headers })).json()) as never
  }

describe.each([refund])('$name', ({ request, submit, retry, done, prepare }) => {
  test('happens once through two taps, a lost answer and a retry', async () => {
    const { page } = walk
    const count = await prepare(page, askAs(await signIn(walk)))
    const before = await count()
    const loseAnswer = async (route: Route) => {
      await route.fetch()
      await route.abort()
    }
    await page.route(request, loseAnswer, { times: 1 })
    await page.getByRole('button', { name: submit, exact: true }).dblclick()
    await press(page, retry)
    await page.getByText(done).waitFor()
    expect(await count()).toBe(before + 1)
  })

  test('happens once when the account changes meanwhile, which hears nothing of it', async () => {
    const { page } = walk
    const person = await signIn(walk)
    const count = await prepare(page, askAs(person))
    const before = await count()
    let answer = () => {}
    const held = new Promise<void>((resolve) => (answer = resolve))
    const isSent = page.waitForRequest(request)
    await page.route(request, async (route) => {
      const response = await route.fetch()
      await held
      await route.fulfill({ response }).catch(() => {})
    })
    await press(page, submit)
    await isSent
    await press(page, 'Close')
    await page.getByRole('tab', { name: 'Home' }).click()
    await page.locator('[data-testid=settings-header-button]:visible').click()
    await page.getByText(person.businesses[1]?.name ?? '').click()
    await page.waitForURL('**/home*')
    answer()
    await page.waitForTimeout(500)
    expect(await page.getByText(done).count()).toBe(0)
    expect(await page.getByTestId('refund-operation-banner-host').textContent()).toBe('')
    expect(await count()).toBe(before + 1)
  })
})
