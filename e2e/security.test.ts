import { type Person, signIn, startWalk, type Walk } from './walk'

let walk: Walk
let lines: string[]
beforeEach(async () => {
  walk = await startWalk()
  lines = []
  walk.page.on('console', (line) => lines.push(line.text()))
})
afterEach(() => walk.close())

async function control<Answer>(path: string, body?: object): Promise<Answer> {
  const init = body && { method: 'POST', body: JSON.stringify(body) }
  return (await (await fetch(`${walk.address}/_control/${path}`, init)).json()) as Answer
}

const accountPath = '/ajax/tillbook/account'
const getSeen = (match: string) =>
  control<{ headers: Record<string, string>; body: string }[]>(`requests?match=${match}`)

/** Puts the app away and takes it out again so many minutes later. */
const comeBackAfter = (minutes: number) =>
  walk.page.evaluate((time) => {
    const { now } = Date
    Date.now = () => now() + time
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }
  }, minutes * 60_000)

/** The next look at the account is refused until the person has proved who they are. */
async function refuseAccount(proof: 'session' | 'acf'): Promise<void> {
  await control('fault', { match: accountPath, proof })
  await comeBackAfter(5)
}

const press = (name: string) => walk.page.getByRole('button', { name, exact: true }).click()

async function signInAgain({ email, password }: Person): Promise<void> {
  await walk.page.getByLabel('Password').fill(password)
  await press('Confirm')
  const code = walk.page.getByLabel('Enter the 6-digit code sent to your phone.')
  await code.waitFor()
  await code.fill((await control<{ code: string }>('second_factor', { email })).code)
  await press('Confirm')
}

test('a refused request asks for password and code, then goes through; the password stays in the vault', async () => {
  const person = await signIn(walk)
  await refuseAccount('session')
  await walk.page.getByLabel('Password').fill('wrong')
  await press('Confirm')
  await walk.page.getByText('That password is incorrect. Try again.').waitFor()

  await walk.page.getByLabel('Enable biometric authentication').click()
  await signInAgain(person)
  await press('Touch the sensor')
  await walk.page.waitForURL('**/home*')
  const sessions = (await getSeen(accountPath)).map(({ headers }) => headers['authorization'])
  expect(sessions.at(-1)).not.toBe(sessions[0])

  const stored = await walk.page.evaluate(() =>
    JSON.stringify([Object.entries(localStorage), document.cookie]),
  )
  const events = (await getSeen('/0')).map(({ body }) => decodeURIComponent(body))
  const { password } = person
  expect([...lines, ...events, stored].filter((text) => text.includes(password))).toEqual([])
})

test('the lock closes when the app comes back, and only a finger opens it', async () => {
  const person = await signIn(walk)
  await refuseAccount('session')
  await walk.page.getByLabel('Enable biometric authentication').click()
  await signInAgain(person)
  await press('Touch the sensor')
  await walk.page.waitForURL('**/home*')

  await comeBackAfter(2)
  await press('Cancel')
  await walk.page.getByText('Tillbook is locked. Unlock it to go on.').waitFor()
  await press('Unlock')
  await press('Touch the sensor')
  await walk.page.getByText('Tillbook is locked.').waitFor({ state: 'detached' })

  await walk.page.reload()
  await press('Let the sensor fail')
  await press('Unlock')
  await press('Touch the sensor')
  await walk.page.waitForURL('**/home*')

  await comeBackAfter(2)
  await press('Touch it after a finger was added')
  const notice = walk.page.getByTestId('biometric-enrollment-changed-message')
  expect(await notice.innerText()).toContain('biometric settings changed')
})

test('a step-up is passed on its page, and only the refused request carries the proof', async () => {
  await signIn(walk)
  await refuseAccount('acf')
  await walk.page.frameLocator('iframe').getByRole('button', { name: 'Confirm' }).click()
  await walk.page.waitForURL('**/home*')
  const proofs = (await getSeen('/')).map(({ headers }) => headers['x-zorvak-acf-secret']).filter(Boolean)
  expect(proofs).toHaveLength(1)
  expect(lines.filter((line) => line.includes(proofs[0]!))).toEqual([])
})
