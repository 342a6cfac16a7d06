/*
 * Takes a new account through e-mail confirmation, two-factor set-up and business details to home,
 * once without trouble and once with refusals on the way. The helpers act on the walk that
 * beforeEach puts in the shared variable. They depend on order: each starts on the screen where
 * the step before it ends.
 */
import { waitForAnimations } from './checkAccessibility'
import { armFault, fillIn, signIn, startWalk, type Walk, webPage } from './walk'

let walk: Walk
beforeEach(async () => {
  walk = await startWalk()
})
afterEach(() => walk.close())

const press = (name: string) => walk.page.getByRole('button', { name, exact: true }).click()
const see = (text: string) => walk.page.getByText(text).locator('visible=true').waitFor()

async function confirmEmail(): Promise<void> {
  // Listens before the press, or a page that opens at once would be missed.
  const opened = walk.page.context().waitForEvent('page')
  await press('Open inbox')
  const inbox = await opened
  await inbox.getByText('Confirm on the web').click()
  await inbox.getByText('Your e-mail is confirmed').waitFor()
  await inbox.close()
  // The link was followed in another page, so this waits for the app's own page to move on.
  await see('Keep your account secure')
}

/**
 * Returns the code that the web page shows, for the caller to type back in as `Code`.
 */
async function openTwoFactorSetup(): Promise<string> {
  await press('Continue')
  const code = await webPage(walk.page).getByRole('status').innerText()
  await waitForAnimations(walk.page)
  return code
}

async function openDetails(): Promise<void> {
  await press('Continue')
  await webPage(walk.page).getByLabel('Business name').waitFor()
  await waitForAnimations(walk.page)
}

const details = { 'Business name': 'Nora’s Pots', 'What you sell': 'Pottery', Address: '1 Kiln Lane' }

test('a new business goes from sign-up to home, and the session’s key appears in no URL or log', async () => {
  const { page } = walk
  const told: string[] = []
  page.on('console', (line) => told.push(line.text()))
  // Bodies are searched as well as URLs. A request without a body just adds the word "null".
  page.on('request', (request) => told.push(request.url() + request.postData()))
  await page.getByTestId('sign-up-button').click()
  await webPage(page).getByLabel('Your name').waitFor()
  await waitForAnimations(page)
  await fillIn(
    walk,
    { 'Your name': 'Nora', 'E-mail': 'nora@tillbook.test', Password: 'a long one' },
    'Create account',
  )

  await confirmEmail()
  // The argument is awaited before `fillIn` is called, so the form is open by the time it is
  // filled.
  await fillIn(walk, { Code: await openTwoFactorSetup() }, 'Verify')
  await see('Tell us about your business')
  await openDetails()
  await fillIn(walk, details, 'Submit')
  await press('Go to tillbook')
  await page.getByText('Gross volume').first().waitFor()
  // Comparing the matches with an empty list makes a failure print the offending lines.
  expect(told.filter((text) => text.includes('sk_session_'))).toEqual([])
})

test('in the classic look, every refusal says so, and the set-up card leads back to the open step', async () => {
  const { page } = walk
  await signIn(walk, 'newcomer', { flags: { ivro_mobile_new_ui_enabled: false } })
  await press('Continue')
  await armFault(walk, {
    match: 'resend_email_confirmation',
    status: 400,
    error: { message: 'Too many e-mails.' },
  })
  await press('Resend email')
  await see('Too many e-mails.')
  await confirmEmail()

  // Kept in a variable because the same code must still work after a wrong one has been refused.
  const code = await openTwoFactorSetup()
  await webPage(page).getByText('Open your authenticator app').click()
  await see('Authenticator app not found')
  await press('Cancel')
  await fillIn(walk, { Code: 'wrong' }, 'Verify')
  await webPage(page).getByText('This is not the code.').waitFor()
  await fillIn(walk, { Code: code }, 'Verify')
  await see('Tell us about your business')

  // Even an answer with status 200 can end in the general error here. `openDetails` then presses
  // Continue again, which has to work without a reload.
  await armFault(walk, { match: 'publishable_key', status: 200 })
  await press('Continue')
  await see('Something went wrong. Please try again.')
  await openDetails()
  // Only one of the three fields is filled, so the refusal must name the other two.
  await fillIn(walk, { 'Business name': 'Studio' }, 'Submit')
  await webPage(page).getByText('Still missing: What you sell, Address.').waitFor()
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await page.getByTestId('activation-dismiss-button').click()

  await see('Finish your account setup')
  await page.waitForURL('**/home*')
  // The card has to resume at the business details, without asking for the e-mail or the code
  // again.
  await press('Continue')
  await see('Tell us about your business')
  await openDetails()
  await fillIn(walk, details, 'Submit')
  await press('Go to tillbook')
  await page.getByText('Gross volume').first().waitFor()
  expect(await page.getByText('Finish your account setup').count()).toBe(0)
})
