import { useState } from 'react'
import type { ScrollView } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import {
  type AnimatedRef,
  measure,
  scrollTo,
  useAnimatedReaction,
  useDerivedValue,
  useFrameCallback,
  useScrollOffset,
  useSharedValue,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

/** Dragging within this distance of the scroll view's edge scrolls the list. */
const EDGE = 72
/** Points per frame, at the very edge. */
const FASTEST_SCROLL = 10

type Options = {
  count: number
  rowHeight: number
  /** The scroll view around the list. It scrolls when a row is dragged to its edge. */
  scroller: AnimatedRef<ScrollView>
  onDragChange: ((isDragging: boolean) => void) | undefined
  onMove: (from: number, to: number) => void
}

export function useReorderDrag({ count, rowHeight, scroller, onDragChange, onMove }: Options) {
  const [drag, setDrag] = useState<{ from: number; to: number } | null>(null)
  const isHeld = useSharedValue(false)
  // Not reset on release: the row stays where it was dropped until it re-renders at its new position.
  const from = useSharedValue(0)
  const finger = useSharedValue({ translation: 0, screenY: 0 })
  const scrollAtStart = useSharedValue(0)
  const scrollOffset = useScrollOffset(scroller)

  /** The dragged row's offset within the list. */
  const top = useDerivedValue(() => {
    const moved = finger.get().translation + scrollOffset.get() - scrollAtStart.get()
    return Math.min(Math.max(from.get() * rowHeight + moved, 0), (count - 1) * rowHeight)
  })

  const moveTo = (to: number) => setDrag((current) => current && { ...current, to })
  useAnimatedReaction(
    () => (isHeld.get() ? Math.round(top.get() / rowHeight) : -1),
    (to, previous) => {
      if (to >= 0 && to !== previous) scheduleOnRN(moveTo, to)
    },
  )

  const scrollAtEdges = useFrameCallback(() => {
    const view = measure(scroller)
    if (!view || !isHeld.get()) return
    const { screenY } = finger.get()
    const above = Math.max(0, view.pageY + EDGE - screenY)
    const below = Math.max(0, screenY - (view.pageY + view.height - EDGE))
    const speed = (Math.min(below - above, EDGE) / EDGE) * FASTEST_SCROLL
    const hasRoom = speed < 0 ? top.get() > 0 : top.get() < (count - 1) * rowHeight
    if (speed !== 0 && hasRoom) scrollTo(scroller, 0, Math.max(0, scrollOffset.get() + speed), false)
  }, false)

  const start = (index: number) => {
    setDrag({ from: index, to: index })
    scrollAtEdges.setActive(true)
    onDragChange?.(true)
  }
  const end = (index: number, to: number) => {
    setDrag(null)
    scrollAtEdges.setActive(false)
    onDragChange?.(false)
    onMove(index, to)
  }

  /** Starts the drag as soon as the handle is touched. */
  const createGesture = (index: number) =>
    Gesture.Pan()
      .minDistance(0)
      .onBegin(({ absoluteY }) => {
        finger.set({ translation: 0, screenY: absoluteY })
        scrollAtStart.set(scrollOffset.get())
        from.set(index)
        isHeld.set(true)
        scheduleOnRN(start, index)
      })
      .onUpdate(({ translationY, absoluteY }) =>
        finger.set({ translation: translationY, screenY: absoluteY }),
      )
      .onFinalize(() => {
        scheduleOnRN(end, index, Math.round(top.get() / rowHeight))
        isHeld.set(false)
      })

  return { drag, top, createGesture }
}
