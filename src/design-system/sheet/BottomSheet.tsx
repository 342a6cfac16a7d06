/*
 * Connects a sheet controller, which holds its state outside React, to the panel that draws the
 * sheet. Props reach the controller through effects, commands come in through the ref or the
 * context, and a panel is rendered while the controller reports an opening. A dismissal by the
 * user goes through `close` instead of unmounting the panel, so the hiding animation can finish
 * first.
 */
import {
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { SheetScrollContextReset } from '@/platform/SheetScrollContextReset'
import { type BottomSheetMethods, createSheetController } from './createSheetController'
import { SheetPanel } from './SheetPanel'
import type { SnapPoint } from './snapPoints'

export type BottomSheetProps = {
  ref?: Ref<BottomSheetMethods>
  /** Snap positions, lowest first. Without any, the sheet is as tall as its content. */
  snapPoints?: readonly SnapPoint[]
  /** -1 is closed. */
  index?: number
  onChange?: (index: number) => void
  onClose?: () => void
  onDismiss?: () => void
  /** Lets the user drag the sheet, and close it by dragging down, going back or tapping the backdrop. */
  enablePanDownToClose?: boolean
  enableDynamicSizing?: boolean
  /** Null hides the grabber; any other value shows the default one. */
  handleComponent?: ReactNode
  /** Only `backgroundColor` is used. */
  backgroundStyle?: StyleProp<ViewStyle>
  cornerRadius?: number
  scrimColor?: string
  contentBottomPadding?: number
  children?: ReactNode
}

export const BottomSheetContext = createContext<BottomSheetMethods | null>(null)
export const BottomSheetInternalContext = createContext({ fitToContents: false })

export function useBottomSheet(): BottomSheetMethods {
  const methods = useContext(BottomSheetContext)
  if (!methods) throw new Error('useBottomSheet must be used within a BottomSheet component')
  return methods
}

const none: readonly SnapPoint[] = []

export function BottomSheet({
  ref,
  snapPoints = none,
  index = 0,
  onChange,
  onClose,
  onDismiss,
  enablePanDownToClose = false,
  enableDynamicSizing = true,
  handleComponent,
  backgroundStyle,
  cornerRadius,
  scrimColor,
  contentBottomPadding,
  children,
}: BottomSheetProps) {
  const settings = { snapPoints, onChange, onClose, onDismiss }
  // Created once per mount, so `index` counts here just for the first render; later changes arrive
  // through `followIndex`.
  const [controller] = useState(() => createSheetController(index, settings))
  const { methods, attachPanel, subscribe, getOpening } = controller
  const opening = useSyncExternalStore(subscribe, getOpening)
  // The count, not the values, shapes the panel: none or one starts it expanded with no half
  // height, while two or more add a single half-height rest.
  const snapPointCount = snapPoints.length
  const fitToContents = enableDynamicSizing && snapPointCount === 0
  const backgroundColor = StyleSheet.flatten(backgroundStyle)?.backgroundColor

  useImperativeHandle(ref, () => methods, [methods])
  // Runs after every render without a dependency list, and as a layout effect, so the controller
  // has this render's callbacks and snap points before `followIndex` runs below.
  useLayoutEffect(() => controller.setSettings(settings))
  useEffect(() => controller.followIndex(index), [controller, index, snapPointCount])

  // The key mounts a new panel for each opening. A panel that has begun to hide ignores later
  // moves, so reusing it would leave a reopened sheet off screen.
  return (
    <BottomSheetInternalContext value={{ fitToContents }}>
      <BottomSheetContext value={methods}>
        {opening && (
          <SheetPanel
            key={opening.id}
            ref={attachPanel}
            onDismissRequest={methods.close}
            isDismissible={enablePanDownToClose}
            fitToContents={fitToContents}
            hasHalfHeight={snapPointCount > 1}
            startsExpanded={opening.isExpanded || snapPointCount <= 1}
            showGrabber={handleComponent !== null}
            backgroundColor={typeof backgroundColor === 'string' ? backgroundColor : undefined}
            cornerRadius={cornerRadius}
            scrimColor={scrimColor}
            contentBottomPadding={contentBottomPadding}
          >
            <SheetScrollContextReset>{children}</SheetScrollContextReset>
          </SheetPanel>
        )}
      </BottomSheetContext>
    </BottomSheetInternalContext>
  )
}

export default BottomSheet
