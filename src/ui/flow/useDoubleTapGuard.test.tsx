import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import LumoModal from '@/design-system/modal/LumoModal'
import { renderScreen } from '@/testing/renderScreen'
import LumoButton from '@/ui/kit/LumoButton'
import { FlowPage } from './FlowPage'

const send = jest.fn()

function Review() {
  const [hasModal, setHasModal] = useState(false)
  return (
    <FlowPage footer={<LumoButton size="large" label="Send" onPress={send} />}>
      <Text onPress={() => setHasModal(!hasModal)}>Modal</Text>
      <LumoModal visible={hasModal} />
    </FlowPage>
  )
}

/** `fireEvent` alone would not ask the views around the button, which may claim the touch. */
function tap(button: ReactTestInstance) {
  for (let view: ReactTestInstance | null = button; view; view = view.parent) {
    if (view.props['onStartShouldSetResponderCapture']?.()) return
  }
  fireEvent.press(button)
}

test('the button takes no tap in the half second after its page has opened or a modal above it has closed', async () => {
  await renderScreen(<Review />)
  const countTaps = (...delays: number[]) => {
    send.mockClear()
    for (const delay of delays) {
      act(() => jest.advanceTimersByTime(delay))
      tap(screen.getByText('Send'))
    }
    return send.mock.calls.length
  }
  expect(countTaps(0, 300)).toBe(0)
  expect(countTaps(300)).toBe(1)

  fireEvent.press(screen.getByText('Modal'))
  // Whoever can tap the button sees it, even if a modal never reports that it has closed.
  expect(countTaps(600)).toBe(1)
  fireEvent.press(screen.getByText('Modal'))
  expect(countTaps(0, 450)).toBe(0)
  expect(countTaps(100)).toBe(1)
})
