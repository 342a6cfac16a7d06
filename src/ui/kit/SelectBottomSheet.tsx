/*
 * Puts a list of options in a bottom sheet that the parent opens and closes through `ref`. A
 * choice passes through `select`, which dismisses the sheet and then reports the id. With
 * `virtualized` the sheet's own scrolling is turned off and the header is handed to the list
 * content instead of being placed before it.
 */
import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react'
import { useWindowDimensions } from 'react-native'
import LumoBottomSheet, { type LumoBottomSheetHandle } from './LumoBottomSheet'
import { VirtualizedSelectContent } from './select/VirtualizedSelectContent'
import { SelectBottomSheetContent, type SelectBottomSheetContentProps } from './SelectBottomSheetContent'

export type SelectBottomSheetProps = SelectBottomSheetContentProps & {
  ref?: Ref<LumoBottomSheetHandle>
  title?: string
  /** Scrolls with the options, or stays above them in a virtualised sheet. */
  headerContent?: ReactElement
  onDismiss?: () => void
  /** Defaults to half the window. */
  minHeight?: number
  maxHeight?: number
  /** For long lists. */
  virtualized?: boolean
}

/** Lists options; a choice closes the sheet. */
export function SelectBottomSheet({
  ref,
  title,
  headerContent,
  onSelect,
  onDismiss,
  minHeight,
  maxHeight,
  virtualized = false,
  ...options
}: SelectBottomSheetProps) {
  const { height } = useWindowDimensions()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  // The parent gets its own two-method handle, since the inner ref is needed here as well. The
  // inner sheet is looked up at call time, and a call while it is not mounted does nothing.
  useImperativeHandle(ref, () => ({
    present: () => sheet.current?.present(),
    dismiss: () => sheet.current?.dismiss(),
  }))

  // Choosing the option that is already selected also closes the sheet and calls `onSelect`.
  const select = (id: string) => {
    sheet.current?.dismiss()
    onSelect(id)
  }

  return (
    <LumoBottomSheet
      ref={sheet}
      title={title}
      minHeight={minHeight ?? height / 2}
      maxHeight={maxHeight}
      onDismiss={onDismiss}
      scrollable={!virtualized}
    >
      {virtualized ? (
        <VirtualizedSelectContent {...options} header={headerContent} onSelect={select} />
      ) : (
        <>
          {headerContent}
          <SelectBottomSheetContent {...options} onSelect={select} />
        </>
      )}
    </LumoBottomSheet>
  )
}
