import type { Page } from 'playwright-core'
import { askForList, lastButton, type Person, text, type Walk } from './walk'

const press = (page: Page, name: string | RegExp) => lastButton(page, name).click()

/** Chooses an item of the create menu, from a tab's first screen. */
export async function startCreating(page: Page, item: string | RegExp): Promise<void> {
  await press(page, 'Create')
  await text(page, item).click()
}

/** From a tab's first screen. */
export async function enterPayment(page: Page, amount: string): Promise<void> {
  await startCreating(page, 'Charge card or send invoice')
  await page.getByTestId('amount-input-pos').fill(amount)
}

/** Pays with a sample card, after the choice between a card, an invoice and the other methods has opened. */
export async function chooseCard(page: Page, card: RegExp): Promise<void> {
  await press(page, /^Card/)
  await press(page, /^(Add card|Visa)/)
  await press(page, card)
}

export type Customer = { id: string; name: string; email: string }

/** Hana's card is declined, and Walter's has expired. */
const canPay = ({ name, email }: Customer) => Boolean(email) && !['Hana Sato', 'Walter Ames'].includes(name)

/** Opens the flow from the page of a customer who has a card. */
export async function startSubscription(
  walk: Walk,
  person: Person,
  isWanted: (customer: Customer) => boolean = canPay,
): Promise<Customer> {
  const { page, address } = walk
  for (const customer of (await askForList<Customer>(walk, person, '/v1/customers?limit=100')).filter(
    isWanted,
  )) {
    const cards = await askForList(walk, person, `/v1/payment_methods?customer=${customer.id}`)
    if (cards.length === 0) continue
    await page.goto(`${address}/customers/customer/${customer.id}`)
    await text(page, customer.email).first().waitFor()
    await press(page, /^(More actions|Open menu)$/)
    await text(page, 'Create subscription').click()
    return customer
  }
  throw new Error('No such customer has a card')
}

export const png = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

/** Presses the button that opens the file chooser, and chooses this picture. */
export async function choosePicture(
  page: Page,
  button: string,
  { mimeType = 'image/png', buffer = png } = {},
): Promise<void> {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, button)])
  await chooser.setFiles({ name: 'picture', mimeType, buffer })
}

/** From the guidance, photographs both sides of a check and goes on to its review. */
export async function photographCheck(page: Page): Promise<void> {
  await press(page, 'Continue')
  for (const side of ['Front', 'Back']) {
    await press(page, `Capture ${side.toLowerCase()} of check`)
    await choosePicture(page, 'Take photo')
    await page.getByRole('button', { name: `Retake, ${side}`, exact: true }).waitFor()
  }
  await press(page, 'Continue')
  await page.getByText('Review check').last().waitFor()
}
