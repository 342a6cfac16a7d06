import { createStore } from '@/storage/createStore'

/** Counts the requests; the assistant's screen starts anew with each. */
export const mirrelConversationRequests = createStore(0)

export function requestNewMirrelConversation(): void {
  mirrelConversationRequests.set(mirrelConversationRequests.getState() + 1)
}
