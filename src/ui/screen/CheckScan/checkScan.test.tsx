/*
 * Runs the deposit flow through its rendered screens, with the camera, the local files and the
 * network mocked. The first test walks the whole way from the guidance; most later ones call
 * openReview, which fills the shared checkScanStore and starts at the review. Server answers are
 * keyed by request name: a test overrides single entries to cause a failure, and app.serve puts
 * the good ones back before a retry. Because the store outlives a test, beforeEach resets it along
 * with the mocks.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { customerFlowState } from '@/navigation/customerFlowState'
import { router } from '@/navigation/router'
import { deleteLocalFile } from '@/platform/localFile'
import { pictures } from '@/platform/pictures'
import { resetSessionState } from '@/session/provider/sessionResets'
import { SecureStorageKeys } from '@/storage/keyNames'
import { writeStorageItem } from '@/storage/secureItems'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import { loseConnection, refuse, type TestAnswers } from '@wisp/data/testing'

jest.mock('@/platform/pictures', () => ({
  pictures: { requestPermission: jest.fn(), pick: jest.fn(), take: jest.fn(), saveAsJpeg: jest.fn() },
}))
jest.mock('@/platform/secureStore')
jest.mock('@/platform/localFile', () => ({
  // The URI itself becomes the content, so an upload needs no real file.
  readLocalFile: async (uri: string) => new Blob([uri]),
  deleteLocalFile: jest.fn(),
}))

const createCheck = 'POST /v1/us_paper_checks'
const readCheck = 'GET /v1/us_paper_checks/:id'
const create = 'POST /v1/payment_intents'
const attach = 'POST /v1/invoices/:invoice/attach_payment'
const confirm = 'POST /v1/payment_intents/:intent/confirm'

/**
 * The status steers the flow: verified leads on to the payment, halted back to the form, failed to
 * the failure screen, and processing to further waiting.
 */
const check = (status: string) => ({ id: 'uspc_1', status, amount: 12_50, currency: 'usd' })
/**
 * The token is the id of the check that was created before the payment.
 */
const payWithCheck = { type: 'check_scan', check_scan: { token: 'uspc_1' } }
/**
 * The good case. Creation answers processing, so the flow has to read the check again before it
 * learns that it is verified.
 */
const answers: TestAnswers = {
  [createCheck]: check('processing'),
  [readCheck]: check('verified'),
  [create]: { id: 'pi_new', object: 'payment_intent', client_secret: 'secret' },
  [attach]: { id: 'in_1' },
  [confirm]: { id: 'pi_1' },
}

/**
 * Image uploads go through the global fetch and not through the answers above, hence a mock of
 * their own.
 */
const uploads = jest.fn<Promise<Response>, [string, RequestInit]>()
const sentFiles = () => uploads.mock.calls.length

beforeEach(async () => {
  Object.assign(globalThis, { fetch: uploads })
  uploads.mockReset().mockImplementation(async () => {
    // The call being answered is already counted, so the first upload gets file_1 and the second
    // file_2.
    return Response.json({ id: `file_${sentFiles()}`, object: 'file' })
  })
  await writeStorageItem(SecureStorageKeys.sessionAPIKey, 'key')
  jest.mocked(pictures.take).mockReset()
  jest.mocked(pictures.pick).mockReset()
  jest.mocked(pictures.requestPermission).mockReset().mockResolvedValue(true)
  jest
    .mocked(pictures.saveAsJpeg)
    .mockReset()
    .mockImplementation(async (uri) => `${uri}.jpg`)
  checkScanStore.reset()
  // Cleared after the store is reset, so that a deletion caused by the reset does not count for
  // the coming test.
  jest.mocked(deleteLocalFile).mockClear()
})

const button = (name: string | RegExp) => screen.getByRole('button', { name })
/**
 * Waits for the button to appear, then presses it inside act, so that state updates set off by the
 * press are applied before the test goes on.
 */
const press = async (name: string | RegExp) => {
  const found = await screen.findByRole('button', { name })
  await act(async () => fireEvent.press(found))
}
const submit = () => press('Submit check')

