/*
 * Checks that the pressed tint replaces the caller's white background on iOS while pressed, and
 * that it stays white when not pressed or on Android.
 */
import { render, screen } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { wispColor } from '../classic/wispColor'
import { ThemeProvider } from '../theme/ThemeProvider'
import { LumoPressable } from './LumoPressable'

const pressed = wispColor('color.background.form.pressed', false)

test.each([
  ['ios', true, pressed],
  ['ios', false, 'white'],
  ['android', true, 'white'],
] as const)('on %s, while pressed is %s, the background is %s', (system, isPressed, backgroundColor) => {
  // Must come before `render`, because the component reads `Platform.OS` while rendering.
  jest.replaceProperty(Platform, 'OS', system)
  render(
    <LumoPressable
      testID="row"
      testOnly_pressed={isPressed}
      ios_pressedColor="color.background.form.pressed"
      style={{ backgroundColor: 'white' }}
    />,
    { wrapper: ThemeProvider },
  )
  expect(screen.getByTestId('row')).toHaveStyle({ backgroundColor })
})
