import { createStore } from '@/storage/createStore'

/** Each increment asks the assistant's tab for a new conversation. */
const store = createStore({ newConversationRequestId: 0 })
let latestHandledId = 0

export function requestNewMirrelConversation(): void {
  store.set({ newConversationRequestId: store.getState().newConversationRequestId + 1 })
}

export const useNewConversationRequestId = () =>
  store.useSelector(({ newConversationRequestId }) => newConversationRequestId)

/** Whether the request is new. Kept outside React: a tab that opens again must not repeat an old one. */
export function takeNewConversationRequest(id: number): boolean {
  const isNew = id > latestHandledId
  latestHandledId = id
  return isNew
}
