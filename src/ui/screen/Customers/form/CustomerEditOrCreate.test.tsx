/*
 * Tests the customer form from the outside: each test renders a route, answers API requests from a
 * map, and checks what is on screen, what was sent or where navigation ended. `app.serve` swaps an
 * answer midway, so that a request can fail first and succeed later. The tests share two
 * module-level stores: `customerFlowState` is reset before each one, while `createPaymentStore` is
 * filled by the tests that need it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { TextInput } from 'react-native'
import { customerFlowState } from '@/navigation/customerFlowState'
import { router } from '@/navigation/router'
import { renderScreen } from '@/testing/renderScreen'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { loseConnection, refuse, type TestRequest } from '@wisp/data/testing'

/**
 * These strings serve both as keys of the answers and as filters for the recorded requests. Create
 * and edit are both POST and differ only in the path.
 */
const create = 'POST /v1/customers'
const read = 'GET /v1/customers/:customer'
const edit = 'POST /v1/customers/:customer'
const ida = {
  id: 'cus_1',
  object: 'customer',
  created: 1,
  name: 'Ida',
  email: 'ida@example.com',
  description: 'Rye',
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text)
/**
 * A field that was not sent comes out as undefined, which `toEqual` ignores. An expected `{ email:
 * '' }` therefore means that neither a name nor a description was sent.
 */
const sentFields = (requests: TestRequest[]) =>
  requests.map(({ input: { name, email, description } }) => ({ name, email, description }))
const save = () => screen.getByRole('button', { name: 'Save' })

beforeEach(customerFlowState.reset)

test('saving needs a name and a valid address; the error waits until the field is left', async () => {
  await renderScreen('/customerForm')
  expect(save()).toBeDisabled()
  type('Name', 'Ida')
  expect(save()).toBeEnabled()
  // An address without a domain disables "Save" at once, while the message waits for the blur
  // event below.
  type('Account email', 'ida@')
  expect(save()).toBeDisabled()
  expect(screen.queryByText('Please enter a valid email address')).toBeNull()
  fireEvent(screen.getByLabelText('Account email'), 'blur')
  expect(screen.getByText('Please enter a valid email address')).toBeOnTheScreen()
})

test('a double tap sends once, and a second "Save" after a lost response repeats its key', async () => {
  const app = await renderScreen('/customerForm', { answers: { [create]: loseConnection } })
  type('Name', 'Ida')
  const button = save()
  // Both presses happen inside one `act`, before a new render could disable the button, so the
  // disabled state alone would not stop the second request.
  await act(async () => [fireEvent.press(button), fireEvent.press(button)])
  // The toast marks the end of the lost request, and exactly one of them shows that the double tap
  // did not fail twice.
  await waitFor(() => expect(app.toasts()).toHaveLength(1))
  app.serve({ [create]: ida })
  fireEvent.press(save())
  fireEvent.press(await screen.findByText('Go to customer'))

  const [first, ...others] = app.requests(create)
  expect(first?.input).toMatchObject({ name: 'Ida', email: '', description: '' })
  // The list on the right has one element, so this checks two things: exactly one more request was
  // sent, and its headers equal those of the first.
  expect(others.map(({ headers }) => headers)).toEqual([first?.headers])
  expect(app.pathname()).toBe('/customers')
  expect(customerFlowState.getPendingCustomerDetail()).toEqual({
    customerId: 'cus_1',
    name: 'Ida',
    email: '',
  })
})

test("a form opened by a link inherits nothing from a picker's abandoned form", async () => {
  // Puts the flow state as a picker would have left it on opening the form.
  customerFlowState.setIsNestedFlow(true)
  customerFlowState.setShouldReturnCreatedCustomer(true)
  customerFlowState.setOriginRoute('/customerAssignment')
  const app = await renderScreen('/customerForm', { answers: { [create]: ida } })
  // Leaving for another route abandons the first form, and the second is then pushed without any
  // picker behind it.
  await act(async () => router.replace('/home'))
  await act(async () => router.push('/customerForm'))
  type('Name', 'Ida')
  fireEvent.press(save())
  fireEvent.press(await screen.findByText('Go to customer'))
  expect(app.pathname()).toBe('/customers')
  // Null means that no customer was left waiting for the picker to select.
  expect(customerFlowState.consumePendingCustomerSelection()).toBeNull()
})

test('after a failed load nothing can be saved; "Try again" fills the form, and it holds while saving', async () => {
  // Replaced by the promise's `resolve` when the edit request comes in, so the test decides when
  // the save is answered.
  let answer = (_customer: object) => {}
  const app = await renderScreen('/customerForm?customerId=cus_1', {
    answers: {
      [read]: refuse(500, { message: 'Down' }),
      [edit]: () => new Promise((resolve) => (answer = resolve)),
    },
  })
  const retry = await screen.findByText('Try again')
  expect(screen.queryByText('Save')).toBeNull()
  expect(app.title()).toBe('Edit customer')
  app.serve({ [read]: ida })
  fireEvent.press(retry)
  await screen.findByDisplayValue('Rye')

  type('Account email', '')
  fireEvent.press(save())
  // Only the changed field is sent, and a cleared address goes out as an empty string instead of
  // being left out.
  await waitFor(() => expect(sentFields(app.requests(edit))).toEqual([{ email: '' }]))
  // The save is still unanswered, so going back must leave the form in place. Once the answer
  // arrives, the form closes by itself.
  await act(async () => router.back())
  expect(app.pathname()).toBe('/customerForm')
  await act(async () => answer(ida))
  await waitFor(() => expect(app.pathname()).not.toBe('/customerForm'))
})

