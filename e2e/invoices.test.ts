/*
 * Finds and changes invoices through the app in both looks, and picks them by what the backend
 * says about them. `readInvoices` lists the candidates with the signed-in person's access, and the
 * tests then use their numbers, ids and e-mails to recognise rows and screens. The second test
 * changes two invoices, so it needs two that suit a reminder.
 */
import type { Page } from 'playwright-core'
import { ask, askForList, lastButton, looks, scrollTo, type SignedInWalk, startSignedIn } from './walk'

/**
 * The customer is an object here because `readInvoices` asks to expand it.
 */
type Invoice = { id: string; number: string | null; total: number; customer: { email: string | null } | null }

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()

const readInvoices = (walk: SignedInWalk, query: string) =>
  askForList<Invoice>(walk, walk.person, `/v1/invoices?limit=100&expand[]=data.customer&${query}`)

/**
 * The menu button has one of two names, and screens underneath may hold another one, so the
 * visible one is taken.
 */
async function choose(page: Page, action: string) {
  await page
    .getByLabel(/^(Open menu|More actions)$/)
    .locator('visible=true')
    .click()
  await page.getByText(action, { exact: true }).last().click()
}

test.each(looks)(
  'in the $look look, a filter and the pages lead to the oldest paid invoice',
  async (look) => {
    const walk = await startSignedIn(look)
    const { page } = walk
    const paid = await readInvoices(walk, 'status=paid')
    // With more than 20, the oldest invoice lies beyond the start of the list and has to be
    // scrolled to.
    expect(paid.length).toBeGreaterThan(20)
    await page.getByRole('tab', { name: 'Payments' }).first().click()
    await page.getByRole('tab', { name: 'Invoices' }).first().click()
    // The payments list has a `Status` button as well, so this waits for a filter of the invoices
    // before pressing it.
    await page.getByRole('button', { name: 'Past due', exact: true }).waitFor()
    await lastButton(page, 'Status').click()
    await page.getByRole('radio', { name: 'Paid', exact: true }).click()
    await press(page, 'Apply')

    // The anchor and the separator keep the number 12 from matching 112 or 120.
    const row = page.getByText(new RegExp(`^${paid.at(-1)?.number} · `))
    // Waits for the newest paid invoice and leaves the pointer over the list, ready for scrolling.
    await page.getByText(new RegExp(`^${paid[0]?.number} · `)).hover()
    await scrollTo(page, row, 3000)
    await row.click()
    await page.getByText(paid.at(-1)?.id ?? '', { exact: true }).waitFor()
    await page.getByText('Summary', { exact: true }).waitFor()
  },
)

test.each(looks)(
  'in the $look look, an invoice is chased, then marked as paid; a refused change says why',
  async (look) => {
    const confirm = look.isNew ? 'Apply' : 'Confirm'
    const walk = await startSignedIn(look)
    const { page, person } = walk
    const unpaid = (await readInvoices(walk, 'status=open')).filter(({ customer }) => customer?.email)
    // The answers keep the order of `unpaid`, which lets the filter below pair them by index:
    // true, false, true selects the first and the third. An async filter would not work, as a
    // promise is always truthy.
    const sent = await Promise.all(
      unpaid.map(async (invoice) => {
        const { collection_method, amount_paid } = await ask<Record<string, unknown>>(
          walk,
          person,
          `/v1/invoices/${invoice.id}`,
        )
        return collection_method === 'send_invoice' && amount_paid === 0
      }),
    )
    const [first, second] = unpaid.filter((_, index) => sent[index])
    await page.goto(`${walk.address}/home/invoice/${first?.id}`)
    await choose(page, 'Send reminder')
    await page
      .getByRole('dialog')
      .getByText(first?.customer?.email ?? '')
      .waitFor()
    await press(page, 'Send')
    await page.getByText('Reminder sent').waitFor()

    await choose(page, 'Change status')
    await page.getByRole('radio', { name: 'Mark as paid' }).click()
    await press(page, confirm)
    await page.getByText('Status changed').waitFor()
    await page.getByText('Paid', { exact: true }).first().waitFor()
    // The backend is asked too, since the screen alone could show a change that was not saved.
    expect(await ask(walk, person, `/v1/invoices/${first?.id}`)).toMatchObject({
      status: 'paid',
      amount_remaining: 0,
    })

    // Meanwhile, a colleague voids the other invoice.
    await page.goto(`${walk.address}/home/invoice/${second?.id}`)
    // The choices must be open before the invoice is voided: they still offer `Void invoice`, and
    // applying it is then refused.
    await choose(page, 'Change status')
    await ask(walk, person, `/v1/invoices/${second?.id}/void`, new URLSearchParams())
    await page.getByRole('radio', { name: 'Void invoice' }).click()
    await press(page, confirm)
    await page.getByRole('alert').first().waitFor()
    // A refusal must keep the user's choice beside the message.
    expect(await page.getByRole('radio', { name: 'Void invoice' }).isChecked()).toBe(true)
  },
)
