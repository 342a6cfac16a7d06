/*
 * Checks whether a tapped target becomes a pending link in the app, goes to the system, or is
 * dropped.
 */
import { renderHook } from '@testing-library/react-native'
import { links } from '@/platform/links'
import { clearPersistedIntent, getPersistedIntent } from './deepLinkIntentStore'
import { useMirrelLinkHandler } from './useMirrelLinkHandler'

jest.mock('@/platform/links', () => ({
  links: { open: jest.fn(() => Promise.reject(new Error('No such app'))) },
}))

const site = 'https://tillbook.zorvak.com'

// `/reports` has no screen in the app, so even our own link to it goes outside, completed to a
// full URL.
test.each([
  ['/customers', 'inside'],
  ['zorvak://payments/pi_1', 'inside'],
  [`${site}/payments`, 'inside'],
  [`${site}/reports?year=1`, `${site}/reports?year=1`],
  ['/reports?year=1', `${site}/reports?year=1`],
  ['https://stranger.example/payments', 'https://stranger.example/payments'],
  ['mailto:ada@example.com', 'mailto:ada@example.com'],
  ['//payments/pi_1', undefined],
  ['intent://pay#Intent;end', undefined],
  ['zorvak://reports', undefined],
  ['', undefined],
])('%s opens %s', (target, expected) => {
  // The store outlives a case, so a link left from the previous one would count as `inside`.
  clearPersistedIntent()
  // `mockClear` forgets the calls but keeps the rejection.
  const open = jest.mocked(links.open).mockClear()
  renderHook(useMirrelLinkHandler).result.current(target)
  expect([getPersistedIntent() ? 'inside' : [], ...open.mock.calls].flat()).toEqual(
    expected ? [expected] : [],
  )
})
