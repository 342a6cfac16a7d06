import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Modal, Text } from 'react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import LumoModal from '@/design-system/modal/LumoModal'
import { renderScreen } from '@/testing/renderScreen'
import LumoButton from '@/ui/kit/LumoButton'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import { FailureScreen } from './FailureScreen'
import { FlowPage } from './FlowPage'

const send = jest.fn()
afterEach(() => jest.restoreAllMocks())

function Review() {
  const [hasModal, setHasModal] = useState(false)
  return (
    <FlowPage footer={<LumoButton size="large" label="Send" onPress={send} />}>
      <Text onPress={() => setHasModal(!hasModal)}>Modal</Text>
      <LumoModal visible={hasModal} />
    </FlowPage>
  )
}

function Question() {
  const [isVisible, setIsVisible] = useState(false)
  const answer = () => {
    setIsVisible(false)
    send()
  }
  return (
    <>
      <Text onPress={() => setIsVisible(true)}>Ask</Text>
      <LumoConfirmDialog isVisible={isVisible} confirmText="Send" onConfirm={answer} onDismiss={answer} />
    </>
  )
}

const keepClosedModals = () =>
  jest.spyOn(Modal.prototype, 'render').mockImplementation(function (this: Modal) {
    return this.props.children
  })

/** `fireEvent` alone would not ask the views around the button, which may claim the touch. */
function tap(button: ReactTestInstance) {
  for (let view: ReactTestInstance | null = button; view; view = view.parent) {
    if (view.props['onStartShouldSetResponderCapture']?.()) return
  }
  fireEvent.press(button)
}

/** Waits each of these times and then taps. Returns how many taps have counted. */
function countTaps(...delays: number[]) {
  send.mockClear()
  for (const delay of delays) {
    act(() => jest.advanceTimersByTime(delay))
    tap(screen.getByText('Send'))
  }
  return send.mock.calls.length
}

test('the button takes no tap in the half second after its page has opened or a modal above it has closed', async () => {
  await renderScreen(<Review />)
  expect(countTaps(0, 300)).toBe(0)
  expect(countTaps(300)).toBe(1)

  fireEvent.press(screen.getByText('Modal'))
  // Whoever can tap the button sees it, even if a modal never reports that it has closed.
  expect(countTaps(600)).toBe(1)
  fireEvent.press(screen.getByText('Modal'))
  expect(countTaps(0, 450)).toBe(0)
  expect(countTaps(100)).toBe(1)
})

test('nor do the buttons of a failure', async () => {
  await renderScreen(<FailureScreen title="Failed" closeLabel="Send" onClose={send} />)
  expect([countTaps(0, 450), countTaps(100)]).toEqual([0, 1])
})

test.each([
  ['at each opening', () => {}],
  // As an iPhone does when the password form had already hidden the dialog.
  ['also if it stays mounted while closed', keepClosedModals],
])('nor do those of a dialog, %s', async (_name, prepare) => {
  prepare()
  await renderScreen(<Question />)
  for (let opening = 0; opening < 2; opening++) {
    fireEvent.press(screen.getByText('Ask'))
    expect([countTaps(0, 450), countTaps(100)]).toEqual([0, 1])
  }
})
