import { type ReactNode, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSerializedNativePresentation } from '@/design-system/modal/useSerializedNativePresentation'
import { DSNativeBottomSheet } from '@/design-system/sheet/DSNativeBottomSheet'
import { spacing } from '@/design-system/theme/spacing'
import { useDSNativeBottomSheet } from '@/session/access/useNewUI'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'

export type DismissInfo = { nextPresentationPending: boolean }

type Props = {
  visible: boolean
  /** The user began to close the sheet: set `visible` to false. */
  onRequestClose: () => void
  /** Called once per presentation, when it has finished closing. */
  onDismissComplete: (info: DismissInfo) => void
  backgroundColor: string
  content: ReactNode
  footer: ReactNode
}

/** Shows the design system's sheet or the classic one. A closing sheet finishes before the next one opens. */
export function FeedbackSheetPresentation({
  visible,
  onRequestClose,
  onDismissComplete,
  backgroundColor,
  content,
  footer,
}: Props) {
  const {
    nativeVisible: isShown,
    closing,
    presentationId,
    requestClose,
    handleDismiss,
  } = useSerializedNativePresentation(visible, ({ reopened }) =>
    onDismissComplete({ nextPresentationPending: reopened }),
  )

  // A presentation keeps the engine that it started with, even if the flag changes.
  const desiredEngine = useDSNativeBottomSheet() ? 'native' : 'legacy'
  const [started, setStarted] = useState({ presentationId, engine: desiredEngine })
  if (started.presentationId !== presentationId) setStarted({ presentationId, engine: desiredEngine })
  const engine = isShown || closing ? started.engine : desiredEngine

  const classicSheet = useRef<LumoBottomSheetHandle>(null)
  useEffect(() => {
    if (isShown) classicSheet.current?.present()
    else if (closing) classicSheet.current?.dismiss()
  }, [isShown, closing, presentationId])

  const handleRequestClose = () => {
    if (requestClose(presentationId)) onRequestClose()
  }

  if (engine === 'native') {
    return (
      <DSNativeBottomSheet
        visible={isShown}
        onRequestClose={handleRequestClose}
        onDismiss={() => handleDismiss(presentationId)}
        backgroundColor={backgroundColor}
        content={content}
        footer={footer}
      />
    )
  }
  return (
    <LumoBottomSheet
      ref={classicSheet}
      scrollable
      keyboardShouldPersistTaps="handled"
      closeButtonStyle="none"
      footerBorder={false}
      footerContent={<View style={styles.footer}>{footer}</View>}
      // The classic sheet reports nothing until it has closed.
      onDismiss={() => {
        handleRequestClose()
        handleDismiss(presentationId)
      }}
    >
      {content}
    </LumoBottomSheet>
  )
}

const styles = StyleSheet.create({ footer: { flexDirection: 'row', padding: spacing(2) } })
