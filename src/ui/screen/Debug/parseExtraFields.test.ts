/*
 * Checks which pasted texts `readAcfContext` accepts as a context, and which of its two problems
 * it reports for the others.
 */
import { readAcfContext } from './parseExtraFields'

// In the second row the curly quotes survive inside the value: the text is valid JSON already, and
// quotes are straightened only after a strict parse has failed.
test.each([
  ['{“action”: “login”}', { action: 'login' }],
  ['{"action": "say “hi”"}', { action: 'say “hi”' }],
  [JSON.stringify('{"action":"login"}'), { action: 'login' }],
])('%s is a context', (text, context) => {
  expect(readAcfContext(text)).toEqual({ context })
})

test.each([
  ['[]', /must be an object/],
  ['null', /must be an object/],
  ['{"action": 1}', /must be an object/],
  ['{action', /is not valid JSON \(.+\)/],
])('%s is refused', (text, problem) => {
  expect(readAcfContext(text)).toEqual({ problem: expect.stringMatching(problem) })
})
