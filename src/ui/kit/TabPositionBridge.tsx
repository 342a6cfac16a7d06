import { useEffect } from 'react'

type TabPositionBridgeProps<Position> = {
  position: Position
  handlePosition: (position: Position | null) => void
}

/** Stands where a pager would draw its tabs, and hands its position to whoever draws them elsewhere. */
export function TabPositionBridge<Position>({ position, handlePosition }: TabPositionBridgeProps<Position>) {
  useEffect(() => {
    handlePosition(position)
    return () => handlePosition(null)
  }, [position, handlePosition])
  return null
}
