/*
 * Checks how a card splits its style between the outer and the inner view, and when a placeholder
 * shows its pulsing overlay.
 */
import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { ThemeProvider } from '../theme/ThemeProvider'
import { dsSemanticColors } from '../tokens2026/dsSemanticColors'
import { DSCard } from './DSCard'
import { LumoSkeleton } from './LumoSkeleton'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outside variables only if
 * their names begin with "mock". The value is read at each call, so a test can change it between
 * renders.
 */
let mockIsMotionReduced = false
jest.mock('@/platform/accessibility', () => ({
  ...jest.requireActual('@/platform/accessibility'),
  useReducedMotion: () => mockIsMotionReduced,
}))

const { background } = dsSemanticColors.light

// The third value is the inner radius, the outer one less the border: 12 - 1 = 11 for 'default'.
// With no radius in the style, 19 comes from the frame's own 20.
test.each([
  ['default', { borderRadius: 12 }, 11, background.surface],
  ['dashed', { borderRadius: 12 }, 10.5, 'transparent'],
  ['inset', { borderRadius: 12 }, 12, background.fill],
  ['default', {}, 19, background.surface],
  ['dashed', { borderRadius: 0, backgroundColor: 'red' }, 0, 'red'],
] as const)('a %s card styled %j clips its content at its corners', (variant, style, innerRadius, color) => {
  render(<DSCard variant={variant} style={[style, { padding: 20, margin: 16 }]} testID="card" />, {
    wrapper: ThemeProvider,
  })
  const card = screen.getByTestId('card')
  const inner = card.children[0]
  // A child can also be a string; this check narrows the type for the lines below.
  if (typeof inner !== 'object') throw new Error('no inner view')
  expect(StyleSheet.flatten(card.props.style)).toMatchObject({ margin: 16, backgroundColor: color })
  expect(card).not.toHaveStyle({ padding: 20 })
  expect(StyleSheet.flatten(inner.props.style)).toMatchObject({
    padding: 20,
    borderRadius: innerRadius,
    overflow: 'hidden',
    backgroundColor: color,
  })
})

test('a placeholder pulses only with shimmer, and never with reduced motion', () => {
  const countPulses = (shimmer: boolean, reduced: boolean) => {
    mockIsMotionReduced = reduced
    const { unmount } = render(<LumoSkeleton shimmer={shimmer} />, { wrapper: ThemeProvider })
    const count = screen.queryAllByTestId('lumo-skeleton-shimmer').length
    // Automatic cleanup comes only after the whole test, so each count removes its own tree.
    unmount()
    return count
  }
  expect([countPulses(false, false), countPulses(true, false), countPulses(true, true)]).toEqual([0, 1, 0])
})
