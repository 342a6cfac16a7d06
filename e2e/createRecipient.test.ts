/*
 * Sends money to recipients whose details are still to be given, in a form that is a web page
 * inside the app. The first test creates a recipient, passes a step-up both after the email
 * address and after the form, and pays them. The second chooses an existing recipient with details
 * due, who must not get as far as the payout before the form is submitted. As the walk is shared
 * through the module, each test starts it before using a helper.
 */
import { waitForAnimations } from './checkAccessibility'
import { enterPayout } from './sendMoneySteps'
import { control, fillIn, lastButton, looks, signIn, startWalk, type Walk, webPage } from './walk'

let walk: Walk
afterEach(() => walk.close())

const press = (name: string | RegExp) => lastButton(walk.page, name).click()

/** The identity form stays visible beneath a step-up that it has asked for. */
const passStepUp = () =>
  walk.page
    .frameLocator('iframe[title="Confirm that it is you"]')
    .getByRole('button', { name: 'Confirm' })
    .click()

async function openForm(): Promise<void> {
  // The field is inside the embedded page, so its appearance shows that the page has loaded. The
  // app's own animation may still be running then, and is awaited next.
  await webPage(walk.page).getByLabel('Account number').waitFor()
  await waitForAnimations(walk.page)
}

/**
 * The keys are the labels of the form's fields. Identity and bank are kept apart so that a test
 * can give only some of them.
 */
const identity = { 'First name': 'Ada', 'Last name': 'Byron', Address: '1 Mill Lane', City: 'Albany' }
const bank = { 'Routing number': '110000000', 'Account number': '000123456789' }

test.each(looks)(
  'in the $look look, a new recipient gives their details and is paid',
  async ({ colorScheme, isNew }) => {
    walk = await startWalk({ colorScheme })
    const { page } = walk
    const { email } = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
    // Set before the recipient is created, since the creation itself is the first to ask for the
    // step-up.
    await control(walk, 'pages', { email, recipientNeedsStepUp: true })
    await page.goto(`${walk.address}/balances`)
    await press('Send')
    await press('Create new recipient')

    const field = page.getByLabel('Recipient e-mail')
    await field.fill('ada@example')
    await press(/^Bank transfer/)
    await press('Continue')
    await page.getByText('Enter a valid email address').waitFor()
    // The refused address must still be in the field, to be corrected rather than typed again.
    expect(await field.inputValue()).toBe('ada@example')
    await field.fill('ada@example.com')
    await press('Continue')
    await passStepUp()

    await openForm()
    await fillIn(walk, { ...identity, ...bank }, 'Submit')
    await passStepUp()
    await page.waitForURL('**/sendMoneyFlow/payoutDetails')
    await enterPayout(page, '12.00')
    await press('Confirm')
    await page.getByText('$12.00 sent to Ada Byron').waitFor()
  },
)

test('a recipient with details due is paid only once they are given', async () => {
  walk = await startWalk()
  const { page } = walk
  await signIn(walk)
  await page.goto(`${walk.address}/sendMoneyFlow/selectRecipient`)
  const recipient = lastButton(walk.page, /^Tomás Rivera/)
  await page.getByLabel('Search recipients').fill('rivera')
  await recipient.click()
  await openForm()
  // Closing the form must not count as giving the details: choosing the recipient again has to
  // open it once more, with the address still that of the selection.
  await press('Close')
  await recipient.click()
  await openForm()
  expect(new URL(page.url()).pathname).toBe('/sendMoneyFlow/selectRecipient')
  // The name is left out, as this recipient already has one. Only the submission leads on to the
  // payout.
  await fillIn(walk, { Address: '1 Mill Lane', City: 'Albany', ...bank }, 'Submit')
  await page.waitForURL('**/sendMoneyFlow/payoutDetails')
  await page.getByText('Tomás Rivera').last().waitFor()
})
