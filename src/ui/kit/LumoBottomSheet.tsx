import { type Ref, useImperativeHandle } from 'react'
import LumoModal from '@/design-system/modal/LumoModal'
import type { SheetFooterButton } from './sheet/SheetFooter'
import { LumoSheetPanel, type SheetPanelOptions } from './sheet/LumoSheetPanel'
import { useSheetPresentation } from './sheet/useSheetPresentation'

export type { SheetFooterButton }

export type LumoBottomSheetHandle = { present: () => void; dismiss: () => void }

export type LumoBottomSheetProps = SheetPanelOptions & {
  ref?: Ref<LumoBottomSheetHandle>
  onPresent?: () => void
  /** Once for each dismissal, also for one of a sheet that is hidden already. */
  onDismiss?: () => void
  showToastHost?: boolean
}

/** Its owner keeps it mounted and opens it through the ref; while closed it draws nothing. */
export default function LumoBottomSheet({
  ref,
  onPresent,
  onDismiss,
  showToastHost = true,
  ...panel
}: LumoBottomSheetProps) {
  const { isVisible, present, dismiss, motion } = useSheetPresentation({ onPresent, onDismiss })
  useImperativeHandle(ref, () => ({ present, dismiss }))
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
