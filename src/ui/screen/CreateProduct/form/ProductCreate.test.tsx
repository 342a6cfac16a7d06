/*
 * Drives the product form through the rendered app, from the payment link flow to the request that
 * creates the product. Each test calls open, which serves requests from a table of answers, then
 * works the form by its accessible names and compares the recorded input of the create request.
 * The tax tests vary the answer for the settings, since that decides the defaults and whether the
 * form can be sent. The image tests also replace the global fetch, through which the upload goes.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { pictures } from '@/platform/pictures'
import { router } from '@/navigation/router'
import { SecureStorageKeys } from '@/storage/keyNames'
import { writeStorageItem } from '@/storage/secureItems'
import { renderScreen } from '@/testing/renderScreen'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'

// Jest hoists these mocks above the imports, so the form already loads with them. The picker gets
// its result in each test, and reading a local file gives the same small blob whatever its
// address.
jest.mock('@/platform/pictures', () => ({ pictures: { pick: jest.fn(), saveAsJpeg: jest.fn() } }))
jest.mock('@/platform/secureStore')
jest.mock('@/platform/localFile', () => ({ readLocalFile: async () => new Blob(['picture']) }))

const create = 'POST /v1/products'
const taxCodes = 'GET /v1/tax_codes'
const taxSettings = 'GET /ajax/tax_product/settings'

const code = (id: string, name: string, hierarchy_level_0: string) => ({
  id,
  object: 'tax_code',
  name,
  description: '',
  hierarchy_level_0,
})
/**
 * txcd_99999999 is the default that the settings below name, and txcd_10000000 is what the form is
 * expected to send when no default is known.
 */
const codes = [
  code('txcd_99999999', 'General goods', 'physical'),
  code('txcd_3', 'Rye bread', 'physical'),
  code('txcd_2', 'Baking class', 'events'),
  code('txcd_10000000', 'Downloads', 'digital'),
]
const created = {
  id: 'prod_1',
  name: 'Rye',
  prices: {
    data: [
      {
        id: 'price_1',
        active: true,
        currency: 'eur',
        unit_amount: 1250,
        product: { id: 'prod_1', object: 'product' },
      },
    ],
  },
}

/**
 * The given answers are spread last, so a test replaces single entries, such as the tax settings,
 * and keeps the rest.
 */
const open = async (changed: TestAnswers = {}) => {
  const app = await renderScreen('/createPaymentLink', {
    answers: {
      [taxCodes]: { data: codes },
      [taxSettings]: { default_tax_behavior: 'inclusive', default_tax_code: { id: 'txcd_99999999' } },
      'GET /v1/products': { data: [], has_more: false },
      [create]: created,
      ...changed,
    },
    account: { supported_presentment_currencies: ['usd', 'eur'] },
  })
  // Pushed on top of the payment link's screen, so that a created product has a flow to return to.
  await act(async () => router.push('/(signedIn)/(merchant_root)/createPaymentLink/createProduct'))
  await screen.findByText('New product')
  return app
}
const type = (label: string | RegExp, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text)
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }))
/**
 * Throws when the button is absent, so the test for a failed load looks for it with queryByRole
 * instead.
 */
const button = () => screen.getByRole('button', { name: 'Create product' })

test('a recurring price in another currency and category; the product joins the payment link', async () => {
  const app = await open()
  expect(button()).toBeDisabled()
  type('Name', 'Rye')
  type(/^Amount/, '12.50')
  await press('Currency: USD')
  fireEvent.press(await screen.findByRole('radio', { name: /EUR/ }))
  await press(/General goods/)
  type('Search tax categories', 'RYE')
  // Baking class is the one code under events and does not match the search, so its group must be
  // gone. The capitals in RYE still find Rye bread.
  expect(screen.queryByText('Events')).toBeNull()
  await press('Rye bread')
  fireEvent.press(await screen.findByRole('tab', { name: 'Recurring' }))
  await press('Billed monthly')
  fireEvent.press(await screen.findByRole('radio', { name: 'Billed every 3 months' }))
  await press('Additional options')
  const includeTax = screen.getByLabelText('Include tax in price')
  // Starts on because the settings answer "inclusive"; switching it off is what makes the request
  // say "exclusive".
  expect(includeTax).toHaveProp('on', true)
  fireEvent(includeTax, 'valueChange', false)
  await waitFor(() => expect(button()).toBeEnabled())
  // Held in a variable so that both presses hit the same button before it renders again. Just one
  // request may follow.
  const tapped = button()
  await act(async () => [fireEvent.press(tapped), fireEvent.press(tapped)])

  // The count shows that the created product was added to the payment link without being selected
  // by hand.
  await screen.findByText(/Continue \(1 product\)/)
  expect(app.pathname()).toBe('/createPaymentLink')
  const [request, ...others] = app.requests(create)
  // 12.50 is expected as 1250 in the smallest unit, and "every 3 months" as the interval month
  // with a count of 3.
  expect(others).toEqual([])
  expect(request?.input).toMatchObject({
    name: 'Rye',
    tax_code: 'txcd_3',
    default_price_data: {
      currency: 'eur',
      unit_amount: 1250,
      tax_behavior: 'exclusive',
      recurring: { interval: 'month', interval_count: 3 },
    },
  })
})

