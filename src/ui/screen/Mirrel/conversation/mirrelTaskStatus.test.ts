/*
 * Checks which text a reply shows for a task's status and fields, by passing each row through
 * toReply.
 */
import { createTestIntl } from '@wisp/intl/createTestIntl'
import { toReply } from './mirrelTaskStatus'
import type { MirrelTaskStatus } from './useMirrelSendMessageMutation'

const format = createTestIntl().formatMessage
const note = 'Approval flows are not supported in mobile Mirrel v1.'

// The rows fix the order of the fallbacks: message, tool summary, then a general text. The
// approval note joins a message but not a summary.
test.each([
  ['processing', {}, 'Gleaning...'],
  ['processing', { tool_summary: 'Reading' }, 'Reading'],
  ['completed', { message: 'Done', tool_summary: 'Reading' }, 'Done'],
  ['failed', {}, 'No response was returned.'],
  ['input_required', { message: 'May I?' }, `May I?\n\n${note}`],
  ['requires_human_input', { tool_summary: 'Waiting' }, 'Waiting'],
  ['something new', {}, 'No response was returned.'],
])('%s with %j reads "%s"', (status, fields, content) => {
  expect(toReply('assistant-1', { status, ...fields } as MirrelTaskStatus, format).content).toBe(content)
})