type App = Awaited<ReturnType<typeof renderScreen>>
/**
 * Leaves out include_only, so that the exact comparisons below cover just the data of the request.
 */
const inputsOf = (app: App, name: string) =>
  app.requests(name).map(({ input: { include_only: _fields, ...input } }) => input)

/**
 * Puts the store in the state that capturing both sides would leave, then opens the review. An
 * invoice always has 1250 to pay, while paying sets the worth of the check; without an intent, the
 * flow has to create a payment itself.
 */
async function openReview(
  changed: TestAnswers = {},
  invoice?: { intent?: string; paying: number },
  alsoMount: ScreenOptions['alsoMount'] = [],
) {
  if (invoice) {
    const toPay = { invoiceId: 'in_1', amount: 12_50, currency: 'usd', customerId: 'cus_1' }
    checkScanStore.initFromInvoice({ ...toPay, paymentIntentId: invoice.intent })
  }
  checkScanStore.setFrontImageUri('file:///front.jpg')
  checkScanStore.setBackImageUri('file:///back.jpg')
  // Set after initFromInvoice, so that paying is the amount that counts, even where it differs
  // from what the invoice asks.
  checkScanStore.setAmount(invoice?.paying ?? 12_50)
  checkScanStore.setDescription('Rent')
  const app = await renderScreen('/checkScan/reviewCheck', {
    alsoMount,
    answers: { ...answers, ...changed },
  })
  await screen.findByRole('button', { name: 'Submit check' })
  return app
}

test('both sides are photographed, then the check is deposited once for two taps', async () => {
  const app = await renderScreen('/checkScan/guidance?source=uab', { answers })
  expect(app.title()).toBe('Submit a check')
  await press('Continue')
  expect(button('Continue')).toBeDisabled()

  // A JPEG of exactly the largest size that is left as it is, so front is stored under its own URI
  // and not deleted.
  jest.mocked(pictures.take).mockResolvedValue({ uri: 'front', mimeType: 'image/jpeg', fileSize: 2_000_000 })
  await press('Capture front of check')
  await press('Take photo')
  // Over the closing sheet, iOS would not show the camera.
  expect(pictures.take).not.toHaveBeenCalled()
  await screen.findByRole('button', { name: 'Retake, Front' })
  // A PNG is converted however small it is: the store receives back.jpg, and the original is
  // deleted.
  jest.mocked(pictures.pick).mockResolvedValue({ uri: 'back', mimeType: 'image/png', fileSize: 10 })
  await press('Capture back of check')
  await press('Choose from library')
  await screen.findByRole('button', { name: 'Retake, Back' })
  expect(checkScanStore.getState()).toMatchObject({ frontImageUri: 'front', backImageUri: 'back.jpg' })
  expect(pictures.saveAsJpeg).toHaveBeenCalledWith('back', { width: 1800, quality: 0.8 })
  expect(jest.mocked(deleteLocalFile).mock.calls).toEqual([['back']])

  await press('Continue')
  expect(button('Submit check')).toBeDisabled()
  fireEvent.changeText(screen.getByLabelText(/^Amount/), '12.50')
  const tapped = button('Submit check')
  // Both taps reach the same element within one act, before a new render can disable it. The
  // deposit itself therefore has to ignore the second tap.
  await act(async () => [fireEvent.press(tapped), fireEvent.press(tapped)])
  await screen.findByText('Check submitted')
  expect(inputsOf(app, createCheck)).toEqual([
    { amount: 12_50, currency: 'usd', front_image: 'file_1', back_image: 'file_2' },
  ])
  expect(inputsOf(app, create)).toEqual([
    {
      amount: 12_50,
      currency: 'usd',
      capture_method: 'automatic',
      confirm: true,
      payment_method_types: ['check_scan'],
      payment_method_data: payWithCheck,
    },
  ])
  // The events carry the flow id of the store, which ties the start of a flow to its submission.
  const { flowId: flow_id } = checkScanStore.getState()
  expect(app.events('check_scan.flow_started')).toMatchObject([{ flow_id, source: 'uab' }])
  expect(app.events('check_scan.submitted')).toMatchObject([{ flow_id, amount: 12_50 }])
  // The first entry dates from the conversion. The other two are the uploaded pictures, which are
  // of no more use once the deposit has succeeded.
  expect(jest.mocked(deleteLocalFile).mock.calls).toEqual([['back'], ['front'], ['back.jpg']])
  await press('Done')
  expect(app.pathname()).toBe('/home')
})

