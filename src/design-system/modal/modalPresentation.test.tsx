/*
 * Tests how modals are counted, how they are closed together and how native presentations are kept
 * apart. The counting tests drive two leases through one hook and read `hasPresentedModal` after
 * each change. The closing test renders real modals, and the last two call the serialising hook
 * directly, passing presentation ids as a native view would.
 */
import { act, render, renderHook } from '@testing-library/react-native'
import { StrictMode } from 'react'
import { TestPhone } from '../testing'
import LumoModal from './LumoModal'
import {
  closeOpenModals,
  ModalPresentationProvider,
  useModalPresentation,
  useModalPresentationLease,
} from './modalPresentation'
import { useSerializedNativePresentation } from './useSerializedNativePresentation'

type Modals = { first: boolean; second?: boolean; keepWhileHidden?: boolean }

function renderModals(initialProps: Modals) {
  return renderHook(
    ({ first, second = false, keepWhileHidden = false }: Modals) => {
      // Only the first lease can outlive its visibility, so only its dismissal callback is
      // returned.
      const dismissed = useModalPresentationLease(first, keepWhileHidden)
      useModalPresentationLease(second, false)
      return { ...useModalPresentation(), dismissed }
    },
    {
      initialProps,
      // Strict mode runs effects, cleans them up and runs them again on mount, so a lease must
      // survive being released and registered anew.
      wrapper: ({ children }) => (
        <StrictMode>
          <ModalPresentationProvider>{children}</ModalPresentationProvider>
        </StrictMode>
      ),
    },
  )
}

test('a modal covers the screen until the last one is hidden', () => {
  const { result, rerender } = renderModals({ first: true, second: true })
  expect(result.current.hasPresentedModal).toBe(true)
  // One lease remains in the set, so the screen still counts as covered.
  rerender({ first: false, second: true })
  expect(result.current.hasPresentedModal).toBe(true)
  rerender({ first: false, second: false })
  expect(result.current.hasPresentedModal).toBe(false)
})

test('with keepWhileHidden, a hidden modal counts until its view is dismissed', () => {
  const { result, rerender } = renderModals({ first: true, keepWhileHidden: true })
  rerender({ first: false, keepWhileHidden: true })
  expect(result.current.hasPresentedModal).toBe(true)
  // The modal is already hidden, so the callback releases its lease at once.
  act(() => result.current.dismissed())
  expect(result.current.hasPresentedModal).toBe(false)
})

test('a dismissal reported before the parent hides the modal takes effect once it does', () => {
  const { result, rerender } = renderModals({ first: true, keepWhileHidden: true })
  // While `visible` is true the dismissal is only remembered. The lease is released by the layout
  // effect of the next render, in which `visible` is false.
  act(() => result.current.dismissed())
  expect(result.current.hasPresentedModal).toBe(true)
  rerender({ first: false, keepWhileHidden: true })
  expect(result.current.hasPresentedModal).toBe(false)
})

test('closing all modals asks each open one to close, the last opened first, but none that stays open', () => {
  const closed: string[] = []
  const modal = (name: string, visible = true, staysOpen = false) => (
    <LumoModal visible={visible} staysOpen={staysOpen} onRequestClose={() => closed.push(name)} />
  )
  // The leases are registered in sibling order: menu, unlock, dialog. The hidden modal takes none,
  // and the one that stays open passes no close handler to its lease, which leaves dialog and menu
  // when the order is reversed.
  render(
    <ModalPresentationProvider>
      {modal('menu')}
      {modal('hidden', false)}
      {modal('unlock', true, true)}
      {modal('dialog')}
    </ModalPresentationProvider>,
    { wrapper: TestPhone },
  )
  closeOpenModals()
  expect(closed).toEqual(['dialog', 'menu'])
})

test('a native view is not presented again before the last presentation was dismissed', () => {
  const onClosed = jest.fn()
  const { result, rerender } = renderHook(
    ({ visible }: { visible: boolean }) => useSerializedNativePresentation(visible, onClosed),
    { initialProps: { visible: true } },
  )
  expect(result.current).toMatchObject({ nativeVisible: true, presentationId: 1, closing: false })
  rerender({ visible: false })
  // The request returns while presentation 1 is still closing, so the id stays 1 and nothing is
  // shown yet.
  rerender({ visible: true })
  expect(result.current).toMatchObject({ nativeVisible: false, presentationId: 1, closing: true })

  // Id 0 is not the current presentation, so this dismissal is ignored and the hook keeps waiting.
  act(() => result.current.handleDismiss(0))
  expect(onClosed).not.toHaveBeenCalled()
  act(() => result.current.handleDismiss(1))
  // `reopened` is true because visibility was requested again before the dismissal. Only now does
  // the id rise to 2.
  expect(onClosed.mock.calls).toEqual([[{ reopened: true }]])
  expect(result.current).toMatchObject({ nativeVisible: true, presentationId: 2, closing: false })
})

test('a second close request within the same event is ignored', () => {
  const { result } = renderHook(() => useSerializedNativePresentation(true))
  const { requestClose, presentationId } = result.current
  const answers: boolean[] = []
  // Both calls use the same render's `requestClose`. The second is refused because the first has
  // already marked the presentation as closing in a ref, without waiting for a render.
  act(() => void answers.push(requestClose(presentationId), requestClose(presentationId)))
  expect(answers).toEqual([true, false])
})
