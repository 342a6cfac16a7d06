import type { Page } from 'playwright-core'
import { signIn, startWalk, type Walk } from './walk'

let walk: Walk
let page: Page
let key: string
afterEach(() => walk.close())

const button = (name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true')
const field = (name: string) => page.getByRole('textbox', { name }).locator('visible=true')
const png = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

/** Opens the "New product" form from a new payment link. */
async function openForm(isNew: boolean) {
  walk = await startWalk({ colorScheme: isNew ? 'dark' : 'light' })
  page = walk.page
  const person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
  key = person.session.key
  await page.goto(`${walk.address}/createPaymentLink`)
  await button('Add a product').click()
  await page.getByText('New product').waitFor()
}

async function addImage(mimeType: string, buffer: Buffer) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('Add').click()])
  await chooser.setFiles({ name: 'image', mimeType, buffer })
}

test.each([
  { look: 'classic', isNew: false },
  { look: '2026', isNew: true },
])('in the $look look, a product with an image is created and joins the payment link', async ({ isNew }) => {
  await openForm(isNew)
  await field('Name').fill('Rye with seeds')
  await field('Amount').fill('12.50')
  await page.getByRole('tab', { name: 'Recurring' }).click()
  await addImage('image/png', png)
  await button('Remove image').waitFor()
  await button('Create product').dblclick()
  await button('Continue (1 product)').waitFor()
  await page.getByText('Rye with seeds').waitFor()

  const response = await fetch(`${walk.address}/v1/products?limit=2&expand[]=data.prices`, {
    headers: { authorization: `Bearer ${key}` },
  })
  type Product = { name: string; tillbook_images: string[]; prices: { data: object[] } }
  const [created, older] = ((await response.json()) as { data: Product[] }).data
  expect(created).toMatchObject({
    name: 'Rye with seeds',
    prices: { data: [{ unit_amount: 1250, recurring: { interval: 'month' } }] },
  })
  expect(older?.name).not.toBe(created?.name)
  const image = await fetch(String(created?.tillbook_images[0]))
  expect(await image.text()).toBe(png.toString())
})

test('an empty name and an image that is too large or unreadable each say so, and nothing typed is lost', async () => {
  await openForm(false)
  await field('Name').focus()
  await field('Amount').fill('5')
  await page.getByText('Enter a name for the product').waitFor()
  expect(await button('Create product').isDisabled()).toBe(true)

  await field('Name').fill('Spelt')
  await addImage('image/png', Buffer.concat([png, Buffer.alloc(9 * 1024 * 1024)]))
  await page.getByText('Upload failed: 413').waitFor()
  await button('Remove image').click()
  await addImage('image/heic', Buffer.from('not a picture'))
  await page.getByText('Upload failed: this image cannot be read').waitFor()
  expect([await field('Name').inputValue(), await field('Amount').inputValue()]).toEqual(['Spelt', '5.00'])
  expect(await button('Create product').isEnabled()).toBe(true)
})
