import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { DSNativeBottomSheet } from '@/design-system/sheet/DSNativeBottomSheet'
import { DSNativeBottomSheetHeader } from '@/design-system/sheet/DSNativeBottomSheetHeader'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'

export type DSFilterSheetHandle = LumoBottomSheetHandle

export type DSFilterSheetProps = {
  ref?: Ref<DSFilterSheetHandle>
  title: string
  /** The editor. */
  children?: ReactNode
  clearLabel: string
  applyLabel: string
  /** `onClear` and `onApply` are both called before the sheet starts to close. */
  onClear: () => void
  /** If it returns a promise, the sheet closes only when that resolves to true, so the selection can be validated. */
  onApply: () => void | Promise<boolean>
  /** Called after the sheet has closed for any reason, unless it was presented again in the meantime. */
  onDismiss: () => void
  nativeSheetEnabled: boolean
  /** For the native sheet: a new value makes it measure its content again. */
  contentMeasurementKey?: number
  /** For the classic sheet. */
  autoScrollToEndOnContentGrowth?: boolean
  withContentTopPadding?: boolean
}

/** The sheet in which one filter is edited. */
export function DSFilterSheet({
  ref,
  title,
  children,
  clearLabel,
  applyLabel,
  onClear,
  onApply,
  onDismiss,
  nativeSheetEnabled,
  contentMeasurementKey,
  autoScrollToEndOnContentGrowth = false,
  withContentTopPadding = false,
}: DSFilterSheetProps) {
  const { background, stroke } = useSemanticColors()
  const classicSheet = useRef<LumoBottomSheetHandle>(null)
  const [isVisible, setVisible] = useState(false)
  /** Mirrors `isVisible` synchronously, for a callback that fires within the same event. */
  const isWanted = useRef(false)

  const show = (wanted: boolean) => {
    isWanted.current = wanted
    setVisible(wanted)
  }
  const present = () => (nativeSheetEnabled ? show(true) : classicSheet.current?.present())
  const dismiss = () => (nativeSheetEnabled ? show(false) : classicSheet.current?.dismiss())
  useImperativeHandle(ref, () => ({ present, dismiss }))

  const press = (action: () => void | Promise<boolean>) => () => {
    const answer = action()
    if (answer) void answer.then((isDone) => isDone && dismiss())
    else dismiss()
  }
  const surface = { backgroundColor: background.surface }
  const content = <View style={[styles.content, withContentTopPadding && styles.topPadding]}>{children}</View>
  const buttons = (
    <>
      <DSButton {...half} type="tertiary" label={clearLabel} onPress={press(onClear)} />
      <DSButton {...half} label={applyLabel} onPress={press(onApply)} />
    </>
  )

  if (nativeSheetEnabled) {
    return (
      <DSNativeBottomSheet
        visible={isVisible}
        onRequestClose={dismiss}
        onDismiss={() => {
          if (!isWanted.current) onDismiss()
        }}
        backgroundColor={background.surface}
        contentMeasurementKey={contentMeasurementKey}
        showToastHost
        header={
          <DSNativeBottomSheetHeader
            title={title}
            titleStyle={styles.title}
            closeButtonStyle="circular"
            onClose={dismiss}
          />
        }
        content={<View style={surface}>{content}</View>}
        footer={buttons}
      />
    )
  }
  return (
    <LumoBottomSheet
      ref={classicSheet}
      scrollable
      animateContentHeight
      autoScrollToEndOnContentGrowth={autoScrollToEndOnContentGrowth}
      keyboardShouldPersistTaps="handled"
      closeButtonStyle="circular"
      title={title}
      titleStyle={styles.title}
      footerBorder={false}
      footerContent={
        <View style={[styles.footer, surface, { borderTopColor: stroke.default.secondary }]}>{buttons}</View>
      }
      onDismiss={onDismiss}
    >
      {content}
    </LumoBottomSheet>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  title: { ...TYPOGRAPHY.headingHeading, textAlign: 'center' },
  content: { paddingHorizontal: padding.spacing5 },
  topPadding: { paddingTop: padding.spacing5 },
  footer: {
    flexDirection: 'row',
    gap: padding.spacing3,
    paddingHorizontal: padding.spacing5,
    paddingVertical: padding.spacing4,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  half: { flex: 1 },
})

/** Less side padding than a large button's default, to fit longer translations. */
const half = { size: 'large', style: styles.half, contentPaddingHorizontal: padding.spacing4 } as const
