import { createContext, use, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { type Modal, Platform } from 'react-native'

/** True while a screen is open that belongs above all modals. */
export const ScreenAboveModals = createContext(false)

type NativeModal = Modal & { setNativeProps: (props: { visible: boolean }) => void }

/**
 * Hides an open iOS modal while a screen is above it. Otherwise iOS would close it to open that screen, and never show
 * it again. Only its native view is hidden, so that what was typed in it is kept. Returns the modal's ref.
 */
export function useStepAside(visible: boolean) {
  const modal = useRef<NativeModal>(null)
  const stepsAside = use(ScreenAboveModals) && visible && Platform.OS === 'ios'

  const comeBack = useEffectEvent((view: NativeModal) => {
    if (visible) view.setNativeProps({ visible: true })
  })
  useLayoutEffect(() => {
    const view = modal.current
    if (!stepsAside || !view) return
    view.setNativeProps({ visible: false })
    return () => comeBack(view)
  }, [stepsAside])

  return modal
}
