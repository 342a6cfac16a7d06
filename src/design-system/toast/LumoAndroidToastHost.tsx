/*
 * Draws the active toast in one host at a time and links the toast context to the imperative
 * `LumoToast`. A host registers while it is active and renders only when the context names it as
 * the active one. Its presenter then turns changes of the active toast into `show` and `hide`
 * calls, and reports a swipe back as a dismissal.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import LumoToast, { type LumoToastHandle, type ToastPlace } from './LumoToast'
import { type LumoToastContextValue, useOptionalLumoToastContext } from './LumoToastContext'

/** Every layer that can cover the screen mounts one; only the topmost host renders the toast. */
export default function LumoAndroidToastHost({ active = true, ...place }: ToastPlace & { active?: boolean }) {
  const context = useOptionalLumoToastContext()
  const [hostId] = useState(() => Symbol('toast host'))
  // Without a provider both functions are undefined: the effect does nothing and the host renders
  // null.
  const { registerHost, unregisterHost } = context ?? {}

  // Registers before the screen is painted. The cleanup runs on unmount and also when `active`
  // turns false, so a closed layer gives up its claim while it stays mounted.
  useLayoutEffect(() => {
    if (!active || !registerHost || !unregisterHost) return
    registerHost(hostId)
    return () => unregisterHost(hostId)
  }, [active, hostId, registerHost, unregisterHost])

  if (!active || !context || context.activeHostId !== hostId) return null
  const { activeToast, dismissToast, shouldAnimateToast } = context
  return (
    <LumoToastPresenter
      {...place}
      activeToast={activeToast}
      dismissToast={dismissToast}
      shouldAnimateToast={shouldAnimateToast}
    />
  )
}

type LumoToastPresenterProps = ToastPlace &
  Pick<LumoToastContextValue, 'activeToast' | 'dismissToast' | 'shouldAnimateToast'>

export function LumoToastPresenter({
  activeToast,
  dismissToast,
  shouldAnimateToast,
  ...place
}: LumoToastPresenterProps) {
  const [presenterId] = useState(() => Symbol('toast presenter'))
  const toast = useRef<LumoToastHandle>(null)
  // Remembers whether this presenter has shown anything, so that `hide` is called once after a
  // toast and not on a mount without one.
  const shownId = useRef<number>(undefined)

  useEffect(() => {
    if (!activeToast) {
      if (shownId.current === undefined) return
      shownId.current = undefined
      toast.current?.hide()
      return
    }
    const { id, params } = activeToast
    shownId.current = id
    toast.current?.show({
      ...params,
      id,
      skipEnterAnimation: params.skipEnterAnimation === true || !shouldAnimateToast(id, presenterId),
      // Bound to this toast's id, so a late call cannot dismiss its successor.
      onHide: () => dismissToast(id),
    })
  }, [activeToast, dismissToast, presenterId, shouldAnimateToast])

  return <LumoToast {...place} ref={toast} />
}
