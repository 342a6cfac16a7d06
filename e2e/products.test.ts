/*
 * Creates products from the form inside a new payment link, and checks the result both on screen
 * and through the API. `openForm` brings each test to the empty form; the tests then fill it,
 * choose pictures with `choosePicture` and press "Create product".
 */
import type { Page } from 'playwright-core'
import { choosePicture, png } from './createSteps'
import { askForList, button, type Look, looks, startSignedIn } from './walk'

const field = (page: Page, name: string) => page.getByRole('textbox', { name }).locator('visible=true')

/** Opens the "New product" form from a new payment link. */
async function openForm(look: Look) {
  const walk = await startSignedIn(look)
  const { page } = walk
  await page.goto(`${walk.address}/createPaymentLink`)
  await button(page, 'Add a product').click()
  await page.getByText('New product').waitFor()
  return walk
}

test.each(looks)(
  'in the $look look, a product with an image is created and joins the payment link',
  async (look) => {
    const walk = await openForm(look)
    const { page, person } = walk
    await field(page, 'Name').fill('Rye with seeds')
    await field(page, 'Amount').fill('12.50')
    await page.getByRole('tab', { name: 'Recurring' }).click()
    await choosePicture(page, 'Add')
    await button(page, 'Remove image').waitFor()
    // A double click must still make one product; the comparison with the next product in the list
    // below checks that.
    await button(page, 'Create product').dblclick()
    await button(page, 'Continue (1 product)').waitFor()
    await page.getByText('Rye with seeds').waitFor()

    type Product = { name: string; tillbook_images: string[]; prices: { data: object[] } }
    const path = '/v1/products?limit=2&expand[]=data.prices'
    const [created, older] = await askForList<Product>(walk, person, path)
    // The typed 12.50 is stored as 1250 cents. The month was not chosen here: it is what
    // "Recurring" starts with.
    expect(created).toMatchObject({
      name: 'Rye with seeds',
      prices: { data: [{ unit_amount: 1250, recurring: { interval: 'month' } }] },
    })
    expect(older?.name).not.toBe(created?.name)
    // Fetches the stored image and compares it with the picture that was chosen, so a broken
    // upload cannot pass.
    const image = await fetch(String(created?.tillbook_images[0]))
    expect(await image.text()).toBe(png.toString())
  },
)

test('an empty name and an image that is too large or unreadable each say so, and nothing typed is lost', async () => {
  const { page } = await openForm(looks[0])
  // Focusing the name and then moving on to the amount leaves it empty, which brings up the
  // message.
  await field(page, 'Name').focus()
  await field(page, 'Amount').fill('5')
  await page.getByText('Enter a name for the product').waitFor()
  expect(await button(page, 'Create product').isDisabled()).toBe(true)

  await field(page, 'Name').fill('Spelt')
  // The file still begins as a real PNG, so its 9 MB of padding is what gets it refused.
  await choosePicture(page, 'Add', { buffer: Buffer.concat([png, Buffer.alloc(9 * 1024 * 1024)]) })
  await page.getByText('Upload failed: 413').waitFor()
  await button(page, 'Remove image').click()
  await choosePicture(page, 'Add', { mimeType: 'image/heic', buffer: Buffer.from('not a picture') })
  await page.getByText('Upload failed: this image cannot be read').waitFor()
  // The typed 5 reads "5.00" because the field formats it; both values have outlived two failed
  // uploads.
  expect([await field(page, 'Name').inputValue(), await field(page, 'Amount').inputValue()]).toEqual([
    'Spelt',
    '5.00',
  ])
  expect(await button(page, 'Create product').isEnabled()).toBe(true)
})
