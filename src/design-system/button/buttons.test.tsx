/*
 * Renders the button, the action chip and the icon button inside the theme provider and checks
 * what they show, announce and do on a press. Expected colours are read from the light token
 * table, so a new token value passes while a component that picks another token fails.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { ThemeProvider } from '../theme/ThemeProvider'
import { dsSemanticColors } from '../tokens2026/dsSemanticColors'
import { ActionChip } from './ActionChip'
import { DSButton, type DSButtonProps } from './DSButton'
import { IconButton2026 } from './IconButton2026'

// Jest's window has a font scale of 2.
jest.mock('@/platform/accessibility', () => ({
  ...jest.requireActual('@/platform/accessibility'),
  useFontScale: () => 1,
}))

const { button, text } = dsSemanticColors.light
/**
 * The query looks for the name 'Pay', so props that replace the label would make it throw. The
 * style is flattened because later entries of a style array override earlier ones.
 */
const renderButton = (props: Partial<DSButtonProps>) => {
  render(<DSButton label="Pay" {...props} />, { wrapper: ThemeProvider })
  const element = screen.getByRole('button', { name: 'Pay' })
  return { element, style: StyleSheet.flatten(element.props.style) }
}

// Each row holds a name, the props, the presses that get through, the background and the announced
// state. Loading blocks presses as disabling does, but keeps the default background.
test.each([
  ['at rest', {}, 1, button.primary.background.default, { disabled: false, busy: false }],
  ['loading', { isLoading: true }, 0, button.primary.background.default, { disabled: true, busy: true }],
  ['disabled', { enabled: false }, 0, button.primary.background.disabled, { disabled: true, busy: false }],
])('a button %s', (_, props, presses, backgroundColor, state) => {
  const onPress = jest.fn()
  const { element, style } = renderButton({ ...props, onPress })
  fireEvent.press(element)
  expect(onPress).toHaveBeenCalledTimes(presses)
  expect(style.backgroundColor).toBe(backgroundColor)
  expect(element.props.accessibilityState).toMatchObject(state)
  // Laid out while loading too: the button keeps its size.
  expect(screen.getByText('Pay')).toBeOnTheScreen()
})

test('style sets the position and shape of a button, but not its colours or padding', () => {
  const { style } = renderButton({
    size: 'large',
    contentPaddingVertical: 0,
    style: { backgroundColor: 'red', paddingHorizontal: 1, borderRadius: 4, marginTop: 8 },
  })
  // 'red' and the padding of 1 are dropped, while the radius of 4 and the margin of 8 survive. The
  // vertical padding of 0 must count as a given value.
  expect(style).toMatchObject({
    backgroundColor: button.primary.background.default,
    paddingHorizontal: 48,
    paddingVertical: 0,
    borderRadius: 4,
    marginTop: 8,
  })
})

// The second row sets both flags: the disabled colour wins over the critical one.
test.each([
  [{ isDestructive: true }, text.critical],
  [{ isDestructive: true, disabled: true }, button.secondary.text.disabled],
])('an action chip with %j has the matching text colour', (props, color) => {
  render(<ActionChip label="Refund" {...props} />, { wrapper: ThemeProvider })
  expect(screen.getByText('Refund')).toHaveStyle({ color })
})

test('a disabled icon button is announced as disabled and does nothing', () => {
  const onPress = jest.fn()
  render(<IconButton2026 accessibilityLabel="Copy" icon={<></>} disabled active onPress={onPress} />, {
    wrapper: ThemeProvider,
  })
  const element = screen.getByRole('button', { name: 'Copy', disabled: true, selected: true })
  fireEvent.press(element)
  expect(onPress).not.toHaveBeenCalled()
})
