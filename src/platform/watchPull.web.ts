export type PullListener = {
  /** How far the finger or the mouse is below where it started. */
  onMove: (distance: number) => void
  /** The distance is 0 for a pull that was cancelled. */
  onEnd: (distance: number) => void
}

/** The first movement of this length decides whether a touch is a pull. */
const SLOP = 10
/** A touch that rests this long on a chart scrubs it, in whatever direction it then moves. */
const HOLD_MS = 150

type Point = { clientX: number; clientY: number }
type Touch = { x: number; y: number; holdsAt: number; distance: number | null }

/**
 * Reports downward drags that start while `scroller` is at its top. Returns the function that stops watching.
 * It uses touch and mouse events, because a browser cancels the pointer events of a finger that may scroll.
 */
export function watchPull(scroller: HTMLElement, { onMove, onEnd }: PullListener): () => void {
  let touch: Touch | null = null

  const start = (event: Event, { clientX, clientY }: Point) => {
    const gesture = findGesture(event.target, scroller)
    if (scroller.scrollTop > 0 || gesture === 'none') return
    touch = {
      x: clientX,
      y: clientY,
      holdsAt: gesture ? event.timeStamp + HOLD_MS : Infinity,
      distance: null,
    }
  }

  const move = (event: Event, { clientX, clientY }: Point) => {
    if (!touch) return
    const [across, down] = [Math.abs(clientX - touch.x), clientY - touch.y]
    if (touch.distance === null) {
      if (Math.hypot(across, down) < SLOP) return
      if (down <= across || event.timeStamp >= touch.holdsAt) {
        touch = null
        return
      }
      // A scroll event ends the pressed state and the long press of the row under the finger.
      scroller.dispatchEvent(new Event('scroll'))
    }
    if (event.cancelable) event.preventDefault()
    getSelection()?.removeAllRanges()
    touch.distance = Math.max(0, down)
    onMove(touch.distance)
  }

  const end = (event: Event) => {
    const distance = touch?.distance ?? null
    touch = null
    if (distance === null) return
    swallowClick()
    onEnd(event.type === 'touchend' || event.type === 'mouseup' ? distance : 0)
  }

  const watching = new AbortController()
  const options = { signal: watching.signal, capture: true }
  const passive = { ...options, passive: true }
  scroller.addEventListener('mousedown', (event) => event.button === 0 && start(event, event), options)
  window.addEventListener('mousemove', (event) => move(event, event), options)
  window.addEventListener('mouseup', end, options)
  // Dragging a link or an image away would end the mouse events.
  scroller.addEventListener('dragstart', (event) => touch && event.preventDefault(), options)
  scroller.addEventListener(
    'touchstart',
    (event) => (event.touches.length === 1 ? start(event, event.touches[0]!) : end(event)),
    passive,
  )
  scroller.addEventListener('touchmove', (event) => move(event, event.touches[0]!), {
    ...options,
    passive: false,
  })
  scroller.addEventListener('touchend', end, passive)
  scroller.addEventListener('touchcancel', end, passive)
  return () => watching.abort()
}

/** The `touch-action` of the gesture detector or text field that the touch started in, if any. */
function findGesture(target: EventTarget | null, scroller: HTMLElement): string | null {
  let element = target instanceof Element ? target : null
  for (; element && element !== scroller; element = element.parentElement) {
    if (element.matches('input, textarea')) return 'none'
    const { touchAction } = getComputedStyle(element)
    if (touchAction !== 'auto' && touchAction !== 'manipulation') return touchAction
  }
  return null
}

/** A mouse that is released over the row where it went down clicks it, however far it has moved. */
function swallowClick(): void {
  const swallow = (event: Event) => {
    event.stopPropagation()
    event.preventDefault()
  }
  window.addEventListener('click', swallow, true)
  setTimeout(() => window.removeEventListener('click', swallow, true))
}
