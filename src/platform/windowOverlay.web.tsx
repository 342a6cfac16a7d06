import { useLayoutEffect, useRef } from 'react'
import type { WindowOverlayProps } from './windowOverlay.types'

/** A popover is in the browser's top layer, so it is above the sheets of modal screens whatever their order. */
export function WindowOverlay({ blocksTouches, children }: WindowOverlayProps) {
  const layer = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => layer.current?.showPopover(), [])
  return (
    <div ref={layer} popover="manual" style={{ ...fill, pointerEvents: blocksTouches ? 'auto' : 'none' }}>
      {children}
    </div>
  )
}

const fill = {
  display: 'flex',
  width: '100%',
  height: '100%',
  border: 0,
  padding: 0,
  background: 'none',
} as const
