import { createContext, type ReactNode, useContext, useLayoutEffect, useRef, useState } from 'react'
import { useLatest } from '@/utils/useLatest'

type Release = () => void
type Lease = { close?: (() => void) | undefined }
type Register = (close?: () => void) => Release

/** The modals on screen, in the order in which they opened. Kept outside React, because navigation closes them. */
const leases = new Set<Lease>()

/** Closes every sheet, dialog and menu, as the back button would. One that the back button cannot close stays. */
export function closeOpenModals(): void {
  for (const { close } of [...leases].reverse()) close?.()
}

const RegistrationContext = createContext<Register>(() => () => undefined)
const PresentationContext = createContext({ hasPresentedModal: false })

/** Counts the modals on screen, so that others can tell whether one covers it. */
export function ModalPresentationProvider({ children }: { children?: ReactNode }) {
  const [hasPresentedModal, setHasPresentedModal] = useState(false)
  // Created once: a new function would make every open modal register again.
  const [register] = useState((): Register => {
    return (close) => {
      const lease = { close }
      leases.add(lease)
      setHasPresentedModal(true)
      return () => {
        if (leases.delete(lease)) setHasPresentedModal(leases.size > 0)
      }
    }
  })
  return (
    <RegistrationContext value={register}>
      <PresentationContext value={{ hasPresentedModal }}>{children}</PresentationContext>
    </RegistrationContext>
  )
}

export const useModalPresentation = () => useContext(PresentationContext)

export const useModalPresentationRegistration = () => useContext(RegistrationContext)

/**
 * Counts the modal as presented while it is visible and, with `keepWhileHidden`, until its view is dismissed. Call the
 * returned function when the native view reports its dismissal. `close` is what `closeOpenModals` calls.
 */
export function useModalPresentationLease(
  visible: boolean,
  keepWhileHidden: boolean,
  close?: () => void,
): () => void {
  const latestClose = useLatest(close)
  const register = useModalPresentationRegistration()
  const lease = useRef<{ release?: Release; visible: boolean; wasDismissed: boolean }>({
    visible,
    wasDismissed: false,
  })

  const [release] = useState(() => () => {
    const held = lease.current.release
    lease.current.release = undefined
    lease.current.wasDismissed = false
    held?.()
  })

  useLayoutEffect(() => {
    if (visible) lease.current.release ??= register(() => latestClose.current?.())
    else if (!keepWhileHidden) release()
  }, [register, release, latestClose, visible, keepWhileHidden])

  useLayoutEffect(() => {
    lease.current.visible = visible
    // Some views report the dismissal before the parent has set `visible` to false.
    if (!visible && lease.current.wasDismissed) release()
    lease.current.wasDismissed = false
  })

  useLayoutEffect(() => release, [release])

  return () => {
    if (lease.current.visible) lease.current.wasDismissed = true
    else release()
  }
}
