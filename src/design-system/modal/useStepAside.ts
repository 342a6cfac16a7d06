import { createContext, use, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { type Modal, type ModalProps, Platform } from 'react-native'

/** True while a screen is open that belongs above all modals. */
export const ScreenAboveModals = createContext(false)

type AnimationType = NonNullable<ModalProps['animationType']>
type NativeModal = Modal & {
  setNativeProps: (props: { visible: boolean; animationType: AnimationType }) => void
}

/**
 * Hides an open iOS modal while a screen is above it. Otherwise iOS would close it to open that screen, and never show
 * it again. Only its native view is hidden, so that what was typed in it is kept. Returns the modal's ref.
 */
export function useStepAside(visible: boolean, animationType: AnimationType = 'none') {
  const modal = useRef<NativeModal>(null)
  const stepsAside = use(ScreenAboveModals) && visible && Platform.OS === 'ios'

  const comeBack = useEffectEvent((view: NativeModal) => {
    if (visible) view.setNativeProps({ visible: true, animationType })
  })
  useLayoutEffect(() => {
    const view = modal.current
    if (!stepsAside || !view) return
    // At once: a screen that is to open while the modal still slides or fades away may never show.
    view.setNativeProps({ visible: false, animationType: 'none' })
    return () => comeBack(view)
  }, [stepsAside])

  return modal
}
