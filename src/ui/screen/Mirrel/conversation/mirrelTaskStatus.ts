import type { MessageDescriptor } from '@wisp/intl'
import { mirrelMessages } from '../mirrelMessages'
import { recordsOf, textOf } from '../serverValues'
import type { MirrelChatMessage } from './mirrelRecords'
import type { MirrelTaskStatus } from './useMirrelSendMessageMutation'

/** The pause between a task's status and the next request for it. */
export const MIRREL_POLL_INTERVAL_MS = 1000

/** With any other status, known or not, the task goes on. */
export const MIRREL_FINAL_STATUSES: ReadonlySet<string | null> = new Set([
  'completed',
  'input_required',
  'requires_human_input',
  'failed',
  'cancelled',
  'not_found',
  'error',
  'something_went_wrong',
])

const approvalStatuses = new Set(['input_required', 'requires_human_input'])

type FormatMessage = (text: MessageDescriptor) => string

/** The reply as far as the task has come. */
export function toReply(id: string, task: MirrelTaskStatus, format: FormatMessage): MirrelChatMessage {
  const status = textOf(task.status)
  const answer = textOf(task.message)
  const note = answer && approvalStatuses.has(status) && format(mirrelMessages.approvalFlowsUnsupported)
  const fallback = status === 'processing' ? mirrelMessages.working : mirrelMessages.noResponseReturned
  return {
    id,
    role: 'assistant',
    content: [answer, note].filter(Boolean).join('\n\n') || textOf(task.tool_summary) || format(fallback),
    status,
    toolCalls: recordsOf(task.tool_calls),
    canvas: recordsOf(task.canvas),
  }
}
