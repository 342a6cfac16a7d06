import { type ReactNode, type Ref, useImperativeHandle } from 'react'
import type { ScrollViewProps, StyleProp, TextStyle } from 'react-native'
import LumoModal from '@/design-system/modal/LumoModal'
import type { SheetFooterButton } from './sheet/SheetFooter'
import { LumoSheetPanel } from './sheet/LumoSheetPanel'
import { useSheetPresentation } from './sheet/useSheetPresentation'

export type { SheetFooterButton }

export type LumoBottomSheetHandle = { present: () => void; dismiss: () => void }

export type LumoBottomSheetProps = {
  ref?: Ref<LumoBottomSheetHandle>
  title?: string
  children?: ReactNode
  scrollable?: boolean
  footerButtons?: readonly SheetFooterButton[]
  /** Takes the place of the buttons. */
  footerContent?: ReactNode
  /** "none" leaves out the title as well. */
  closeButtonStyle?: 'icon' | 'circular' | 'none'
  titleStyle?: StyleProp<TextStyle>
  footerBorder?: boolean
  minHeight?: number
  maxHeight?: number
  onPresent?: () => void
  /** Once for each dismissal, also for one of a sheet that is hidden already. */
  onDismiss?: () => void
  showToastHost?: boolean
  /** Pins `footerContent` to the bottom while the body changes its height. */
  animateContentHeight?: boolean
  autoScrollToEndOnContentGrowth?: boolean
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps']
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
