import { createPortal } from 'react-dom'
import type { WindowOverlayProps } from './windowOverlay.types'

// Above the sheets in which modal screens open.
const zIndex = 20_000

export function WindowOverlay({ blocksTouches, children }: WindowOverlayProps) {
  const pointerEvents = blocksTouches ? 'auto' : 'none'
  return createPortal(
    <div style={{ position: 'fixed', inset: 0, display: 'flex', zIndex, pointerEvents }}>{children}</div>,
    document.body,
  )
}
