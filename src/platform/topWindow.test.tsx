/*
 * Checks that `TopWindow` mounts its overlay anew when the app first becomes active, and not on
 * later changes of state. The mock overlay decides at mount whether it can show anything, `goTo`
 * plays the changes of state, and a counter in the child reveals each mount.
 */
import { act, render, screen } from '@testing-library/react-native'
import { type ReactNode, useState } from 'react'
import { AppState, type AppStateStatus, Platform, Text } from 'react-native'
import { TopWindow } from './topWindow'

// Beneath a full-screen modal, the native overlay looks for the key window when it mounts, and never again.
function MockOverlay({ children }: { children: ReactNode }) {
  // A state initializer runs once per mount, so a plain render does not look again; only a new
  // `key` does.
  const [hasKeyWindow] = useState(() => AppState.currentState !== 'background')
  return hasKeyWindow && children
}
jest.mock('react-native-screens', () => ({ FullWindowOverlay: MockOverlay }))

const listeners = new Set<(state: AppStateStatus) => void>()
jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
  listeners.add(listener)
  return { remove: () => void listeners.delete(listener) } as ReturnType<typeof AppState.addEventListener>
})

function goTo(state: AppStateStatus) {
  // Set before the listeners run, because an overlay that mounts during their update reads it.
  AppState.currentState = state
  act(() => listeners.forEach((listener) => listener(state)))
}

let mountCount = 0
function Cover() {
  // Counts mounts and not renders, for the same reason.
  useState(() => (mountCount += 1))
  return <Text>Locked</Text>
}

test('on iOS, an overlay that mounted in the background is shown once the app is active, and then keeps its state', () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  goTo('background')
  render(
    <TopWindow>
      <Cover />
    </TopWindow>,
  )
  expect(screen.queryByText('Locked')).toBeNull()
  goTo('active')
  expect(screen.getByText('Locked')).toBeTruthy()
  for (const state of ['inactive', 'active', 'background', 'active'] as const) goTo(state)
  // The overlay from the background never rendered its child, so the first activation gives the
  // only mount. A remount on a later change would give 2.
  expect(mountCount).toBe(1)
})
