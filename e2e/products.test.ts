import type { Page } from 'playwright-core'
import { choosePicture, png } from './createSteps'
import { askForList, type Person, signIn, startWalk, type Walk } from './walk'

let walk: Walk
let page: Page
let person: Person
afterEach(() => walk.close())

const button = (name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true')
const field = (name: string) => page.getByRole('textbox', { name }).locator('visible=true')

/** Opens the "New product" form from a new payment link. */
async function openForm(isNew: boolean) {
  walk = await startWalk({ colorScheme: isNew ? 'dark' : 'light' })
  page = walk.page
  person = await signIn(walk, 'owner', { flags: { ivro_mobile_new_ui_enabled: isNew } })
  await page.goto(`${walk.address}/createPaymentLink`)
  await button('Add a product').click()
  await page.getByText('New product').waitFor()
}

test.each([
  { look: 'classic', isNew: false },
  { look: '2026', isNew: true },
])('in the $look look, a product with an image is created and joins the payment link', async ({ isNew }) => {
  await openForm(isNew)
  await field('Name').fill('Rye with seeds')
  await field('Amount').fill('12.50')
  await page.getByRole('tab', { name: 'Recurring' }).click()
  await choosePicture(page, 'Add')
  await button('Remove image').waitFor()
  await button('Create product').dblclick()
  await button('Continue (1 product)').waitFor()
  await page.getByText('Rye with seeds').waitFor()

  type Product = { name: string; tillbook_images: string[]; prices: { data: object[] } }
  const path = '/v1/products?limit=2&expand[]=data.prices'
  const [created, older] = await askForList<Product>(walk, person, path)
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
  await choosePicture(page, 'Add', { buffer: Buffer.concat([png, Buffer.alloc(9 * 1024 * 1024)]) })
  await page.getByText('Upload failed: 413').waitFor()
  await button('Remove image').click()
  await choosePicture(page, 'Add', { mimeType: 'image/heic', buffer: Buffer.from('not a picture') })
  await page.getByText('Upload failed: this image cannot be read').waitFor()
  expect([await field('Name').inputValue(), await field('Amount').inputValue()]).toEqual(['Spelt', '5.00'])
  expect(await button('Create product').isEnabled()).toBe(true)
})
