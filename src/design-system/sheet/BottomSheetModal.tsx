import { type ReactNode, useImperativeHandle, useRef } from 'react'
import { BottomSheet, type BottomSheetProps } from './BottomSheet'
import type { BottomSheetMethods } from './createSheetController'

/** Starts closed; `present` opens it at `index`. */
export function BottomSheetModal({ ref, index = 0, ...props }: BottomSheetProps) {
  const sheet = useRef<BottomSheetMethods>(null)
  useImperativeHandle(
    ref,
    () => ({
      snapToIndex: (target) => sheet.current?.snapToIndex(target),
      snapToPosition: (point) => sheet.current?.snapToPosition(point),
      expand: () => sheet.current?.expand(),
      collapse: () => sheet.current?.collapse(),
      close: () => sheet.current?.close(),
      forceClose: () => sheet.current?.forceClose(),
      present: () => sheet.current?.snapToIndex(index),
      dismiss: () => sheet.current?.close(),
    }),
    [index],
  )
  return <BottomSheet {...props} ref={sheet} index={-1} />
}

/** A no-op: these sheets need no provider, but some code may still mount one. */
export function BottomSheetModalProvider({ children }: { children?: ReactNode }) {
  return children
}
