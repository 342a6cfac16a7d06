import { createStore } from '@/storage/createStore'

/** A counter: each increment makes the assistant's screen start a new conversation. */
export const mirrelConversationRequests = createStore(0)

export function requestNewMirrelConversation(): void {
  mirrelConversationRequests.set(mirrelConversationRequests.getState() + 1)
}