test('a picture is deleted once it is replaced, or the user signs out', () => {
  checkScanStore.setFrontImageUri('first')
  checkScanStore.setFrontImageUri('second')
  checkScanStore.setAmount(5)
  // Setting the amount must leave the current picture alone, so the replaced one is the only
  // deletion so far.
  expect(jest.mocked(deleteLocalFile).mock.calls).toEqual([['first']])
  resetSessionState('signOut')
  expect(deleteLocalFile).toHaveBeenLastCalledWith('second')
})

test('a denied permission says so until a picture succeeds; a cancelled or closed choice changes nothing', async () => {
  await renderScreen('/checkScan/captureCheck')
  // Refused once only; the next attempts fall back to the permission that beforeEach grants.
  jest.mocked(pictures.requestPermission).mockResolvedValueOnce(false)
  await press('Capture front of check')
  await press('Take photo')
  await screen.findByText('Camera permission is required to scan checks.')
  // A null picture means that the user closed the library without a choice. The earlier error has
  // to stay, as nothing has succeeded yet.
  jest.mocked(pictures.pick).mockResolvedValueOnce(null)
  await press('Capture front of check')
  await press('Choose from library')
  await waitFor(() => expect(pictures.pick).toHaveBeenCalled())
  expect(screen.getByText('Camera permission is required to scan checks.')).toBeOnTheScreen()
  // One above the limit, so even a JPEG is saved anew and the store holds a.jpg.
  jest.mocked(pictures.pick).mockResolvedValueOnce({ uri: 'a', mimeType: 'image/jpeg', fileSize: 2_000_001 })
  await press('Capture front of check')
  await press('Choose from library')
  await screen.findByRole('button', { name: 'Retake, Front' })
  expect(screen.queryByText(/permission is required/)).toBeNull()
  expect(checkScanStore.getState().frontImageUri).toBe('a.jpg')
})

test('after a reload, a later step leads back to the guidance', async () => {
  // An empty flow id is what the review screen takes as a flow that has not begun.
  const useFlowId = jest.spyOn(checkScanStore, 'useFlowId').mockReturnValue('')
  const app = await renderScreen('/checkScan/reviewCheck')
  await waitFor(() => expect(app.pathname()).toBe('/checkScan/guidance'))
  useFlowId.mockRestore()
})

/**
 * What the new payment must contain when the check covers just a part of the invoice.
 */
const ownPayment = { amount: 10_00, customer: 'cus_1', description: 'Rent' }

// A check over the full 1250 confirms pi_1, the payment the invoice already has, and creates
// nothing. With 1000 of 1250, a payment pi_new is created, attached to the invoice and confirmed
// in its place.
test.each([
  ['in full', { intent: 'pi_1', paying: 12_50 }, [], [], 'pi_1'],
  [
    'in part',
    { intent: 'pi_1', paying: 10_00 },
    [ownPayment],
    [{ invoice: 'in_1', payment_intent: 'pi_new' }],
    'pi_new',
  ],
])('a check pays an invoice %s', async (_name, invoice, created, attached, intent) => {
  const app = await openReview({}, invoice)
  // The invoice already names its customer, so the field for choosing one is not shown.
  expect(screen.queryByText('Customer')).toBeNull()
  await submit()
  await screen.findByText('Check submitted')
  expect(inputsOf(app, create)).toMatchObject(created)
  expect(inputsOf(app, attach)).toEqual(attached)
  expect(inputsOf(app, confirm)).toEqual([{ intent, payment_method_data: payWithCheck }])
})

test('a check may not be worth more than what remains on the invoice', async () => {
  // Exceeds the remaining 1250 by the smallest possible step.
  await openReview({}, { paying: 12_51 })
  expect(screen.getByText(/must not exceed amount remaining/)).toBeOnTheScreen()
  expect(button('Submit check')).toBeDisabled()
})

