/*
 * Reads the assistant's stored conversations over REST, either as a list or one at a time with its
 * messages. Both reads go through one GET helper, which turns a failed status into a translated
 * error and hands back untyped JSON. The callers check that JSON themselves and reshape it: the
 * list drops entries without an id, while a single conversation gets ids filled in so that the
 * chat can show it.
 */
import type { KelmorFetch } from '@/transport/http/KelmorFetch'
import { isPlainRecord } from '@/transport/http/json'
import type { IntlObject } from '@wisp/intl'
import { mirrelMessages } from '../mirrelMessages'
import { recordsOf, textOf } from '../serverValues'
import type { MirrelChatMessage } from './mirrelRecords'

export type MirrelConversationSummary = {
  conversation_id: string
  title?: unknown
  /** In seconds. */
  last_updated_at?: unknown
}

export type MirrelConversation = { conversationId: string; messages: MirrelChatMessage[] }

/** What the reads need: a failure's message is shown to the user. */
type Services = { fetch: KelmorFetch; intl: IntlObject }

async function read({ fetch, intl }: Services, path: string): Promise<unknown> {
  const response = await fetch(path, { method: 'GET' })
  if (!response.ok) {
    throw new Error(intl.formatMessage(mirrelMessages.requestFailed, { status: response.status }))
  }
  return response.json()
}

export async function listMirrelConversations(services: Services): Promise<MirrelConversationSummary[]> {
  const answer = await read(services, '/v1/mirrel/conversations')
  // An answer that is no record gives an empty list here, whereas getMirrelConversation rejects
  // it.
  const conversations = isPlainRecord(answer) ? recordsOf(answer['conversations']) : undefined
  return (conversations ?? []).flatMap((one) => {
    const id = textOf(one['conversation_id'])
    return id ? [{ ...one, conversation_id: id }] : []
  })
}

/** Rejects without a message when the answer is no conversation. */
export async function getMirrelConversation(services: Services, id: string): Promise<MirrelConversation> {
  // Encoding keeps the id within one path segment: "a/b" is requested as "a%2Fb".
  const answer = await read(services, `/v1/mirrel/conversations/${encodeURIComponent(id)}`)
  if (!isPlainRecord(answer) || !Array.isArray(answer['messages'])) throw new Error()
  return {
    conversationId: textOf(answer['conversation_id']) || id,
    messages: (recordsOf(answer['messages']) ?? []).map((message, index) => ({
      id: textOf(message['message_id']) || `message-${index}`,
      role: textOf(message['role']),
      content: textOf(message['content']),
      status: 'completed',
      toolCalls: recordsOf(message['tool_calls']),
      canvas: recordsOf(message['canvas']),
    })),
  }
}
