import { useEffect } from 'react'

type TabPositionBridgeProps<Position> = {
  position: Position
  handlePosition: (position: Position | null) => void
}

/** Rendered in place of a pager's tab bar; passes the pager's position to a tab bar that is rendered elsewhere. */
export function TabPositionBridge<Position>({ position, handlePosition }: TabPositionBridgeProps<Position>) {
  useEffect(() => {
    handlePosition(position)
    return () => handlePosition(null)
  }, [position, handlePosition])
  return null
}
