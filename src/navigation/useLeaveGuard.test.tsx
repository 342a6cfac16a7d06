/*
 * Mounts the guard in a real router with a home screen and a flow of two steps, then tries to
 * leave in several ways. A store decides whether the flow's layout or its review step holds, so a
 * test switches guards while the screens stay mounted. The browser's side is replaced by a set of
 * registered callbacks, which the tests question directly with a destination.
 */
import { Stack } from 'expo-router'
import { act, renderRouter, screen } from 'expo-router/testing-library'
import { Text } from 'react-native'
import { createStore } from '@/storage/createStore'
import { getNavigationContainer } from './getNavigationContainer'
import { router } from './router'
import { isLeaveGuardHolding, useIsLeaveGuardHolding, useLeaveGuard } from './useLeaveGuard'

/**
 * Jest lifts `jest.mock` above the imports, and its factory may only refer to outer variables
 * whose names start with `mock`.
 */
const mockGuards = new Set<(destination: string) => boolean>()
jest.mock('./holdBrowserBack', () => ({
  holdBrowserBack: (guard: (destination: string) => boolean) => {
    mockGuards.add(guard)
    return () => mockGuards.delete(guard)
  },
}))

const isBrowserHeld = (destination: string) => [...mockGuards].some((guard) => guard(destination))
const held = createStore<'layout' | 'review' | null>(null)
const onRemoval = jest.fn()

function RootLayout() {
  return (
    <>
      <Text>{useIsLeaveGuardHolding() ? 'holding' : 'free'}</Text>
      <Stack />
    </>
  )
}

function FlowLayout() {
  useLeaveGuard(
    held.useSelector((name) => name === 'layout'),
    onRemoval,
  )
  return <Stack initialRouteName="selectRecipient" />
}

function Review() {
  useLeaveGuard(held.useSelector((name) => name === 'review'))
  return null
}

async function openReview() {
  // The store outlives each test, so a guard left held by the previous one would be active from
  // the start.
  held.reset()
  const app = renderRouter(
    {
      _layout: RootLayout,
      home: () => null,
      '(flows)/sendMoneyFlow/_layout': {
        default: FlowLayout,
        unstable_settings: { initialRouteName: 'selectRecipient' },
      },
      '(flows)/sendMoneyFlow/selectRecipient': () => null,
      '(flows)/sendMoneyFlow/review': Review,
    },
    { initialUrl: '/home' },
  )
  await act(async () => router.push('/sendMoneyFlow/selectRecipient'))
  await act(async () => router.push('/sendMoneyFlow/review'))
  return app
}

test('a guard on a layout allows steps inside the flow and blocks leaving it', async () => {
  const app = await openReview()
  act(() => held.set('layout'))
  expect(isBrowserHeld('/sendMoneyFlow/selectRecipient')).toBe(false)
  await act(async () => router.back())
  expect(onRemoval).not.toHaveBeenCalled()

  expect(isBrowserHeld('/home')).toBe(true)
  await act(async () => router.back())
  expect(app.getPathname()).toBe('/sendMoneyFlow/selectRecipient')
  // One call comes from asking about /home, the other from the blocked Back; the step back inside
  // the flow added none.
  expect(onRemoval).toHaveBeenCalledTimes(2)
})

test('a guard on a layout allows a step inside the flow that rebuilds all screens', async () => {
  const app = await openReview()
  act(() => held.set('layout'))
  // As the browser's Back does after a reload.
  const rebuild = (...names: string[]) => {
    const state = names.reduceRight<object | undefined>(
      (inner, name) => ({ routes: [{ name, state: inner }] }),
      undefined,
    )
    return act(async () => getNavigationContainer()?.resetRoot(state as never))
  }
  await rebuild('__root', 'home')
  expect(app.getPathname()).toBe('/sendMoneyFlow/review')
  // Group and root names are dropped, which leaves sendMoneyFlow/selectRecipient, a path within
  // the flow. The rebuild above gave just home, so it was blocked.
  await rebuild('__root', '(flows)/sendMoneyFlow', 'selectRecipient')
  expect(app.getPathname()).toBe('/sendMoneyFlow/selectRecipient')
})

test('a guard on a step also blocks going back, and is reported as holding until released', async () => {
  await openReview()
  expect(isLeaveGuardHolding()).toBe(false)
  act(() => held.set('review'))
  // A step has no flow path, so even the destination that the layout's guard lets through is held.
  expect(isBrowserHeld('/sendMoneyFlow/selectRecipient')).toBe(true)
  expect(isLeaveGuardHolding()).toBe(true)
  screen.getByText('holding')

  act(() => held.set(null))
  screen.getByText('free')
})
