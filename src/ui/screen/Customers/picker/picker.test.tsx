/*
 * Runs the customer picker through its routes and checks rendered text, recorded requests, tracked
 * events and the current path. Server answers are keyed by method and path. The tests before the
 * last start with open, which mounts the assignment screen for payment pi_1 with one listed
 * customer and an update that succeeds, unless a test passes other answers. The last one mounts
 * the picker inside the payment flow instead.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { customerFlowState } from '@/navigation/customerFlowState'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { loseConnection, refuse, type TestRequest } from '@wisp/data/testing'

const list = 'GET /v1/customers'
const search = 'GET /v1/tillbook_search'
const assign = 'POST /v1/payment_intents/:intent'
const customer = (id: string, name: string) => ({ id, object: 'customer', created: 1, name, email: null })
const page = (...data: object[]) => ({ data, has_more: false })

/**
 * The given answers are spread last, so they replace the defaults under the same key. The customer
 * form is mounted as well because the add row leads there.
 */
const open = (answers: ScreenOptions['answers'] = {}) =>
  renderScreen('/customerAssignment?paymentId=pi_1', {
    answers: { [list]: page(customer('cus_1', 'Ida')), [assign]: { id: 'pi_1' }, ...answers },
    alsoMount: ['/customerForm'],
  })

test('typing searches once, after a pause, and leaves guests out', async () => {
  const hits = [customer('cus_2', 'Eve'), { id: 'gcus_1', object: 'guest_customer', created: 1 }]
  const app = await open({ [search]: { count: 2, data: hits } })
  await screen.findByText('Ida')
  // "ev" follows "e" after 300 ms, and the single request expected below is for "ev", so 300 ms
  // must not yet count as a pause.
  for (const text of ['e', 'ev']) {
    fireEvent.changeText(screen.getByLabelText('Search customers'), text)
    await act(async () => jest.advanceTimersByTime(300))
  }
  await screen.findByText('Eve')
  // A guest has no name and its row would show the id, hence gcus_1 in the pattern. Ida must be
  // gone because hits replace the list.
  expect(screen.queryByText(/Ida|gcus_1/)).toBeNull()
  expect(app.requests(search)).toMatchObject([{ input: { query: 'is:customers ev', count: '45' } }])
  expect(app.requests(list)).toHaveLength(1)
})

test('a customer behind pages of guests is found without scrolling', async () => {
  const guest = (id: string) => ({ id: `gcus_${id}`, object: 'guest_customer', created: 1 })
  await open({
    // Offsets 0 and 1 each answer with one guest and offset 2 with Eve, out of a count of 3. The
    // picker has to ask for further pages by itself, since nothing here scrolls.
    [search]: ({ input }: TestRequest) => {
      const offset = Number(input['offset'] ?? 0)
      const data = offset < 2 ? [guest(String(offset))] : [customer('cus_2', 'Eve')]
      return { count: 3, data }
    },
  })
  fireEvent.changeText(await screen.findByLabelText('Search customers'), 'eve')
  expect(await screen.findByText('Eve')).toBeOnTheScreen()
})

test('a failed load keeps the add row, and can be tried again', async () => {
  const app = await open({ [list]: refuse(500, { message: 'Down' }) })
  const retry = await screen.findByText('Try again')
  expect(screen.getByText('Add customer')).toBeOnTheScreen()
  // The retry now gets an empty page, so the empty heading shows that the list was really loaded
  // again.
  app.serve({ [list]: page() })
  fireEvent.press(retry)
  await screen.findByText('No customers found')
})

test('a double tap assigns once; after a failure the same pick repeats its key', async () => {
  const app = await open({ [assign]: loseConnection })
  const row = await screen.findByText('Ida')
  // Both presses share one act, so the second arrives before the busy style can be rendered.
  await act(async () => [fireEvent.press(row), fireEvent.press(row)])
  await screen.findByText('Unable to add customer. Please try again.')
  app.serve({ [assign]: { id: 'pi_1' } })
  fireEvent.press(row)
  await waitFor(() => expect(app.pathname()).not.toBe('/customerAssignment'))

  // Exactly two requests are expected: one for the double tap and one for the later press. Equal
  // headers mean that the second repeats the first one's idempotency key.
  const [first, ...others] = app.requests(assign)
  expect(first?.input).toMatchObject({ intent: 'pi_1', customer: 'cus_1' })
  expect(others.map(({ headers }) => headers)).toEqual([first?.headers])
  expect(app.events('payment_detail.customer_assigned')).toMatchObject([
    { object_id: 'pi_1', customer_id: 'cus_1' },
  ])
})

test('a customer created from the picker is assigned on return; a left-over one never is', async () => {
  // Stored before the picker opens, so it belongs to no creation made here. The only update
  // expected below is for cus_new.
  customerFlowState.setPendingCustomerSelection({ customerId: 'cus_old', name: 'Old', email: '' })
  const app = await open({
    'POST /v1/customers': customer('cus_new', 'Eve'),
    [assign]: refuse(400, { code: 'bad_request', message: 'Taken' }),
  })
  await screen.findByText('Ida')
  fireEvent.press(screen.getByText('Add customer'))
  fireEvent.changeText(await screen.findByLabelText('Name'), 'Eve')
  fireEvent.press(screen.getByText('Save'))
  fireEvent.press(await screen.findByText('Done'))

  await screen.findByText('Taken')
  expect(app.requests(assign)).toMatchObject([{ input: { customer: 'cus_new' } }])
  // One load comes from opening the picker, the other from its regaining focus after the form.
  expect(app.requests(list)).toHaveLength(2)
})

test('in the payment flow a pick becomes its customer and closes the picker', async () => {
  const app = await renderScreen('/createPayment/chooseCustomer', {
    answers: { [list]: page(customer('cus_1', 'Ida')) },
  })
  fireEvent.press(await screen.findByText('Ida'))
  await waitFor(() => expect(app.pathname()).not.toBe('/createPayment/chooseCustomer'))
  expect(createPaymentStore.getCustomer()).toEqual({ id: 'cus_1', name: 'Ida', email: null })
  expect(app.events('create_payment.customer_selected')).toMatchObject([{ customer_id: 'cus_1', amount: 0 }])
})
