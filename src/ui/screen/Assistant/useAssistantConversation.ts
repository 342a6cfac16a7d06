import { useRef } from 'react'
import { useLatest } from '@/utils/useLatest'
import { useAssistant } from './AssistantProvider'
import { getMockAssistantResponse, sendMockMessage } from './cannedReplies'

const failureText = 'Sorry, something went wrong. Please try again.'

/** Both functions show the user's message, then the reply. */
export function useAssistantConversation() {
  const { conversationId, addMessage, setLoading } = useAssistant()
  const latestId = useLatest(conversationId)
  /** The conversation that awaits a reply: a second tap can come before the next render. */
  const awaiting = useRef<string>(undefined)

  const converse = async (content: string, getReply: () => Promise<string>) => {
    if (awaiting.current === conversationId) return
    awaiting.current = conversationId
    const askedAt = Date.now()
    addMessage({ id: `msg_${askedAt}`, content, timestamp: askedAt, sender: 'user' })
    setLoading(true)
    const reply = await getReply().catch(() => failureText)
    // A new conversation has begun meanwhile.
    if (latestId.current !== conversationId) return
    awaiting.current = undefined
    const now = Date.now()
    addMessage({ id: `msg_${now + 1}`, content: reply, timestamp: now, sender: 'assistant' })
    setLoading(false)
  }

  return {
    handleActionPress: (actionId: string, content: string) =>
      converse(content, () => getMockAssistantResponse(actionId)),
    handleSendMessage: (content: string) => converse(content, sendMockMessage),
  }
}