test('a failure keeps the form and its key; a changed value gets a new one', async () => {
  const app = await open({ [create]: loseConnection, [taxSettings]: { default_tax_behavior: 'exclusive' } })
  fireEvent(screen.getByLabelText('Name'), 'blur')
  expect(screen.getByText('Enter a name for the product')).toBeOnTheScreen()
  type('Name', 'Rye')
  type(/^Amount/, '5')
  await waitFor(() => expect(button()).toBeEnabled())
  // The same name is sent twice, then another one. Waiting for the button to be enabled again
  // makes sure that one attempt has ended before the next begins.
  for (const [index, name] of ['Rye', 'Rye', 'Spelt'].entries()) {
    type('Name', name)
    fireEvent.press(button())
    await waitFor(() => expect(app.requests(create)).toHaveLength(index + 1))
    await waitFor(() => expect(button()).toBeEnabled())
  }
  // The headers carry the key, so comparing them whole shows whether it was kept: equal for Rye
  // and Rye, different for Spelt.
  const [first, second, third] = app.requests(create).map(({ headers }) => JSON.stringify(headers))
  expect(second).toBe(first)
  expect(third).not.toBe(first)
  // These settings name no default code, so the fallback is sent.
  expect(app.requests(create)[0]?.input).toMatchObject({ tax_code: 'txcd_10000000' })
  expect(screen.getByLabelText('Name')).toHaveDisplayValue('Spelt')
})

test('without the tax settings it creates nothing, and offers to load them again', async () => {
  const settings = { default_tax_behavior: 'inclusive', default_tax_code: { id: 'txcd_99999999' } }
  const app = await open({ [taxSettings]: refuse(500, {}) })
  type('Name', 'Rye')
  type(/^Amount/, '5')
  const retry = await screen.findByRole('button', { name: 'Try again' })
  expect(screen.queryByRole('button', { name: 'Create product' })).toBeNull()
  // The new answer must be in place before the retry is pressed, or the settings would fail again.
  app.serve({ [taxSettings]: settings })
  fireEvent.press(retry)
  fireEvent.press(await screen.findByRole('button', { name: 'Create product', disabled: false }))
  await waitFor(() => expect(app.requests(create)).toHaveLength(1))
  expect(app.requests(create)[0]?.input).toMatchObject({
    name: 'Rye',
    tax_code: 'txcd_99999999',
    default_price_data: { tax_behavior: 'inclusive' },
  })
})

test('someone who may not read the tax settings leaves the default to the server', async () => {
  // A 403 is treated unlike the 500 above: the form stays usable and offers its create button.
  const app = await open({ [taxSettings]: refuse(403, { code: 'forbidden' }) })
  type('Name', 'Rye')
  type(/^Amount/, '5')
  fireEvent.press(await screen.findByRole('button', { name: 'Create product', disabled: false }))
  await waitFor(() => expect(app.requests(create)).toHaveLength(1))
  const [request] = app.requests(create)
  expect(request?.input['tax_code']).toBe('txcd_10000000')
  // toEqual is strict about extra keys, so this also proves that no tax_behavior is sent;
  // toMatchObject would let one pass.
  expect(request?.input['default_price_data']).toEqual({ currency: 'usd', unit_amount: 500 })
})

describe('the image', () => {
  const network = jest.fn<Promise<Response>, unknown[]>()
  const link = {
    id: 'link_1',
    object: 'file_link',
    created: 1,
    expired: false,
    expires_at: null,
    file: 'file_1',
    livemode: true,
    metadata: {},
    url: 'https://files.test/1',
  }
  // The file has a URL of its own, different from its link's, so the test can tell which of the
  // two is sent with the product.
  const file = {
    id: 'file_1',
    object: 'file',
    created: 1,
    expires_at: null,
    filename: 'a.png',
    purpose: 'product_image',
    size: 1,
    title: null,
    type: 'png',
    url: 'https://files.test/file_1',
    links: { object: 'list', data: [link], has_more: false, url: '/v1/file_links' },
  }
  beforeEach(async () => {
    // mockClear forgets the calls of the previous test, which the count of uploads at the end
    // relies on.
    Object.assign(globalThis, { fetch: network.mockClear() })
    await writeStorageItem(SecureStorageKeys.sessionAPIKey, 'key')
    jest.mocked(pictures.pick).mockResolvedValue({ uri: 'file:///a.png', mimeType: 'image/png' })
  })

  test('its link is sent with the product, unless it was removed', async () => {
    network.mockImplementation(async () => Response.json(file))
    const app = await open()
    type('Name', 'Rye')
    type(/^Amount/, '5')
    await press('Add')
    // This button is missing while an upload runs, so finding it also waits for the upload to end.
    await press('Remove image')
    await press('Add')
    await screen.findByRole('button', { name: 'Remove image' })
    await waitFor(() => expect(button()).toBeEnabled())
    fireEvent.press(button())
    await waitFor(() => expect(app.requests(create)).toHaveLength(1))
    // The second upload gives the same URL as the removed one, so it must be reported anew after
    // the removal.
    expect(app.requests(create)[0]?.input).toMatchObject({ images: [link.url] })
  })

  test('one that is too large or cannot be read says so, and the rest stays', async () => {
    network.mockImplementation(async () => new Response('', { status: 413 }))
    const app = await open()
    type('Name', 'Rye')
    await press('Add')
    await waitFor(() => expect(app.toasts()).toEqual(['Upload failed: 413']))
    expect(screen.getByText(/^This image was not uploaded/)).toBeOnTheScreen()
    await press('Remove image')
    jest.mocked(pictures.pick).mockResolvedValue({ uri: 'file:///a.heic', mimeType: 'image/heic' })
    jest.mocked(pictures.saveAsJpeg).mockRejectedValue(new Error('No decoder'))
    await press('Add')
    await waitFor(() => expect(app.toasts()).toHaveLength(2))
    expect(app.toasts()[1]).toBe('Upload failed: this image cannot be read')
    expect(screen.getByLabelText('Name')).toHaveDisplayValue('Rye')
    // The second image fails while it is converted to JPEG, before anything is uploaded, so fetch
    // was called just for the first.
    expect(network).toHaveBeenCalledTimes(1)
  })
})
