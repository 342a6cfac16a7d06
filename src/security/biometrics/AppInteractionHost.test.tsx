/*
 * Drives the host inside the real provider and watches it from outside: KnownHost prints the
 * provider's host state as JSON, and getHost parses it back. The test renderer computes no layout,
 * so layOut fires the event by hand. The last test also steers the app state and the widget check,
 * to see when a waiting prompt starts.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { AppState, Text } from 'react-native'
import { todayWidget } from '@/platform/todayWidget'
import { AppInteractionHost } from './AppInteractionHost'
import {
  useBiometricInteractionActions,
  useBiometricInteractionSnapshot,
} from './BiometricInteractionContext'
import { BiometricInteractionProvider } from './BiometricInteractionProvider'

const KnownHost = () => <Text testID="host">{JSON.stringify(useBiometricInteractionSnapshot().host)}</Text>

const getHost = () =>
  JSON.parse(String(screen.getByTestId('host').props.children)) as { identity: string | null; ready: boolean }

const draw = (props: Partial<Parameters<typeof AppInteractionHost>[0]> = {}) => (
  <BiometricInteractionProvider>
    <AppInteractionHost visible recovery={false} accessibilityLabel="Unlock" {...props} />
    <KnownHost />
  </BiometricInteractionProvider>
)

const layOut = (width: number, height: number) =>
  fireEvent(screen.getByLabelText('Unlock'), 'layout', { nativeEvent: { layout: { width, height } } })

test('the host is ready only once it has a non-zero size', () => {
  render(draw())
  layOut(400, 0)
  expect(getHost().ready).toBe(false)
  layOut(400, 800)
  expect(getHost().ready).toBe(true)
})

test('the host is replaced only when its kind or key changes', async () => {
  const { rerender } = render(draw({ presentationKey: 'a' }))
  layOut(400, 800)
  const { identity } = getHost()
  // Without a key the host falls back on the last one, 'a', so it stays mounted and keeps both
  // identity and readiness.
  rerender(draw())
  expect(getHost()).toEqual({ identity, ready: true })
  // Key 'b' mounts a new host, which has to report a layout of its own before it is ready.
  rerender(draw({ presentationKey: 'b' }))
  expect(getHost()).toEqual({ identity: expect.not.stringMatching(identity ?? ''), ready: false })
  rerender(draw({ visible: false }))
  await act(async () => undefined)
  expect(getHost().identity).toBeNull()
})

test('behind the set-up of a widget, which asks by itself, the app shows no prompt', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener').mockClear()
  const isSetUpInFront = jest.spyOn(todayWidget, 'isSetUpInFront').mockReturnValue(true)
  const prompt = jest.fn(async () => undefined)
  const owner = { generation: 0, isCurrent: () => true }
  function Lock() {
    const { runVerification } = useBiometricInteractionActions()
    // Asks once, on mount. The single prompt at the end is therefore this same request, which was
    // kept waiting rather than rejected.
    useEffect(() => void runVerification({ owner, purpose: 'app-unlock' }, prompt), [runVerification])
    return null
  }
  render(draw({ children: <Lock /> }))
  layOut(400, 800)
  // Replays 'active' to the recorded listeners. The provider's own listener turns it into
  // 'background' as long as isSetUpInFront returns true.
  const activate = () => act(async () => listen.mock.calls.forEach(([, hear]) => hear('active')))
  await activate()
  expect(prompt).not.toHaveBeenCalled()
  isSetUpInFront.mockReturnValue(false)
  await activate()
  expect(prompt).toHaveBeenCalledTimes(1)
})
