/*
 * Holds the conversation in one React state and shares it through a context with the functions
 * that change it. Messages, id and loading flag live in a single object, so a new conversation
 * replaces all three in one update.
 */
import { createContext, type ReactNode, useContext, useState } from 'react'
import { generateConversationId } from './cannedReplies'

export type AssistantChatMessage = {
  id: string
  content: string
  timestamp: number
  sender: 'user' | 'assistant'
}

type AssistantContextValue = {
  /** Oldest first. */
  messages: readonly AssistantChatMessage[]
  /**
   * Stays the same as messages are added and is replaced by clearMessages.
   */
  conversationId: string
  /** Whether a reply is awaited. */
  loading: boolean
  addMessage: (message: AssistantChatMessage) => void
  clearMessages: () => void
  setLoading: (loading: boolean) => void
}

const AssistantContext = createContext<AssistantContextValue | undefined>(undefined)

export function useAssistant(): AssistantContextValue {
  const value = useContext(AssistantContext)
  if (!value) throw new Error('useAssistant needs an AssistantProvider')
  return value
}

const startConversation = () => ({
  messages: [] as readonly AssistantChatMessage[],
  conversationId: generateConversationId(),
  loading: false,
})

/** One visit's conversation, kept in memory only. */
export function AssistantProvider({ children }: { children: ReactNode }) {
  // Passed as a function, so an id is generated on mount and not on each render.
  const [conversation, setConversation] = useState(startConversation)
  const value: AssistantContextValue = {
    ...conversation,
    // Builds on the current state, not the rendered one, so a reply that arrives late does not
    // overwrite messages added meanwhile.
    addMessage: (message) =>
      setConversation((current) => ({ ...current, messages: [...current.messages, message] })),
    clearMessages: () => setConversation(startConversation()),
    setLoading: (loading) => setConversation((current) => ({ ...current, loading })),
  }
  return <AssistantContext value={value}>{children}</AssistantContext>
}