test('a save leaves what a colleague has corrected meanwhile, except for what a lost request may have changed', async () => {
  createPaymentStore.setCustomer(ida)
  const app = await renderScreen('/customerForm?customerId=cus_1', {
    answers: { [read]: ida, [edit]: loseConnection },
  })
  await screen.findByDisplayValue('Rye')
  type('Name', 'Eva')
  fireEvent.press(save())
  await waitFor(() => expect(app.toasts()).toHaveLength(1))

  // The record as a colleague has left it: the email and the description differ from what the form
  // loaded.
  const corrected = { ...ida, email: 'ida@example.org', description: 'Spelt' }
  app.serve({ [edit]: corrected })
  // The name returns to its loaded value, yet the lost request may have stored "Eva", so "Ida" has
  // to be sent again. The email was never touched here and must not be sent, or it would undo the
  // colleague's correction.
  type('Name', 'Ida')
  type('Description', 'Spelt')
  fireEvent.press(save())
  await waitFor(() => expect(app.pathname()).not.toBe('/customerForm'))
  expect(sentFields(app.requests(edit))).toEqual([{ name: 'Eva' }, { name: 'Ida', description: 'Spelt' }])
  // The payment store must take the customer from the response, as the form itself still holds the
  // old address.
  expect(createPaymentStore.getCustomer()?.email).toBe('ida@example.org')
})

test('the form starts from the network, not from what the detail has cached', async () => {
  const app = await renderScreen('/customers/customer/cus_1', {
    answers: { [read]: ida },
    alsoMount: ['/customerForm'],
  })
  await screen.findByText('Rye')
  // Changed after the detail has shown "Rye", so the cached and the served description differ and
  // the form reveals which one it used.
  app.serve({ [read]: { ...ida, description: 'Spelt' } })
  await act(async () => router.push({ pathname: '/customerForm', params: { customerId: 'cus_1' } }))
  expect(await screen.findByLabelText('Description')).toHaveDisplayValue('Spelt')
})

test('the name field is focused also when the customer loads after the opening transition', async () => {
  let answer = (_customer: object) => {}
  const app = await renderScreen('/customerForm?customerId=cus_1', {
    answers: { [read]: () => new Promise((resolve) => (answer = resolve)) },
  })
  // Clearing the spy starts the count at zero, before the form has any data.
  const focus = jest.spyOn(TextInput.prototype, 'focus').mockClear()
  await waitFor(() => expect(app.requests(read)).toHaveLength(1))
  const nativeScreens = screen.UNSAFE_root.findAll(({ props }) => props['onAppear'] !== undefined)
  // Stands for the end of the opening transition. The customer is answered only afterwards, which
  // is the order under test.
  await act(async () => nativeScreens.at(-1)?.props['onAppear']())
  await act(async () => answer(ida))
  await screen.findByDisplayValue('Rye')
  expect(focus).toHaveBeenCalledTimes(1)
})

test('a deleted customer cannot be saved', async () => {
  // The read succeeds, but with a deleted record, so this is a different path from the failed load
  // above.
  await renderScreen('/customerForm?customerId=cus_1', {
    answers: { [read]: { id: 'cus_1', object: 'customer', deleted: true } },
  })
  await screen.findByText('This customer has been deleted.')
  expect(screen.queryByText('Save')).toBeNull()
})

test('an invoice whose customer has no address can be sent once the form that it opens is saved', async () => {
  createPaymentStore.reset()
  createPaymentStore.setAmount(12_50)
  createPaymentStore.setCurrency('usd')
  // The store starts without an address. Saving the form has to update this copy too, or the
  // payment page would go on treating the customer as having none.
  createPaymentStore.setCustomer({ id: 'cus_1', name: 'Ida', email: null })
  const app = await renderScreen('/createPayment/chooseMethod', {
    answers: { [read]: { ...ida, email: null }, [edit]: ida },
    alsoMount: ['/customerForm'],
  })
  fireEvent.press(await screen.findByText('Invoice'))
  fireEvent.press(await screen.findByText('Add email address'))
  await screen.findByDisplayValue('Rye')
  type('Account email', 'ida@example.com')
  fireEvent.press(save())
  await waitFor(() => expect(app.pathname()).toBe('/createPayment/chooseMethod'))
  expect(screen.queryByText(/no email address/)).toBeNull()
  expect(screen.getByRole('button', { name: 'Send invoice' })).toBeEnabled()
})
