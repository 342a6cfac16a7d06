/*
 * Tests small pieces of the money forms: focus after a screen transition, the error view, the
 * detail card, account icons and exchange rates. The navigation is a mock shared by the whole
 * module, so that a test can play transition events to the hook and see which title a view sets.
 * Components render inside the theme provider, and rates are formatted with a test intl.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { AccountIcon } from './AccountIcon'
import { ContentErrorView } from './ContentErrorView'
import { DetailCard } from './DetailCard'
import { formatExchangeRate } from './formatExchangeRate'
import { useFocusOnTransitionEnd } from './useFocusOnTransitionEnd'

type Listener = (event: { data?: { closing: boolean } }) => void
/**
 * Holds the current subscribers, so its size shows whether a hook has unsubscribed.
 */
const mockListeners = new Set<Listener>()
/**
 * Jest lifts `jest.mock` above the other statements, and its factory may only use outer variables
 * whose names start with "mock". The object stays the same between renders, so effects that depend
 * on it do not run again.
 */
const mockNavigation = {
  setOptions: jest.fn(),
  addListener: (_type: string, listener: Listener) => {
    mockListeners.add(listener)
    return () => mockListeners.delete(listener)
  },
}
jest.mock('expo-router', () => ({ useNavigation: () => mockNavigation }))
jest.mock('@/navigation/useLeaveGuard', () => ({ useLeaveGuard: () => undefined }))

test('a closing transition does not focus; each opening transition does', () => {
  const focus = jest.fn()
  const ref = { current: { focus } }
  const { result, unmount } = renderHook(() => useFocusOnTransitionEnd(ref))
  // Plays the event to the subscribers inside `act`, so that state changes are applied before the
  // next expectation.
  const end = (closing: boolean) => act(() => mockListeners.forEach((tell) => tell({ data: { closing } })))
  end(true)
  expect(result.current).toBe(false)
  end(false)
  // The second opening changes no state but must focus again, hence two calls below.
  end(false)
  expect(result.current).toBe(true)
  expect(focus).toHaveBeenCalledTimes(2)
  unmount()
  expect(mockListeners.size).toBe(0)
})

test.each([
  ['the usual words', {}, ['Something went wrong', 'Please try again.']],
  [
    'no word of the error itself',
    { error: new Error('secret') },
    ['Something went wrong', 'Please try again.'],
  ],
  ['what the screen says', { title: 'No address', subtitle: 'Add one.' }, ['No address', 'Add one.']],
])('a failed flow shows %s', (_, props, texts) => {
  render(<ContentErrorView {...props} />, { wrapper: ThemeProvider })
  // Comparing the full list of texts, in order, also proves that "secret" appears nowhere.
  expect(screen.getAllByText(/./).map((text) => text.props.children as string)).toEqual([...texts, 'Close'])
  expect(mockNavigation.setOptions).toHaveBeenLastCalledWith(expect.objectContaining({ title: 'Error' }))
})

test('a card without rows renders nothing, even with a label', () => {
  render(<DetailCard label="Fees" rows={[]} />, { wrapper: ThemeProvider })
  expect(screen.toJSON()).toBeNull()
})

test.each([
  ['financial-account', 'usd', true],
  ['financial-account', undefined, false],
  ['bank-account', 'usd', true],
  ['card', undefined, true],
  ['cash', 'usd', false],
])('an account of type %s in %s has an icon: %s', (type, currency, hasIcon) => {
  render(<AccountIcon type={type} currency={currency} />, { wrapper: ThemeProvider })
  expect(screen.toJSON() !== null).toBe(hasIcon)
})

// The rate is in whole units: 1.5 is padded to two decimals, and longer rates are not rounded.
test.each([
  ['usd', 'eur', 0.9231, '$1.00 = €0.9231'],
  ['jpy', 'usd', 0.0067, '¥1 = $0.0067'],
  ['usd', 'eur', 1.5, '$1.00 = €1.50'],
  ['usd', 'eur', 1.23456789, '$1.00 = €1.23456789'],
])('the rate from %s to %s', (from, to, rate, text) => {
  expect(formatExchangeRate(createTestIntl(), from, to, rate)).toBe(text)
})