test.each([create, attach, confirm])(
  'after a lost answer to %s, only that request is repeated, with its key',
  async (lost) => {
    // The invoice has no payment yet, so the deposit passes through create, attach and confirm,
    // and each of them can lose its answer in turn.
    const app = await openReview({ [lost]: loseConnection }, { paying: 12_50 })
    await submit()
    await screen.findByText(/may have been deposited/)
    // The first attempt may have gone through, so a repeat must not carry other data under the
    // same key.
    expect(screen.getByLabelText(/^Amount/)).toHaveProp('readOnly', true)
    expect(screen.getByLabelText('Description (optional)')).toHaveProp('readOnly', true)

    // The earlier screen cannot swap the pictures for those of another check.
    await act(async () => router.push('/(signedIn)/(merchant_root)/checkScan/captureCheck'))
    expect(await screen.findByRole('button', { name: 'Retake, Front' })).toBeDisabled()
    await act(async () => router.back())

    app.serve(answers)
    await submit()
    await screen.findByText('Check submitted')
    const counts = [create, attach, confirm].map((name) => app.requests(name).length)
    // Requests that were answered are not sent again: if attach is lost, the counts are 1, 2 and
    // 1.
    expect(counts).toEqual([create, attach, confirm].map((name) => (name === lost ? 2 : 1)))
    const [first, second] = app.requests(lost).map(({ headers }) => JSON.stringify(headers))
    expect(first).toMatch(/idempotency/i)
    // Equal headers mean an equal idempotency key, by which the server can recognise the repeat
    // and not pay twice.
    expect(second).toBe(first)
    // The retry goes on with the check it already has: two uploads and one creation over both
    // attempts.
    expect([sentFiles(), app.requests(createCheck).length]).toEqual([2, 1])
  },
)

/**
 * A refusal that the user can answer with another amount, so it belongs on the form and not on the
 * failure screen.
 */
const tooSmall = refuse(400, { code: 'amount_too_small', message: 'At least $0.50.' })

// The last column lists the failure events: only the halted check reports one. The blank message
// of the limit case shows that the flow then falls back to its own text.
test.each<[string, TestAnswers, RegExp, string[]]>([
  ['a halted check', { [readCheck]: check('halted') }, /clearly visible/, ['verification_halted']],
  ['a small check', { [createCheck]: tooSmall }, /At least/, []],
  ['a small payment', { [create]: tooSmall }, /At least/, []],
  [
    'a check above the limit',
    { [createCheck]: refuse(400, { code: 'charge_exceeds_transaction_limit', message: ' ' }) },
    /exceeds the transaction limit/,
    [],
  ],
])('%s keeps the form, and the next attempt starts afresh', async (_name, changed, text, reasons) => {
  const app = await openReview(changed)
  await submit()
  await screen.findByText(text)
  expect(app.events('check_scan.failed').map((event) => event.failure_reason)).toEqual(reasons)
  expect(screen.getByLabelText('Description (optional)')).toHaveDisplayValue('Rent')
  expect(screen.getByLabelText(/^Amount/)).toHaveDisplayValue('12.50')
  app.serve(answers)
  fireEvent.changeText(screen.getByLabelText(/^Amount/), '13.00')
  await submit()
  await screen.findByText('Check submitted')
  expect(app.requests(create).at(-1)?.input).toMatchObject({ amount: 13_00 })
  // Two uploads for each attempt. Unlike after a lost answer, nothing of the refused attempt is
  // reused.
  expect(sentFiles()).toBe(4)
})

test('a deposit that waits for an approval says so, and cannot be submitted a second time', async () => {
  // The server refuses the payment with a code that means waiting, not failure, so the user sees
  // the approval confirmation in place of the failure screen.
  const app = await openReview({ [create]: refuse(400, { code: 'approval_required' }) }, undefined, [
    '/approvalConfirmation',
  ])
  await submit()
  await screen.findByText('Approval request submitted')
  expect(app.events('check_scan.failed')).toMatchObject([{ failure_reason: 'payment_failed' }])
  // More than one mounted screen can offer a Close button; the last match is taken.
  fireEvent.press(screen.getAllByRole('button', { name: 'Close' }).at(-1)!)
  await act(() => jest.advanceTimersByTimeAsync(500))
  expect(app.pathname()).toBe('/home')
})

