/*
 * Renders a modal under `ScreenAboveModals` and flips that context, to check what `useStepAside`
 * sends to the native view. The mocked `setNativeProps` records the calls in order, so hiding,
 * returning and staying closed can each be told apart.
 */
import { render, screen } from '@testing-library/react-native'
import { Modal, Platform, Text } from 'react-native'
import { TestPhone } from '../testing'
import LumoModal from './LumoModal'
import { ScreenAboveModals } from './useStepAside'

test('on iOS, a modal is hidden while a screen is above it, keeps its content, and comes back unless it was closed', () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  const setNativeProps = jest.fn()
  Object.assign(Modal.prototype, { setNativeProps })
  const draw = (isCovered: boolean, visible = true) => (
    <ScreenAboveModals value={isCovered}>
      <LumoModal visible={visible} animationType="fade">
        <Text>Typed</Text>
      </LumoModal>
    </ScreenAboveModals>
  )
  const { rerender } = render(draw(false), { wrapper: TestPhone })
  rerender(draw(true))
  expect(screen.getByText('Typed')).toBeOnTheScreen()
  rerender(draw(false))
  expect(setNativeProps.mock.calls).toEqual([
    [{ visible: false, animationType: 'none' }],
    [{ visible: true, animationType: 'fade' }],
  ])

  // Closing the modal while it is covered runs the effect's cleanup, but `comeBack` then sees
  // `visible` as false and sends nothing. So the one call left is the hiding.
  setNativeProps.mockClear()
  rerender(draw(true))
  rerender(draw(true, false))
  rerender(draw(false, false))
  expect(setNativeProps.mock.calls).toEqual([[expect.objectContaining({ visible: false })]])
})
