import { type ReactNode, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DSNativeBottomSheet } from '@/design-system/sheet/DSNativeBottomSheet'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useNewUI } from '@/session/access/useNewUI'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { useInset } from '@/ui/sections/look'

export type SheetControl = {
  isOpen: boolean
  close: () => void
  /** Called when the sheet has slid away. */
  onDismiss: () => void
}

/** Render the sheet only while there is a `subject`: a closed sheet then costs nothing, and each opening starts anew. */
export function useSheet<Subject>() {
  const [state, setState] = useState<{ subject?: Subject; isOpen: boolean }>({ isOpen: false })
  const control: SheetControl = {
    isOpen: state.isOpen,
    close: () => setState((latest) => ({ ...latest, isOpen: false })),
    onDismiss: () => setState({ isOpen: false }),
  }
  const [open] = useState(() => (subject: Subject) => setState({ subject, isOpen: true }))
  return { subject: state.subject, open, control }
}

type SheetProps = {
  control: SheetControl
  title: string
  /** Keeps the sheet open while a request runs, so that its outcome is seen. */
  isLocked?: boolean
  children: ReactNode
}

/** The bottom sheet of the current look. */
export function Sheet({ children, ...props }: SheetProps) {
  const { control, title, isLocked } = props
  const newUI = useNewUI()
  const content = <View style={[styles.content, newUI && styles.underTitle]}>{children}</View>
  if (!newUI) return <ClassicSheet {...props}>{content}</ClassicSheet>
  return (
    <DSNativeBottomSheet
      visible={control.isOpen}
      title={title}
      content={content}
      dismissible={!isLocked}
      onRequestClose={() => isLocked || control.close()}
      onDismiss={() => control.isOpen || control.onDismiss()}
    />
  )
}

function ClassicSheet({ control: { isOpen, onDismiss }, title, isLocked, children }: SheetProps) {
  const sheet = useRef<LumoBottomSheetHandle>(null)
  useEffect(() => (isOpen ? sheet.current?.present() : sheet.current?.dismiss()), [isOpen])
  return (
    <LumoBottomSheet
      ref={sheet}
      title={title}
      scrollable
      keyboardShouldPersistTaps="handled"
      onDismiss={() => (isLocked ? sheet.current?.present() : onDismiss())}
    >
      {children}
    </LumoBottomSheet>
  )
}

/** Texts, fields or buttons, one below the other within the margins. */
export function Block({ children }: { children: ReactNode }) {
  return <View style={[useInset(), styles.block]}>{children}</View>
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  content: { gap: padding.spacing5, paddingVertical: padding.spacing3 },
  // The 2026 sheet's title has a narrower margin than a page.
  underTitle: { marginHorizontal: padding.spacing5 - padding.spacing6 },
  block: { gap: padding.spacing3 },
})