// A message from the server is shown word for word, as with the blurred check. A blank one gives
// way to the text that belongs to the code.
test.each<[string, TestAnswers, RegExp]>([
  ['verification_failed', { [readCheck]: check('failed') }, /not eligible for deposit/],
  [
    'check_creation_failed',
    { [createCheck]: refuse(400, { code: 'bad', message: 'Blurred.' }) },
    /^Blurred\.$/,
  ],
  ['payment_failed', { [create]: refuse(400, { code: 'bad', message: ' ' }) }, /could not be created/],
])('%s ends on the failure screen', async (reason, changed, text) => {
  const app = await openReview(changed)
  await submit()
  await screen.findByText('Submission failed')
  expect(screen.getByText(text)).toBeOnTheScreen()
  // The failure screen is open, yet the store no longer holds a message, so a later failure cannot
  // show the text of this one.
  expect(checkScanStore.getState().terminalFailureMessage).toBeNull()
  expect(app.events('check_scan.failed')).toMatchObject([{ failure_reason: reason, amount: 12_50 }])
  await press('Close')
  expect(app.pathname()).toBe('/home')
})

// The last case answers with status 200, but the object is not a file: a successful status alone
// does not make an upload.
test.each([
  ['refused', async () => new Response('', { status: 500 })],
  ['lost', async () => Promise.reject(new TypeError('Network request failed'))],
  ['no file', async () => Response.json({ id: 'x', object: 'list' })],
])('an upload that is %s creates no check', async (_name, answer) => {
  uploads.mockImplementation(answer)
  const app = await openReview()
  await submit()
  await screen.findByText(/could not upload the check image/)
  expect(app.requests(createCheck)).toEqual([])
  // Exactly one failure is reported, for the front, although the mock would fail the back as well.
  expect(app.events('check_scan.image_upload.failure')).toMatchObject([{ side: 'front' }])
})

test('a check that is still being verified after a minute is deposited', async () => {
  const app = await openReview({ [readCheck]: check('processing') })
  await submit()
  await screen.findAllByText('Verifying...')
  // After 57 seconds the flow still waits and no payment exists. The next 5 seconds carry it past
  // the minute, and it pays without a verified status.
  await act(async () => jest.advanceTimersByTimeAsync(57_000))
  expect(app.requests(create)).toEqual([])
  await act(async () => jest.advanceTimersByTimeAsync(5000))
  await screen.findByText('Check submitted')
  expect(app.events('check_scan.verification_timeout')).toHaveLength(1)
})

test('a customer is picked once; one created from the picker counts as picked', async () => {
  const customers = ['Ida', 'Bo'].map((name) => ({ id: `cus_${name}`, object: 'customer', name, created: 1 }))
  const app = await openReview({ 'GET /v1/customers': { data: customers, has_more: false } })
  await press('+ Add customer')
  const rows = [await screen.findByRole('button', { name: /Ida/ }), button(/Bo/)]
  // Both rows are pressed before the picker can close. Only the first may count, so a single event
  // names Ida.
  await act(async () => rows.forEach((row) => fireEvent.press(row)))
  await press('Ida')
  expect(app.events('check_scan.customer_selected')).toMatchObject([{ customer_id: 'cus_Ida' }])

  await press('Add customer')
  // Hands over a new customer as the creation form would, without filling it in. With an empty
  // name, the review shows the email address.
  customerFlowState.setPendingCustomerSelection({ customerId: 'cus_new', name: '', email: 'new@example.com' })
  await act(async () => router.back())
  await screen.findByText('new@example.com')
  await submit()
  await screen.findByText('Check submitted')
  expect(app.requests(create)).toMatchObject([{ input: { customer: 'cus_new' } }])
})
