/*
 * Renders the prompt in its different states, presses every button it finds and compares the
 * handlers' call counts with the expected row. A row therefore checks both which buttons exist and
 * whether they react.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import {
  StoredSessionPromptContent,
  type StoredSessionPromptContentProps,
} from './StoredSessionPromptContent'

const actions = { onContinue: jest.fn(), onRetry: jest.fn(), onUseAnotherAccount: jest.fn() }

/**
 * The mocks are shared by all rows, so their counts are cleared first. The result follows the key
 * order of actions: [0, 1, 1] means no continue, one retry and one request for another account.
 */
function show(props: Partial<StoredSessionPromptContentProps>) {
  jest.clearAllMocks()
  const defaults = { errorKind: null, email: 'ada@tillbook.test', isPendingAction: false, ...actions }
  render(<StoredSessionPromptContent gateMode="prompt" {...defaults} {...props} />, {
    wrapper: ThemeProvider,
  })
  const buttons = screen.queryAllByRole('button')
  for (const button of buttons) fireEvent.press(button)
  return Object.values(actions).map(({ mock }) => mock.calls.length)
}

test.each([
  [{}, 'Continue as ada@tillbook.test', [1, 0, 1]],
  [{ gateMode: 'checking' }, 'Checking your session…', [0, 0, 0]],
  [{ gateMode: 'error', errorKind: 'transient' }, 'We couldn’t confirm this session.', [0, 1, 1]],
  [{ gateMode: 'error', errorKind: 'terminal' }, 'This saved session can’t be used anymore.', [0, 0, 1]],
  [{ isPendingAction: true }, 'Continue as ada@tillbook.test', [0, 0, 0]],
] as const)('%j shows "%s" with the matching actions', (props, text, pressed) => {
  expect(show(props)).toEqual(pressed)
  expect(screen.getByText(text)).toBeOnTheScreen()
})
