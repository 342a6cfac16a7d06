/*
 * Connects a sheet panel to a modal window and lets the owner open and close it through a ref.
 * useSlidingSheet supplies the visibility, the motion and the two actions. The same `dismiss`
 * serves the ref, the panel's close action and the system's close request, so all three take one
 * path to `onDismiss`.
 */
import { type Ref, useImperativeHandle } from 'react'
import { useWindowDimensions } from 'react-native'
import LumoModal from '@/design-system/modal/LumoModal'
import { useSlidingSheet } from '@/design-system/sheet/useSlidingSheet'
import type { SheetFooterButton } from './sheet/SheetFooter'
import { LumoSheetPanel, type SheetPanelOptions } from './sheet/LumoSheetPanel'

export type { SheetFooterButton }

export type LumoBottomSheetHandle = { present: () => void; dismiss: () => void }

export type LumoBottomSheetProps = SheetPanelOptions & {
  ref?: Ref<LumoBottomSheetHandle>
  onPresent?: () => void
  /** Called once per dismissal, even when the sheet was already hidden. */
  onDismiss?: () => void
  showToastHost?: boolean
}

/** Keep it mounted and open it through the ref. It renders nothing while closed. */
export default function LumoBottomSheet({
  ref,
  onPresent,
  onDismiss,
  showToastHost = true,
  ...panel
}: LumoBottomSheetProps) {
  const { height } = useWindowDimensions()
  const { isVisible, present, dismiss, motion } = useSlidingSheet({ height, onPresent, onDismiss })
  // Without a dependency list the handle is renewed whenever the component renders, so it holds
  // the current functions.
  useImperativeHandle(ref, () => ({ present, dismiss }))
  // The modal's own animation is off because the panel moves by `motion`.
  return (
    <LumoModal
      accessibilityLabel={panel.title}
      visible={isVisible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      showToastHost={showToastHost}
      onRequestClose={dismiss}
    >
      <LumoSheetPanel {...panel} motion={motion} onClose={dismiss} />
    </LumoModal>
  )
}
