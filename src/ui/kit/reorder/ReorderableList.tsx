/*
 * Lays out rows of equal height at absolute offsets and lets the user move one by drag, arrow key
 * or accessibility action. `useReorderDrag` owns the drag: `drag` holds the row's first and
 * current index, and `top` its offset under the finger. Until the drop `items` stays as it is, and
 * the other rows glide to their places in a preview order. The caller owns the real order: drags
 * and steps both end in `onMove`, and the rows settle where the new `items` put them.
 */
import type { KeyboardEvent, PointerEvent, ReactNode } from 'react'
import { type AccessibilityActionEvent, type ScrollView, StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, {
  type AnimatedRef,
  type SharedValue,
  useAnimatedStyle,
  withTiming,
} from 'react-native-reanimated'
import { SHADOW_PILL } from '@/design-system/tokens2026/constants'
import { MOTION } from '@/design-system/tokens2026/motion'
import { useIntl } from '@wisp/intl'
import { moveItem } from './moveItem'
import { reorderMessages } from './reorderMessages'
import { useReorderDrag } from './useReorderDrag'

/**
 * An item is its own React key and is looked up with `indexOf`, so the same string must not occur
 * twice.
 */
type Props<Item extends string> = {
  items: readonly Item[]
  /** All rows have the same height. */
  rowHeight: number
  /** The row must render `handle`, which is what the user drags. */
  renderItem: (item: Item, handle: ReactNode) => ReactNode
  handleIcon: ReactNode
  getHandleLabel: (item: Item) => string
  /** Also called when an item is dropped at its original position. */
  onMove: (from: number, to: number) => void
  /**
   * Gets true when a drag starts and false just before `onMove`; steps by key or accessibility
   * action do not call it.
   */
  onDragChange?: (isDragging: boolean) => void
  /**
   * Must be the ref of the scroll view around the list, since its scroll offset is part of the
   * dragged row's position.
   */
  scroller: AnimatedRef<ScrollView>
}

/** A list inside a scroll view, reorderable by dragging or with the arrow keys. */
export function ReorderableList<Item extends string>({
  items,
  rowHeight,
  renderItem,
  handleIcon,
  getHandleLabel,
  onMove,
  onDragChange,
  scroller,
}: Props<Item>) {
  const { drag, top, createGesture } = useReorderDrag({
    count: items.length,
    rowHeight,
    scroller,
    onDragChange,
    onMove,
  })
  // The order that a drop would give now. With a, b, c at a height of 52 and a dragged from 0 to
  // 2, it is b, c, a: b glides to 0 and c to 52, which leaves the last place free.
  const shown = drag ? moveItem(items, drag.from, drag.to) : items
  // A step past either end is ignored, so `onMove` gets only valid indexes.
  const step = (from: number, by: number) => {
    const to = from + by
    if (to >= 0 && to < items.length) onMove(from, to)
  }
  return (
    <View style={{ height: items.length * rowHeight }}>
      {items.map((item, index) => (
        <ReorderableRow
          key={item}
          top={drag?.from === index ? top : shown.indexOf(item) * rowHeight}
          height={rowHeight}
        >
          {renderItem(
            item,
            <GestureDetector gesture={createGesture(index)}>
              <DragHandle label={getHandleLabel(item)} onStep={(by) => step(index, by)}>
                {handleIcon}
              </DragHandle>
            </GestureDetector>,
          )}
        </ReorderableRow>
      ))}
    </View>
  )
}

type RowProps = {
  /** A shared value while the row is dragged, so that it follows the finger. */
  top: number | SharedValue<number>
  height: number
  children: ReactNode
}

function ReorderableRow({ top, height, children }: RowProps) {
  const style = useAnimatedStyle(() => {
    const isDragged = typeof top !== 'number'
    // Easing back to 0 keeps a released row above its neighbors while it settles.
    return {
      zIndex: isDragged ? 1 : withTiming(0, MOTION.standard),
      transform: [
        { translateY: isDragged ? top.get() : withTiming(top, MOTION.standard) },
        { scale: withTiming(isDragged ? 1.02 : 1, MOTION.quick) },
      ],
    }
  })
  return (
    <Animated.View style={[styles.row, { height }, typeof top !== 'number' && SHADOW_PILL, style]}>
      {children}
    </Animated.View>
  )
}

type HandleProps = { label: string; onStep: (by: number) => void; children: ReactNode }

function DragHandle({ label, onStep, children }: HandleProps) {
  const intl = useIntl()
  // `collapsable={false}` keeps the native view, which the gesture detector around it needs to
  // attach to.
  return (
    <View
      collapsable={false}
      accessible
      focusable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityActions={[
        { name: 'up', label: intl.formatMessage(reorderMessages.moveUp) },
        { name: 'down', label: intl.formatMessage(reorderMessages.moveDown) },
      ]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        onStep(nativeEvent.actionName === 'up' ? -1 : 1)
      }
      {...browserEvents(onStep)}
      style={styles.handle}
    >
      {children}
    </View>
  )
}

/** Event handlers that only fire in a browser. */
const browserEvents = (onStep: (by: number) => void): object => ({
  // Otherwise a sheet around the list would be dragged too.
  onPointerDown: (event: PointerEvent<HTMLElement>) => event.stopPropagation(),
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    // Other keys return before `preventDefault`, so Tab still leaves the handle; the arrows would
    // otherwise scroll as well.
    const by = { ArrowUp: -1, ArrowDown: 1 }[event.key]
    if (!by) return
    event.preventDefault()
    // Read now, because `currentTarget` is no longer set when the next frame runs.
    const handle = event.currentTarget
    onStep(by)
    // Moving an element in the DOM drops its focus.
    requestAnimationFrame(() => handle.focus())
  },
})

const styles = StyleSheet.create({
  row: { position: 'absolute', top: 0, left: 0, right: 0 },
  handle: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
})
