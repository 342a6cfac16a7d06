/*
 * Checks on which platform and for which presentation `addTestModeBanner` adds a banner: of these
 * cases, only the iOS modal gets one.
 */
import { screen } from '@testing-library/react-native'
import { Platform, Text } from 'react-native'
import { renderScreen } from '@/testing/renderScreen'
import { addTestModeBanner } from './TestModeBanner'

test.each([
  ['ios', 'modal', 1],
  ['ios', 'card', 0],
  ['android', 'modal', 0],
  ['web', 'modal', 0],
] as const)('on %s, a %s screen has %s banners of its own', async (system, presentation, count) => {
  jest.replaceProperty(Platform, 'OS', system)
  const children = <Text>Send invoice</Text>
  // Test mode is on in each case, so a count of 0 comes from the wrapper and not from a banner
  // that hides itself in live mode.
  await renderScreen(addTestModeBanner({ options: { presentation }, children }), { testMode: true })
  // Waiting for the content gives the zero counts their meaning, as an empty screen would have no
  // banner either.
  await screen.findByText('Send invoice')
  expect(screen.queryAllByText('Test Mode')).toHaveLength(count)
})
