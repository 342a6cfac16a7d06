/*
 * Checks that the update screen comes back after the whole app is unmounted and mounted again. The
 * requirement lives in a store outside React, so it survives the unmount, and the layout's hook
 * reads it on the next mount.
 */
import { Stack } from 'expo-router'
import { renderRouter } from 'expo-router/testing-library'
import { act } from '@testing-library/react-native'
import { AppLogger } from '@/observability/AppLogger'
import { navigateToUpdateRequired, useReturnToUpdateRequired } from './updateRequired'

const Empty = () => null

function Layout() {
  useReturnToUpdateRequired()
  return <Stack />
}

async function start() {
  const app = renderRouter({ _layout: Layout, home: Empty, updateRequired: Empty }, { initialUrl: '/home' })
  await act(async () => undefined)
  return app
}

test('the update screen returns when Android mounts the app anew', async () => {
  jest.spyOn(AppLogger, 'warn').mockReturnValue()
  const app = await start()
  // Holds only before the requirement is set, since nothing clears it afterwards.
  expect(app.getPathname()).toBe('/home')
  await act(async () => void navigateToUpdateRequired('rest_response'))
  expect(app.getPathname()).toBe('/updateRequired')
  app.unmount()
  expect((await start()).getPathname()).toBe('/updateRequired')
})
