/*
 * Flips blocksTouches from true to false on one mounted overlay and checks the pointerEvents style
 * of its root each time, so the change must work without a remount.
 */
import { render, screen } from '@testing-library/react-native'
import { Modal, Text } from 'react-native'
import { WindowOverlay } from './windowOverlay'

test('once it stops blocking touches, they reach the app beneath', () => {
  const overlay = (blocksTouches: boolean) => (
    <WindowOverlay blocksTouches={blocksTouches}>
      <Text>Switched</Text>
    </WindowOverlay>
  )
  const { rerender } = render(overlay(true))
  expect(screen.root).not.toHaveStyle({ pointerEvents: 'none' })
  rerender(overlay(false))
  expect(screen.root).toHaveStyle({ pointerEvents: 'none' })
  // A native modal takes all touches, whatever the style of its content.
  expect(screen.UNSAFE_queryByType(Modal)).toBeNull()
})
