/*
 * Lets a finger slide over the rows of a menu and choose one by lifting. Rows first report their
 * frames through `handleRowLayout`; the gesture then looks up the touch in them and writes
 * `highlightedIndex`, which the rows read and which also decides what is selected at the end.
 */
import type { LayoutChangeEvent } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import { useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import type { MenuItem } from './MenuItem'

type RowFrame = { top: number; bottom: number }

/** Stands for "no row" in `highlightedIndex`. */
const none = -1

/**
 * The bottom edge belongs to the next row: with rows at 0–48 and 48–96, a `y` of 48 gives 1 and 96
 * gives -1. Rows not yet measured are skipped.
 */
function rowAt(rows: readonly (RowFrame | undefined)[], y: number): number {
  'worklet'
  for (let index = 0; index < rows.length; index++) {
    const row = rows[index]
    if (row && y >= row.top && y < row.bottom) return index
  }
  return none
}

type MenuPanGestureOptions = {
  items: readonly MenuItem[]
  onSelectItem: (index: number) => void
  isScreenReaderEnabled: boolean
  /** Turn off in a menu that scrolls, where a drag must scroll the rows. */
  enabled?: boolean
}

/** Selects the row under the finger when a slide ends. Rows are highlighted from the first touch. */
export function useMenuPanGesture({
  items,
  onSelectItem,
  isScreenReaderEnabled,
  enabled = true,
}: MenuPanGestureOptions) {
  const rows = useSharedValue<readonly (RowFrame | undefined)[]>([])
  const highlightedIndex = useSharedValue(none)
  const disabledRows = items.map(({ disabled }) => disabled === true)

  const highlight = (y: number) => {
    'worklet'
    const index = rowAt(rows.get(), y)
    // For -1 the lookup yields undefined, so `none` is stored just the same.
    highlightedIndex.set(disabledRows[index] ? none : index)
  }

  const gesture = Gesture.Pan()
    .withTestId('menu-slide')
    .enabled(enabled && !isScreenReaderEnabled)
    .shouldCancelWhenOutside(false)
    .onBegin(({ y }) => highlight(y))
    .onUpdate(({ y }) => highlight(y))
    .onEnd((_event, isReleased) => {
      const index = highlightedIndex.get()
      // Gesture callbacks run as worklets, so the selection is passed to the React Native thread.
      if (isReleased && index !== none) scheduleOnRN(onSelectItem, index)
    })
    .onFinalize(() => {
      // Also runs when a touch never became a slide, which clears the highlight set in `onBegin`.
      // It follows `onEnd`, which still needs the index.
      highlightedIndex.set(none)
    })

  const handleRowLayout = (index: number, event: LayoutChangeEvent) => {
    const { y, height } = event.nativeEvent.layout
    // Copies the array, so that the shared value receives a new one instead of a change it would
    // not notice.
    const known = [...rows.get()]
    known[index] = { top: y, bottom: y + height }
    rows.set(known)
  }

  return { gesture, highlightedIndex, handleRowLayout }
}
