/*
 * Checks the payment store's run, session and storage behaviour. All the tests use the one
 * module-level store, so what one test sets is still there for the next unless something resets
 * it. The first load in the last test also relies on no method having been stored before it.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { resetSessionState } from '@/session/provider/sessionResets'
import { createPaymentStore as store } from './createPaymentStore'

const key = 'lastSelectedPaymentMethod'
const ida = { id: 'cus_1', name: null, email: null }

test('a reset starts a run that knows nothing of the last one', () => {
  jest.useFakeTimers({ now: new Date('2027-02-26T04:30Z') })
  store.setOriginRoute('/payments')
  store.setCustomer(ida)
  store.setFlowOutcome(true)
  expect([store.getCustomerId(), store.getWasSuccessful()]).toEqual(['cus_1', true])
  const before = store.getFlowId()
  store.reset()
  expect(store.getFlowId()).not.toBe(before)
  expect([store.getCustomerId(), store.getOriginRoute(), store.getWasSuccessful()]).toEqual([
    undefined,
    undefined,
    false,
  ])
  // In New York the run starts on 25 February at 23:30. Thirty calendar days later is 27 March at
  // 23:30, by then in daylight saving time, hence 03:30Z on the 28th.
  expect(store.getInvoiceDueDate('America/New_York')).toEqual(new Date('2027-03-28T03:30Z'))
  jest.useRealTimers()
})

test("another account never sees this one's customer", () => {
  store.setCustomer(ida)
  resetSessionState('accountSwitch')
  expect(store.getCustomer()).toBeUndefined()
})

test('the last method is remembered, and anything unknown is ignored', async () => {
  expect(await store.loadLastSelectedPaymentMethod()).toBeUndefined()
  await store.saveLastSelectedPaymentMethod('card_payment')
  await expect(store.saveLastSelectedPaymentMethod('cash' as 'card_payment')).rejects.toThrow('invalid_value')
  expect(await store.loadLastSelectedPaymentMethod()).toBe('card_payment')
  await AsyncStorage.setItem(key, '"cash"')
  expect(await store.loadLastSelectedPaymentMethod()).toBeUndefined()
})
