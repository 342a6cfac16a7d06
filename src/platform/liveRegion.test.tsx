/*
 * Rerenders one form through a fixed series of props and compares the texts announced on each
 * platform with the expected list, order included.
 */
import { render } from '@testing-library/react-native'
import { AccessibilityInfo, Platform, Text } from 'react-native'
import { LiveRegion, LiveText } from './liveRegion'

const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')

function Form({ problem, fee }: { problem?: string; fee: string }) {
  return (
    <>
      <LiveText>
        The fee is {fee}. <Text onPress={() => undefined}>Refresh</Text>
      </LiveText>
      {problem && (
        <LiveRegion text={problem}>
          <Text>{problem}</Text>
        </LiveRegion>
      )}
    </>
  )
}

// Android reads live regions itself, and would say everything twice.
test.each([
  ['ios', ['The fee is $1. Refresh', 'Too much', 'The fee is $2. Refresh', 'Too much']],
  ['android', []],
] as const)('on %s, what appears or changes is announced: %j', (system, announced) => {
  jest.replaceProperty(Platform, 'OS', system)
  // Both cases share the spy, so calls left from the first would be counted in the second.
  announce.mockClear()
  const { rerender } = render(<Form fee="$1" />)
  rerender(<Form fee="$1" problem="Too much" />)
  // The problem is unchanged here, so only the fee may be spoken.
  rerender(<Form fee="$2" problem="Too much" />)
  // Unmounting the region forgets its last text, so "Too much" is announced again on return.
  rerender(<Form fee="$2" />)
  rerender(<Form fee="$2" problem="Too much" />)
  expect(announce.mock.calls.map(([text]) => text)).toEqual(announced)
})
