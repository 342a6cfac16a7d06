import { act, fireEvent } from '@testing-library/react-native'
import type { ReactTestInstance } from 'react-test-renderer'

type Selection = { start: number; end: number }

/** How many keys the app hears of at once, how many it is behind, and whether the caret is reported before the text. */
export const typingPaces = [1, 2, 3, 9].flatMap((atOnce) =>
  [0, 1, 2].flatMap((behind) => [false, true].map((isCaretFirst) => ({ atOnce, behind, isCaretFirst }))),
)
export type TypingPace = (typeof typingPaces)[number]

/**
 * The phone's own side of a text input. It changes at once and reports each key as a text and a caret, which the app
 * hears later and in one task. It takes a text from the app only once the app has heard of every key.
 */
export function createPhoneTextField(
  input: () => ReactTestInstance,
  { atOnce = 1, behind = 0, isCaretFirst = false }: Partial<TypingPace> = {},
) {
  let text = ''
  let selection: Selection = { start: 0, end: 0 }
  const reports: (() => void)[] = []

  const takeFromApp = () => {
    const { value, selection: wanted } = input().props as { value: string; selection?: Selection }
    // Without a position of the app's, Android keeps the caret at the same part of the text's length.
    const caret = text ? Math.floor((selection.end * value.length) / text.length) : value.length
    selection = wanted ?? (value === text ? selection : { start: caret, end: caret })
    text = value
  }
  takeFromApp()

  const report = (...events: (() => void)[]) => reports.push(() => events.forEach((tell) => tell()))
  const tellSelection = (now: Selection) => () =>
    fireEvent(input(), 'selectionChange', { nativeEvent: { selection: now } })

  const phone = {
    /** Types or pastes a text over the selection; "⌫" deletes. The app does not hear of it yet. */
    enter(key: string) {
      const { start, end } = selection
      const isDeletion = key === '⌫'
      const from = isDeletion && start === end ? Math.max(0, start - 1) : start
      const inserted = isDeletion ? '' : key
      const [before, now] = [text, text.slice(0, from) + inserted + text.slice(end)]
      const caret = from + inserted.length
      text = now
      selection = { start: caret, end: caret }
      if (before === now) return
      const tellText = () => {
        fireEvent(input(), 'change', { nativeEvent: { text: now, selection: { start: caret, end: caret } } })
        fireEvent.changeText(input(), now)
      }
      const tellCaret = tellSelection(selection)
      // Android gives up the selection before it replaces the selected text.
      if (start < end) report(tellSelection({ start: end, end }), tellText, tellCaret)
      else report(...(isCaretFirst ? [tellCaret, tellText] : [tellText, tellCaret]))
    },
    select(start: number, end = start) {
      selection = { start, end }
      report(tellSelection(selection))
    },
    /** Lets the app hear of the next reports, all within one task, and render. */
    deliver(count = reports.length) {
      act(() => reports.splice(0, count).forEach((tell) => tell()))
      if (reports.length === 0) takeFromApp()
    },
    type(keys: string) {
      Array.from(keys).forEach((key, index) => {
        phone.enter(key)
        if (index >= behind && (index - behind) % atOnce === atOnce - 1) phone.deliver(atOnce)
      })
      phone.deliver()
    },
    read: () => ({ text, ...selection }),
  }
  return phone
}
