/*
 * Tests both halves of the shortcuts: which ones are published for a user's roles, and what
 * happens when one is used. Small components mount the hooks, and the mocked platform collects
 * their listeners so that a test can fire a shortcut by hand.
 */
import { shortcuts } from '@/platform/shortcuts'
import { renderScreen } from '@/testing/renderScreen'
import * as links from '../deepLinks/deepLinkIntentStore'
import { useExperienceQuickActions } from './useExperienceQuickActions'
import { useQuickActionAnalytics, useQuickActionRouting } from './useQuickActionRouting'

const mockListeners = new Set<(id: string) => void>()
jest.mock('@/platform/shortcuts', () => ({
  shortcuts: {
    setItems: jest.fn(async () => undefined),
    // Each simulated launch comes from "Add payment".
    getLaunchId: () => '0',
    onUse: (listener: (id: string) => void) => {
      mockListeners.add(listener)
      return () => mockListeners.delete(listener)
    },
  },
}))

function Publisher() {
  useExperienceQuickActions()
  return null
}

function Listener() {
  useQuickActionRouting()
  useQuickActionAnalytics()
  return null
}

test.each([
  [['urole_cardholder'], []],
  [
    ['urole_cardholder', 'urole_admin'],
    ['Add payment', 'Payments', 'Customers', 'Home'],
  ],
])('a user with the roles %j gets the shortcuts %j', async (roles, titles) => {
  await renderScreen(<Publisher />, { user: { roles } })
  expect(jest.mocked(shortcuts.setItems).mock.lastCall?.[0].map(({ title }) => title)).toEqual(titles)
})

test('the launching shortcut acts once, an unknown one never, and only "Add payment" is reported', async () => {
  const opened: unknown[] = []
  // In place before the render, because the launching shortcut is reported as soon as the hooks
  // mount.
  jest
    .spyOn(links, 'dispatch')
    .mockImplementation(
      ({ link: { targetPath } }) => void opened.push(targetPath.modalPath ?? targetPath.listPath),
    )
  const app = await renderScreen(
    <>
      <Listener />
      <Listener />
    </>,
  )
  expect(opened).toEqual([expect.stringContaining('/createPayment?source=shortcut')])
  // Goes to the routing and analytics listeners of both components, so `customers` opens twice;
  // the set below reduces that to one. `forged` adds nothing.
  for (const id of ['2', 'forged']) for (const listener of mockListeners) listener(id)
  expect(new Set(opened.slice(1))).toEqual(new Set(['/(signedIn)/(merchant_root)/(root)/customers']))
  expect(app.events('shortcut.open')).toMatchObject([{ type: 'new_payment' }])
})
