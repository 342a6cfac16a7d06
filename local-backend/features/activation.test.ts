/*
 * Walks a new person through the three steps of activation: confirming the e-mail, setting up
 * two-factor sign-in and submitting the business's details. The steps happen on pages, so the
 * tests fetch the pages' own address and then read the account through the API to see what
 * changed. In each test the refused attempts come before the accepted one, or the account is read
 * in between, to show that a refusal changes nothing.
 */
import { createTestBackend } from '../testing'

const { addPerson, request, getAddresses } = createTestBackend()

type Account = { activated: boolean; user: { email_confirmed: boolean; two_factor_enabled: boolean } }

/**
 * Pages are fetched from an address of their own and without default headers, so each test states
 * which credentials it sends.
 */
const open = (path: string, init?: RequestInit) => fetch(getAddresses().pages + path, init)
const submit = async (path: string, headers: Record<string, string>, body: object) =>
  (await open(path, { method: 'POST', headers, body: JSON.stringify(body) })).status

test('the inbox’s link confirms the e-mail once, and nothing is resent after that', async () => {
  const { email, headers, get } = await addPerson('newcomer')
  const resend = async () =>
    (await request('/ajax/register/resend_email_confirmation', { method: 'POST', headers })).status
  expect(await resend()).toBe(200)

  // The link is taken from the inbox page, as a person would find it: the first `href` that
  // contains `/confirm_email?`.
  const link = /href="([^"]*\/confirm_email\?[^"]*)"/.exec(
    await (await open(`/inbox?to=${email}`)).text(),
  )![1]!
  // Array elements are evaluated in order, so the first fetch finishes before the second starts.
  // The same link gives 200 and then 400.
  expect([(await fetch(link)).status, (await fetch(link)).status]).toEqual([200, 400])
  expect((await get<Account>('/ajax/tillbook/account')).user.email_confirmed).toBe(true)
  expect(await resend()).toBe(400)
})

test('two-factor setup needs the session’s cookie and the right code', async () => {
  const { session, get } = await addPerson('newcomer')
  const path = '/acct_1/settings/two_factor_setup'
  const headers = { cookie: `__Host-session=${session.id}` }
  // The page shows the code inside an `output` element; the pattern takes its leading digits.
  const code = /<output>(\d+)/.exec(await (await open(path, { headers })).text())![1]
  // Each request has one fault: the right code without the cookie gives 401, and a wrong code with
  // the cookie gives 400.
  expect([await submit(path, {}, { code }), await submit(path, headers, { code: 'wrong' })]).toEqual([
    401, 400,
  ])
  expect((await get<Account>('/ajax/tillbook/account')).user.two_factor_enabled).toBe(false)

  await submit(path, headers, { code })
  expect((await get<Account>('/ajax/tillbook/account')).user.two_factor_enabled).toBe(true)
})

test('only complete details, sent with the session’s key, activate the business', async () => {
  const { headers, get } = await addPerson('newcomer')
  const path = '/embedded/account-onboarding'
  const details = { name: 'Studio', product: 'Pottery', address: '1 Kiln Lane' }
  // Complete details without the session's headers give 401. With them, an address of a single
  // space gives 400, so blank text counts as missing.
  expect([
    await submit(path, {}, details),
    await submit(path, headers, { ...details, address: ' ' }),
  ]).toEqual([401, 400])
  expect((await get<Account>('/ajax/tillbook/account')).activated).toBe(false)

  await submit(path, headers, details)
  expect((await get<Account>('/ajax/tillbook/account')).activated).toBe(true)
})
